import { useContainer, useProvider } from '../container/react.ts';
import type { Reader } from '../container/ref.ts';
import { shareLink } from '../services/phone/share.ts';
import { GlyphKey } from '../ui/controls/GlyphKey.tsx';
import { showScrollControlledSheet } from '../ui/layers/sheets.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import { Money } from '../ui/text/Money.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { InviteContactsSection } from './contacts/InviteContactsSection.tsx';
import { referralShareMessageProvider } from './data/referralCode.ts';
import { InvitingSheet } from './InvitingSheet.tsx';
import { OwnCode } from './OwnCode.tsx';
import css from './showInviteSheet.module.css';
import { useReferralReward } from './useReferralReward.ts';

/** The player's code, the ways to send it, and whom to send it to. */
export const showInviteSheet = (ref: Reader): Promise<void> =>
  showScrollControlledSheet<void>(ref, () => <InviteSheet />);

function InviteSheet() {
  const say = useText();
  const container = useContainer();
  const message = useProvider(referralShareMessageProvider);
  const reward = <Money amount={useReferralReward()} className={text.green} />;
  return (
    <InvitingSheet
      className={css.sheet}
      figure={<Picture name="people/peek_glad.svg" className={css.host} />}
      title={say('referralScreen.inviteFriends')}
      plea={say('referralScreen.plea', reward)}
    >
      <h3 className={text.head}>{say('referralScreen.shareVia')}</h3>
      <div className={css.share}>
        <OwnCode />
        <GlyphKey
          glyph="share"
          kind="act"
          label={say.plain('referralScreen.share')}
          button="referralCodeShare"
          className={css.key!}
          onTap={() => shareLink(container, message)}
        />
      </div>
      <h3 className={text.head}>{say('referralScreen.inviteContacts')}</h3>
      <InviteContactsSection message={message} />
    </InvitingSheet>
  );
}
