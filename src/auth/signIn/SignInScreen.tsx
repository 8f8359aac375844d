/*
 * Lays out the sign-in page and connects its parts through shared providers, so the button judges
 * the same digits that the number field stores. `useRequestCode` supplies the handlers for the
 * field and the button. When the page opens, a code that is still awaited leads on to the `otp`
 * page, and its number is put back into the form beneath. Errors do not come back from those
 * handlers: the page listens to the sign-in state and turns each error there into a message or
 * popup.
 */
import { useEffect, useLayoutEffect } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openTerms } from '../../ui/controls/openLinks.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { withdrawMessage } from '../../ui/layers/messages.ts';
import { SheetPage } from '../../ui/layers/SheetPage.tsx';
import { LogoMark } from '../../ui/pictures/LogoMark.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { awaitedCodeProvider } from './awaitedCode.ts';
import { PhoneNumberField } from './PhoneNumberField.tsx';
import { ReferralEntry } from './ReferralEntry.tsx';
import css from './SignInScreen.module.css';
import { showSignInError } from './showSignInError.tsx';
import { signInNotifierProvider } from './signIn.ts';
import { isWholeNumber } from './signInRules.ts';
import { typedNumberProvider } from './typedNumber.ts';
import { useRequestCode } from './useRequestCode.ts';

const Title = () => (
  <div className={css.title}>
    <p className={classes(css.brand, text.title)}>
      <LogoMark className={css.mark} />
      Tarvelin
    </p>
    <h1 className={classes(css.line, text.mega, text.inked)}>
      <MarkupText text={['signIn.slogan']} highlight={text.amber} />
    </h1>
  </div>
);

/** Grey until the number is whole. A tap says what is missing. */
function ContinueButton({ isBusy, onTap }: { isBusy: boolean; onTap: () => void }) {
  const say = useText();
  const digits = useProvider(typedNumberProvider);
  // An incomplete number changes only the class. The button can still be tapped, so `onTap` has to
  // cope with such a number itself.
  return (
    <OutlinedButton
      width="wide"
      className={isWholeNumber(digits) ? undefined : css.waiting}
      button="signupWithMobile"
      busy={isBusy}
      onTap={onTap}
    >
      {say('cntinue')}
    </OutlinedButton>
  );
}

function Terms() {
  const say = useText();
  const container = useContainer();
  return (
    <p className={classes(css.terms, text.small, text.soft)}>
      {say(
        'signIn.agree',
        <TrackedTapArea hasText button="termsAndCondition" onTap={() => openTerms(container)}>
          <b className={text.lavender}>{say('signIn.terms')}</b>
        </TrackedTapArea>,
      )}
    </p>
  );
}

/** Whoever left to look for the code comes back to where it is entered, even if the phone has ended the app. */
function useAwaitedCode() {
  const container = useContainer();
  const { push } = useNavigation();
  // A layout effect runs before the browser paints, so the move to the code page is asked for
  // before the player sees the form. `find` without an argument takes a code for whichever number
  // was stored, but none that is ten minutes old or more.
  useLayoutEffect(() => {
    const code = container.notifier(awaitedCodeProvider).find();
    if (code) push('otp', {}, { phoneNumber: code.phoneNumber });
  }, [container, push]);
  // Before this screen listens, a slow phone might drop the number again.
  useEffect(() => {
    // The form holds the number without its prefix: "+919876543210" loses three characters and
    // becomes "9876543210".
    const code = container.notifier(awaitedCodeProvider).find();
    if (code) container.notifier(typedNumberProvider).state = code.phoneNumber.slice('+91'.length);
  }, [container]);
}

export default function SignInScreen() {
  const container = useContainer();
  const { isBusy, onDone, onContinue } = useRequestCode();
  const { prepare } = useNavigation();
  useAwaitedCode();
  // What `whileIdle` returns goes to React as the effect's cleanup.
  useEffect(() => whileIdle(() => prepare('otp')), [prepare]);
  // Also for the code page, which lies over this one.
  useListen(signInNotifierProvider, (state, last) => {
    // The message is withdrawn by its own text as soon as the state moves on. A new try sets
    // "sending" first, so the old error is gone before its answer comes, and the same error can
    // then be shown afresh.
    if (last.kind === 'error') withdrawMessage(container, last.error);
    if (state.kind === 'error') showSignInError(container, state.error);
  });
  return (
    <SheetPage place="places/sign_in.webp" title={<Title />}>
      <PhoneNumberField onDone={onDone} />
      <ContinueButton isBusy={isBusy} onTap={onContinue} />
      <ReferralEntry />
      <Terms />
    </SheetPage>
  );
}
