/*
 * Explains a refused device in the player's language and lets them leave or write to support. The
 * reason in the route selects the sentence, and for one reason also a picture and a list of steps.
 * On arrival it tells payments to join nothing. Leaving ends the session; reporting first asks for
 * the identification, so that the mail can name it.
 */
import { useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useBackKey, useNavigation, useRoute } from '../../navigation/navigation.ts';
import { SUPPORT_ADDRESS } from '../../services/config/supportAddress.ts';
import { english } from '../../services/language/localization.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openLink } from '../../ui/controls/openLinks.ts';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { juspayPaymentNotifierProvider } from '../../wallet/payment/juspayPayment.ts';
import { endSession } from '../session/logOut.ts';
import css from './DeviceRefusalScreen.module.css';
import { refusalText } from './deviceRule.ts';
import { fingerprintNotifierProvider } from './fingerprint.ts';

/**
 * These are text keys, not sentences. The const assertion keeps their literal types for say, and
 * each one also serves as React key, so they must differ.
 */
const STEPS = [
  'device.disableVpn',
  'device.noRoot',
  'device.noEmulator',
  'device.noSettings',
  'device.noTampering',
  'device.restartApp',
] as const;

/** For players who have another account, or know of none. */
function Advice() {
  const say = useText();
  return (
    <>
      <p className={text.bold}>{say('device.trySteps')}</p>
      <ul className={css.ways}>
        {STEPS.map((step) => (
          <li key={step}>{say(step)}</li>
        ))}
      </ul>
    </>
  );
}

/** A mail to the support team; the id tells them which identification it was. */
const reportAddress = (requestId: string | null | undefined): string =>
  `mailto:${SUPPORT_ADDRESS}${requestId ? `?body=${encodeURIComponent(`Investigation ID :- ${requestId}`)}` : ''}`;

/**
 * The same refusalText result is used twice: through say for the player, and through english for
 * analytics, so that tracked messages do not vary with the language.
 */
export default function DeviceRefusalScreen() {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { reason } = useRoute('fingerPrintErrorScreen').params;
  // Of the reasons, otherAccount alone brings advice. For otherDevice or unknownDevice the
  // sentence stands by itself, and a missing reason gets the general failure text.
  const hasAdvice = reason === 'otherAccount';
  // Reduced to a boolean, because the token itself does not matter here. Once it is empty, the
  // page's own back handler is withdrawn.
  const isSignedIn = useProvider(authTokenProvider, (token) => token !== '');
  useEffect(() => {
    // The page may have come while they were paying an entry fee.
    container.notifier(juspayPaymentNotifierProvider).joinNothing();
  }, [container]);
  // Both steps are needed in this order: popping first would show the page below while the session
  // still exists.
  const leave = async () => {
    await endSession(container);
    navigation.pop();
  };
  // The gesture ends the session first; the page can be left after that.
  useBackKey(isSignedIn ? () => endSession(container) : undefined);

  // Covers the identification, not the opening of the mail.
  const [isIdentifying, setIsIdentifying] = useState(false);
  const report = async () => {
    setIsIdentifying(true);
    // Asks for the full ids because getFingerprint returns the visitor id alone, and the mail
    // needs the request id. This call gives undefined on failure or after ten seconds instead of
    // throwing, so the busy state is cleared in either case.
    const ids = await container.notifier(fingerprintNotifierProvider).fetchFingerprintIds();
    setIsIdentifying(false);
    // Without a request id the mail has no body, but it can still be sent.
    await openLink(container, reportAddress(ids?.requestId), say.plain('kit.mail'));
  };
  return (
    <ScrollPage contentClassName={css.content}>
      <Place name="places/roofs.svg" height={430} />
      <PageHeader onBack={leave} />
      <Board roomy className={css.board}>
        {hasAdvice && <Picture name="svgs/warning.svg" className={css.picture} />}
        <p className={text.head}>{say(...refusalText(reason))}</p>
        {hasAdvice && <Advice />}
        <OutlinedButton
          width="wide"
          button="appealForFingerPrintCorrection"
          properties={{ message: english(...refusalText(reason)) }}
          busy={isIdentifying}
          onTap={report}
        >
          {say('kit.report')}
        </OutlinedButton>
      </Board>
    </ScrollPage>
  );
}
