/*
 * Takes a phone number by typing or from the platform's own picker and stores its bare digits in
 * `typedNumberProvider`, which the sign-in button reads as well. A picked number and typed text
 * both end in `keep`, which also clears the error. The grouping exists only for display and is
 * made anew from the stored digits on each render. Finishing checks for a whole number first and
 * calls `onDone` only when it is one.
 */
import { useRef, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appLogger } from '../../services/log/log.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { wait } from '../../value/wait.ts';
import { groupPhoneDigits, isWholeNumber, keepPhoneDigits } from './signInRules.ts';
import { typedNumberProvider } from './typedNumber.ts';

/** So long does the phone's list of numbers take to close. */
const PICKER_LEAVES_MS = 300;

export function PhoneNumberField({ onDone }: { onDone: () => void }) {
  const say = useText();
  const container = useContainer();
  const digits = useProvider(typedNumberProvider);
  const [isRefused, setIsRefused] = useState(false);
  const field = useRef<HTMLInputElement>(null);
  // A ref, because no render depends on it. It is set before the picker is awaited, so a second
  // press goes straight to the field.
  const wasOffered = useRef(false);

  const keep = (number: string) => {
    setIsRefused(false);
    container.notifier(typedNumberProvider).state = number;
  };

  /** The first tap offers the phone's own numbers. Without a choice the keyboard opens. */
  const offerNumbers = async () => {
    wasOffered.current = true;
    const { phoneNumber, keyboard } = container.read(platformProvider);
    try {
      const number = await phoneNumber.pick();
      // A picked number ends the matter here: the focus and the keyboard below are for a player
      // who picked nothing or whose picker failed.
      if (number) return keep(keepPhoneDigits(number, ''));
      await wait(PICKER_LEAVES_MS);
    } catch (error) {
      appLogger.verbose('Failed to get mobile number', error);
    }
    field.current?.focus();
    await keyboard.show().catch(() => {});
  };

  return (
    <div
      onMouseDownCapture={(event) => {
        // Cancelling the press keeps the browser from focusing the input, so the keyboard does not
        // come up together with the picker.
        if (wasOffered.current || digits !== '') return;
        event.preventDefault();
        offerNumbers();
      }}
    >
      <AppTextFormField
        ref={field}
        label={say('signIn.phoneNumber')}
        prefix="+91"
        keyboard="digits"
        autofill="tel-national"
        value={groupPhoneDigits(digits)}
        format={(typed) => groupPhoneDigits(keepPhoneDigits(typed, digits))}
        onChange={(typed) => keep(typed.replace(' ', ''))}
        error={isRefused && say('signIn.invalidNumber')}
        onDone={() => {
          const isWhole = isWholeNumber(digits);
          setIsRefused(!isWhole);
          if (isWhole) onDone();
        }}
      />
    </div>
  );
}
