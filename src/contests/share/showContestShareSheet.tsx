/*
 * Opens a sheet with two ways to invite friends: the phone's own sharing, and a list of contacts.
 * Both send the text of `invitationOf`, reckoned by the server's time and not the phone's. The
 * sheet is opened through the `ref` that the caller hands over, so this can be called from a tap,
 * outside rendering.
 */
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { InviteContactsSection } from '../../referral/contacts/InviteContactsSection.tsx';
import { InvitingSheet } from '../../referral/InvitingSheet.tsx';
import { shareLink } from '../../services/phone/share.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import { SectionTitle } from '../../ui/boards/SectionTitle.tsx';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { showScrollControlledSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { invitationOf } from './invitation.ts';
import css from './showContestShareSheet.module.css';

/** The ways to call friends into a contest. */
export const showContestShareSheet = (ref: Reader, contest: Contest): Promise<void> =>
  showScrollControlledSheet<void>(ref, () => <ContestShareSheet contest={contest} />);

function ContestShareSheet({ contest }: { contest: Contest }) {
  const say = useText();
  const container = useContainer();
  // The contacts section gets its text as a prop, so it has to follow the server's time: past
  // midnight in India, "Tomorrow" becomes "Today". The share key below does not use this one but
  // builds its own at the moment of the tap.
  const message = useServerTime((now) => invitationOf(contest, now, say.plain));
  return (
    <InvitingSheet
      className={css.sheet}
      figure={<Picture name="custom/crew.svg" className={css.crew} />}
      title={say('share.title')}
      plea={say('share.plea')}
    >
      <SectionTitle text={say.plain('referralScreen.shareVia')} />
      <GlyphKey
        glyph="share"
        kind="act"
        label={say.plain('share.share')}
        className={css.key!}
        onTap={() => shareLink(container, invitationOf(contest, readServerNow(container), say.plain))}
      />
      <SectionTitle text={say.plain('referralScreen.inviteContacts')} />
      <InviteContactsSection message={message} />
    </InvitingSheet>
  );
}
