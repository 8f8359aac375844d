/*
 * Puts OwnCode beside a button that invites friends. A tap either opens the invite sheet or hands
 * a message to shareLink, as the switch 'enable_invite_friends' decides.
 */
import { useContainer } from '../../container/react.ts';
import { useSwitch } from '../../services/config/config.ts';
import { shareLink } from '../../services/phone/share.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { referralShareMessageProvider } from '../data/referralCode.ts';
import { OwnCode } from '../OwnCode.tsx';
import { showInviteSheet } from '../showInviteSheet.tsx';
import css from './InviteRow.module.css';

export function InviteRow() {
  const say = useText();
  const container = useContainer();
  const hasSheet = useSwitch('enable_invite_friends');
  // The share message is read at the moment of the tap and not watched, so a change to it does not
  // draw the row anew.
  const invite = () => {
    if (hasSheet) showInviteSheet(container);
    else shareLink(container, container.read(referralShareMessageProvider));
  };
  return (
    <div className={css.row}>
      <OwnCode />
      <OutlinedButton width={132} button="referralCodeShare" className={css.key!} onTap={invite}>
        {say('invite')}
      </OutlinedButton>
    </div>
  );
}
