/*
 * Blocks the screen with one question: is this the player's main account? Yes binds the account to
 * this phone and updates the user state; No ends the session. The component has no close callback,
 * so whoever renders it decides when it goes. Payments are told to join nothing as soon as it
 * appears.
 */
import { useEffect, useState } from 'react';
import { failureText } from '../../api/failures.ts';
import { useContainer } from '../../container/react.ts';
import type { Writer } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { PopupCover } from '../../ui/layers/popups.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import { endSession } from '../session/logOut.ts';
import css from './AccountLock.module.css';
import { bindDevice, DeviceAuthException } from './deviceRule.ts';
import { fingerprintNotifierProvider } from './fingerprint.ts';

/** Binds the account to this phone. After a failure the player can answer again. */
async function confirmMainAccount(ref: Writer): Promise<void> {
  // Three outcomes: bound, refused by the backend, or failed in some other way. Each is dealt with
  // here, so the caller gets no result back.
  try {
    // The fingerprint is null when identification failed and undefined when it came too late.
    // bindDevice sends an empty string for both and leaves the verdict to the backend.
    await bindDevice(ref, await ref.notifier(fingerprintNotifierProvider).getFingerprint());
    // Not awaited, so the answer does not hang on the reload. bindDevice has already written the
    // fingerprint into the user state, which is enough for isLockDue to turn false.
    ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  } catch (error) {
    // A refusal is final for this session: it is ended before the refusal page opens, and the
    // reason travels along to choose that page's text.
    if (error instanceof DeviceAuthException) {
      await endSession(ref);
      ref.read(navigationProvider).go('fingerPrintErrorScreen', { reason: error.reason });
      return;
    }
    // The user state is unchanged after such a failure, so the lock remains due and Yes can be
    // tapped again.
    reportFailure(ref, 'updating fingerprint via popup', error);
    showMessage(ref, failureText(error, ref), { kind: 'error' });
  }
}

/**
 * Repeats the name drawn in the component below; a change of picture has to be made in both
 * places.
 */
export const firstPictures: readonly PictureName[] = ['fingerprint/locked_mock.webp'];

/** Asks whether this is the player's main account. It stays until it is answered. */
export default function AccountLock() {
  const container = useContainer();
  const say = useText();
  const [isBusy, setBusy] = useState(false);
  useEffect(() => {
    trackEvent(container, 'fingerprintUpdatePopupShown');
    // Nobody plays for money before the answer.
    container.notifier(juspayPaymentNotifierProvider).joinNothing();
  }, [container]);

  // While busy, No has no tap handler, so the session cannot be ended from here in the middle of a
  // binding.
  const confirm = async () => {
    setBusy(true);
    await confirmMainAccount(container);
    setBusy(false);
  };
  return (
    <PopupCover>
      <div className={css.lock}>
        <Picture name="fingerprint/locked_mock.webp" className={css.picture} />
        <h2 className={classes(css.title, text.title)}>{say('device.lockTitle')}</h2>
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
            onTap={isBusy ? undefined : () => endSession(container)}
          >
            {say('device.no')}
          </TrackedTapArea>
          <OutlinedButton width={153} button="fingerprintPopupYes" busy={isBusy} onTap={confirm}>
            {say('kit.yes')}
          </OutlinedButton>
        </div>
        <p className={classes(css.note, text.small, text.red)}>{say('device.noOther')}</p>
      </div>
    </PopupCover>
  );
}
