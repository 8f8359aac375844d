/*
 * Offers a place to enter a friend's code and switches between three looks by the shared
 * `referredUserStateProvider`: the banner once the code is valid, nothing when referrals are
 * switched off, otherwise a link that opens the field. The field hands its text to
 * `referralCodeEntryProvider`, which does the look-up and writes the result back to the shared
 * state, so an answer reaches the screen without any callback.
 */
import { useEffect, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { useSwitch } from '../../services/config/config.ts';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { copy } from '../../value/value.ts';
import css from './ReferralEntry.module.css';
import { ReferralInviteBanner } from './ReferralInviteBanner.tsx';
import { referralCodeEntryProvider } from './referralCodeEntry.ts';

function ReferralCodeInput() {
  const say = useText();
  const container = useContainer();
  const typed = useProvider(referralCodeEntryProvider);
  const status = useProvider(referredUserStateProvider, (friend) => friend.status);
  const entry = container.notifier(referralCodeEntryProvider);
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => {
    // Remembers what had the focus when the field opened. If the same element still has it after
    // 500 ms, the player has not moved on and the field may take it.
    const before = document.activeElement;
    const timer = setTimeout(() => {
      // The player may be typing in another field by now.
      if (document.activeElement === before) field.current?.focus();
    }, 500);
    // Closing the field within that half second cancels the move of the focus.
    return () => clearTimeout(timer);
  }, []);
  return (
    <AppTextFormField
      ref={field}
      className={css.input}
      hint={say.plain('signIn.enterReferralCode')}
      keyboard="code"
      value={typed}
      onChange={(code) => entry.type(code)}
      error={status === 'invalid' && say('signIn.wrongReferralCode')}
      onDone={() => {
        trackEvent(container, 'referralCodeSubmitted');
        // Starts a waiting check at once. A refused code comes back through `status`, so the
        // returned promise is not needed here.
        entry.settle();
      }}
    />
  );
}

/** For players whom a friend has sent: a link, then a field, then the friend's name. */
export function ReferralEntry() {
  const say = useText();
  const container = useContainer();
  const isOffered = useSwitch('enable_referrals');
  const { isOpen, isValid } = useProvider(referredUserStateProvider, ({ enableReferral, status }) => ({
    isOpen: enableReferral,
    isValid: status === 'valid',
  }));
  useGreeting();

  // This stands before the test of the switch, so a friend already known is shown even when
  // `enable_referrals` is off.
  if (isValid) return <ReferralInviteBanner />;
  if (!isOffered) return null;
  const open = () => {
    const friend = container.notifier(referredUserStateProvider);
    // Changes the one flag and keeps the code and status already there. A second tap sets it to
    // true again, so the link never closes the field.
    friend.state = copy(friend.state, { enableReferral: true });
  };
  return (
    <>
      <TrackedTapArea hasText className={classes(css.link, text.bold)} button="haveReferralCode" onTap={open}>
        {say(isOpen ? 'signIn.referralCode' : 'signIn.haveReferralCode')}
      </TrackedTapArea>
      {isOpen && <ReferralCodeInput />}
    </>
  );
}

/** After an invitation the friend's name stands there already. */
function useGreeting(): void {
  const container = useContainer();
  useEffect(() => {
    // Reads once and does not subscribe, so a code that becomes valid later by typing does not
    // send this event.
    const { status, referredUserID } = container.read(referredUserStateProvider);
    if (status !== 'valid') return;
    trackEvent(container, 'referrerShownOnHookScreen', { referred_user_id: referredUserID });
  }, [container]);
}
