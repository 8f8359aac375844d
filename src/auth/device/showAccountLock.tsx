/*
 * Opens a popup that asks whether this is the player's main account and resolves the question
 * before closing. Yes binds the account to this phone, No ends the session. The binding reports
 * back whether the matter is settled, and that result decides between closing and letting the
 * player try again.
 */
import { useEffect, useState } from 'react';
import { failureText } from '../../api/failures.ts';
import { useContainer } from '../../container/react.ts';
import type { Reader, Writer } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { endSession } from '../session/logOut.ts';
import { bindDevice, DeviceAuthException } from './deviceRule.ts';
import { fingerprintNotifierProvider } from './fingerprint.ts';
import css from './showAccountLock.module.css';

/** Binds the account to this phone, and says whether the question is settled. */
async function confirmMainAccount(ref: Writer): Promise<boolean> {
  // True means that the popup has nothing left to ask, not that the binding succeeded: a refusal
  // also counts.
  try {
    // A fingerprint that is already known comes back at once; otherwise this waits for the
    // identification. Null or undefined does not stop the binding, as bindDevice sends an empty
    // string instead.
    await bindDevice(ref, await ref.notifier(fingerprintNotifierProvider).getFingerprint());
    // Runs on in the background. The user state already holds the fingerprint from bindDevice, so
    // closing need not wait for the fresh record.
    ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
    return true;
  } catch (error) {
    if (error instanceof DeviceAuthException) {
      // The session ends before the navigation, so the refusal page opens for a player who is
      // signed out.
      await endSession(ref);
      ref.read(navigationProvider).go('fingerPrintErrorScreen', { reason: error.reason });
      // The popup has to close here, or it would remain after the move to the refusal page.
      return true;
    }
    reportFailure(ref, 'updating fingerprint via popup', error);
    showMessage(ref, failureText(error, ref), { kind: 'error' });
    // Nothing has been bound as far as the app knows, so the popup stays open under the error
    // message.
    return false;
  }
}

function AccountLockScreen({ onClose }: { onClose: () => void }) {
  const container = useContainer();
  const say = useText();
  const [isBusy, setBusy] = useState(false);
  // Tied to the container, so the new renders caused by the busy state do not track the popup
  // again.
  useEffect(() => {
    trackEvent(container, 'fingerprintUpdatePopupShown');
  }, [container]);

  // The button is freed before the result is looked at, which makes a second attempt possible
  // after false.
  const confirm = async () => {
    setBusy(true);
    const isSettled = await confirmMainAccount(container);
    setBusy(false);
    if (isSettled) onClose();
  };
  // Closes after the session has ended. If endSession fails, onClose is not reached and the
  // question remains.
  const decline = async () => {
    await endSession(container);
    onClose();
  };
  // No loses its handler while a binding runs, so the two answers cannot overlap. The popup is
  // opened as not dismissible, which leaves onClose to confirm and decline.
  return (
    <div className={css.lock}>
      <Picture name="fingerprint/locked_mock.webp" className={css.picture} />
      <h2 className={text.title}>{say('device.lockTitle')}</h2>
      <p className={text.soft}>{say('device.fairer')}</p>
      <p>
        <MarkupText text={['device.oneDevice']} highlight={classes(text.bold, text.amber)} />
      </p>
      <p className={text.bold}>{say('device.isMain')}</p>
      <div className={css.answers}>
        <TrackedTapArea
          hasText
          className={classes(css.no, text.bold)}
          button="fingerprintPopupNo"
          onTap={isBusy ? undefined : decline}
        >
          {say('device.no')}
        </TrackedTapArea>
        <OutlinedButton width={153} button="fingerprintPopupYes" busy={isBusy} onTap={confirm}>
          {say('kit.yes')}
        </OutlinedButton>
      </div>
      <p className={classes(text.small, text.red)}>{say('device.noOther')}</p>
    </div>
  );
}

/** Asks whether this is the player's main account. Only an answer closes it. */
export const showAccountLock = (ref: Reader): Promise<void> =>
  showPopup(ref, (popup) => <AccountLockScreen onClose={popup.close} />, { dismissible: false });
