/*
 * Lets the player enter the one-time code sent to their phone and signs them in with it. Codes
 * typed, pasted or found in a message all pass through one function, which starts the check as
 * soon as the code is complete. The outcome decides whether the screen stays locked, shows the old
 * code as refused or offers to send it again. Asking for a new code clears the old one first.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { lostSessionsProvider } from '../../api/lostSession.ts';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { platformProvider } from '../../platform/platform.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { perfTimingKey } from '../../services/log/perfTiming.ts';
import { addRumViewTiming } from '../../services/log/rum.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { withdrawMessage } from '../../ui/layers/messages.ts';
import { SheetPage } from '../../ui/layers/SheetPage.tsx';
import { StillDigits } from '../../ui/text/StillDigits.tsx';
import text from '../../ui/text/text.module.css';
import { useCountdown } from '../../ui/text/useCountdown.ts';
import { useText } from '../../ui/text/useText.tsx';
import { awaitedCodeProvider, codeAgeMs } from './awaitedCode.ts';
import { CodeField } from './CodeField.tsx';
import css from './OtpVerificationScreen.module.css';
import { canResendOtpProvider, signInNotifierProvider } from './signIn.ts';
import { CODE_LENGTH, codeInMessage, groupPhoneDigits } from './signInRules.ts';

const ignore = () => {};

/**
 * Goes from entering to verifying, then on to verified or back to entering. Nothing leads out of
 * verified.
 */
type Stage = 'entering' | 'verifying' | 'verified';

/** The last digit starts the check, wherever it came from. One check at a time: a message and a paste may meet. */
function useCode(phoneNumber: string) {
  const container = useContainer();
  const [code, setCode] = useState('');
  /** The code of the last check, which did not sign in. */
  const [former, setFormer] = useState({ code: '', isRefused: false });
  const [stage, setStage] = useState<Stage>('entering');
  // A ref beside the stage, because it changes at once while state waits for the next render. Two
  // codes that arrive in the same moment would otherwise both be checked.
  const isTaken = useRef(false);

  const verify = async (whole: string) => {
    isTaken.current = true;
    addRumViewTiming(container, perfTimingKey('verifyOtp'));
    trackEvent(container, 'otpSubmitted');
    setStage('verifying');
    const signIn = container.notifier(signInNotifierProvider);
    const outcome = await signIn.signInWithPhoneNumber(phoneNumber, whole);
    // Stays true after a sign-in, so later input cannot start another check. Any other outcome
    // unlocks the field.
    isTaken.current = outcome === 'signedIn';
    setStage(isTaken.current ? 'verified' : 'entering');
    if (isTaken.current) return;
    // Digits typed over the old ones would each be one more wrong code.
    setCode('');
    // Only 'refused' marks the code as wrong. After any other failure it is kept unmarked, which
    // is what makes verifyAgain available.
    setFormer({ code: whole, isRefused: outcome === 'refused' });
  };
  const enter = (typed: string) => {
    if (isTaken.current) return;
    const last = container.read(signInNotifierProvider);
    // The message about the last failure goes as soon as new input arrives, not when the next
    // check ends.
    if (last.kind === 'error') withdrawMessage(container, last.error);
    setCode(typed);
    setFormer({ code: '', isRefused: false });
    // An incomplete code is only shown. An empty one, as startAnew passes, just clears the field
    // and the former code.
    if (typed.length === CODE_LENGTH) verify(typed);
  };
  // Gives the listener below the enter of the latest render without subscribing again each time.
  const onCode = useEffectEvent(enter);

  useEffect(() => {
    const phone = container.read(platformProvider);
    phone.keyboard.show().catch(ignore);
    // What onMessage returns is handed to React as the cleanup of this effect.
    return phone.phoneNumber.onMessage((message) => {
      const found = codeInMessage(message);
      if (found) onCode(found);
    });
  }, [container]);
  // A code whose check got no answer is sent again unchanged.
  const verifyAgain = former.code && !former.isRefused ? () => enter(former.code) : undefined;
  return { code, former, stage, enter, verifyAgain };
}

const RESEND_AFTER_SECONDS = 30;

function Resend({ phoneNumber, onResend }: { phoneNumber: string; onResend: () => void }) {
  const container = useContainer();
  const say = useText();
  // Worked out once, when the component mounts. A code requested 45 seconds ago counts as old, one
  // from 12 seconds ago does not, and neither does a missing one.
  const [isOldCode] = useState(() => {
    const code = container.read(awaitedCodeProvider);
    return code !== null && codeAgeMs(code) >= RESEND_AFTER_SECONDS * 1000;
  });
  const { left, restart } = useCountdown(RESEND_AFTER_SECONDS, isOldCode);
  // The countdown and the field start over before the request is sent, without waiting for its
  // answer.
  const resend = () => {
    restart();
    onResend();
    container.notifier(signInNotifierProvider).requestOtp(true, phoneNumber);
  };
  if (left === 0) {
    return (
      <TrackedTapArea hasText className={css.again} event="resendOtpRequested" onTap={resend}>
        {say('signIn.resend')}
      </TrackedTapArea>
    );
  }
  return (
    <span className={text.soft}>
      {say(
        'signIn.resendIn',
        <span className={text.amber}>
          <StillDigits>{say.plain('signIn.seconds', left)}</StillDigits>
        </span>,
      )}
    </span>
  );
}

export default function OtpVerificationScreen() {
  const container = useContainer();
  const say = useText();
  const { phoneNumber } = useRoute('otp').extra;
  const canResend = useProvider(canResendOtpProvider);
  const { code, former, stage, enter, verifyAgain } = useCode(phoneNumber);
  // The stage is used here because the ref inside useCode would not cause a render.
  const isTaken = stage === 'verifying' || stage === 'verified';
  const field = useRef<HTMLInputElement>(null);
  /** What was typed belongs to the code before. */
  const startAnew = () => {
    // Has no effect while a check is running or after it has succeeded, since enter returns early
    // then.
    enter('');
    field.current?.focus({ preventScroll: true });
    container.read(platformProvider).keyboard.show().catch(ignore);
  };
  const { prepare, pop } = useNavigation();
  // The code was right, but the server has refused the new session.
  useListen(lostSessionsProvider, () => void pop());
  useEffect(() => {
    prepare('home');
    prepare('set_username');
  }, [prepare]);

  // The number has to begin with +91: the first three characters are cut off before grouping, and
  // the prefix is written in front again. The button has something to do only after a check that
  // failed without a refusal, because a complete code is sent without it.
  return (
    <SheetPage place="places/code.webp" header={<PageHeader title={say('signIn.verification')} />}>
      <h2 className={text.title}>{say('signIn.verifyNumber')}</h2>
      <p className={text.soft}>
        {say('signIn.codeSent', <b>{`+91 ${groupPhoneDigits(phoneNumber.slice('+91'.length))}`}</b>)}
      </p>
      <CodeField field={field} value={code} onChange={enter} former={former} />
      {canResend && (
        <div
          className={classes(css.resend, text.bold, isTaken && css.hidden)}
          // Or the keyboard would close and open again.
          onMouseDownCapture={(event) => event.preventDefault()}
        >
          <Resend phoneNumber={phoneNumber} onResend={startAnew} />
        </div>
      )}
      <OutlinedButton
        width="wide"
        button="confirmMobileNumberOTP"
        properties={{ source: 'otp_screen' }}
        busy={isTaken}
        onTap={stage === 'verifying' ? ignore : verifyAgain}
      >
        {say('signIn.verify')}
      </OutlinedButton>
    </SheetPage>
  );
}
