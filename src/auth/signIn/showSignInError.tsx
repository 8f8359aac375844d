/*
 * Chooses how a sign-in error is shown by the phrase its text holds: a restricted login opens a
 * popup that the player closes with a button, a text with the `hasNoReason` phrase shows nothing,
 * and the rest appear as an error message.
 */
import { holdsPhrase } from '../../api/serverPhrases.ts';
import type { Writer } from '../../container/ref.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './showSignInError.module.css';

function PhoneOnlyRegistrationNotice({ onClose }: { onClose: () => void }) {
  const say = useText();
  return (
    <div className={css.notice}>
      <Picture name="svgs/warning.svg" className={css.picture} />
      <h2 className={text.title}>{say('signIn.phoneOnlyTitle')}</h2>
      <p>{say('signIn.phoneOnly')}</p>
      <OutlinedButton width="wide" button="continueAction" onTap={onClose}>
        {say('cntinue')}
      </OutlinedButton>
    </div>
  );
}

/** Tells why there is no code, or why it was not taken. */
export function showSignInError(ref: Writer, error: string): void {
  if (holdsPhrase(error, 'loginIsRestricted')) {
    showPopup(ref, (popup) => <PhoneOnlyRegistrationNotice onClose={popup.close} />, {
      width: 374,
      ratio: 980 / 744,
    });
  } else if (!holdsPhrase(error, 'hasNoReason')) {
    // The text is passed on unchanged, because `SignInScreen` later withdraws the message by that
    // same text.
    showMessage(ref, error, { kind: 'error' });
  }
}
