/*
 * Takes a phone number, by typing or from the numbers the phone itself offers. The digits live in
 * typedNumberProvider, while the fault and the memory of the offer belong to this mounted field.
 * Digits are stored bare and grouped for display, and they are checked when the player is done.
 */
import { useRef, useState } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { platformProvider } from '../platform/platform.ts';
import { appLogger } from '../services/log.ts';
import { AppTextFormField } from '../ui/controls/AppTextFormField.tsx';
import { wait } from '../value/wait.ts';
import { groupPhoneDigits, keepPhoneDigits, phoneNumberFault } from './signInRules.ts';
import { typedNumberProvider } from './typedNumber.ts';

/** Until the phone's own picture of its numbers has gone. */
const PICKER_LEAVES = 300;

export function PhoneNumberField({ onDone }: { onDone: () => void }) {
  const container = useContainer();
  const digits = useProvider(typedNumberProvider);
  const [fault, setFault] = useState<string>();
  const field = useRef<HTMLInputElement>(null);
  // A ref, since changing it needs no new render. The offer comes once for each mounting of the
  // field.
  const wasOffered = useRef(false);

  // Any edit removes the old fault; the next check comes with onDone.
  const keep = (number: string) => {
    setFault(undefined);
    container.notifier(typedNumberProvider).state = number;
  };

  /** The first tap offers the phone's own numbers. Whoever would rather type gets the keyboard. */
  const offerNumbers = async () => {
    // Set before the picker opens, so a second tap meanwhile acts as an ordinary tap.
    wasOffered.current = true;
    const { phoneNumber, keyboard } = container.read(platformProvider);
    try {
      const number = await phoneNumber.pick();
      // A picked number ends here, with neither focus nor keyboard. An empty pick waits, then goes
      // on to typing; an error goes there at once.
      if (number) return keep(keepPhoneDigits(number, ''));
      await wait(PICKER_LEAVES);
    } catch (error) {
      appLogger.verbose('Failed to get mobile number', error);
    }
    field.current?.focus();
    await keyboard.show().catch(() => {});
  };

  return (
    <div
      onMouseDownCapture={(event) => {
        // Preventing the default keeps the browser from focusing the input while the picker is
        // offered.
        if (wasOffered.current || digits !== '') return;
        event.preventDefault();
        offerNumbers();
      }}
    >
      <AppTextFormField
        ref={field}
        label="Enter Phone Number"
        prefix="+91"
        keyboard="digits"
        autofill="tel-national"
        value={groupPhoneDigits(digits)}
        format={(typed) => groupPhoneDigits(keepPhoneDigits(typed, digits))}
        onChange={(typed) => keep(typed.replace(' ', ''))}
        error={fault}
        onDone={() => {
          const found = phoneNumberFault(digits);
          setFault(found);
          if (!found) onDone();
        }}
      />
    </div>
  );
}
