import { OTPInput, type SlotProps } from 'input-otp';
import { type RefObject, useLayoutEffect } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import { latinDigits } from '../../value/latinDigits.ts';
import css from './CodeField.module.css';
import { CODE_LENGTH, codeInMessage } from './signInRules.ts';

const DIGITS = '^[\\d०-९]+$';

interface CodeFieldProps {
  readonly field: RefObject<HTMLInputElement | null>;
  readonly value: string;
  readonly onChange: (code: string) => void;
  /** Stays in sight until the next digit, which begins a new code. */
  readonly former: { readonly code: string; readonly isRefused: boolean };
}

function Box({ char, isActive, hasFakeCaret, former }: SlotProps & { former: string | undefined }) {
  const digit = char ?? former;
  return (
    <span className={classes(surface.well, css.box, isActive && css.active)}>
      {digit && <b key={digit}>{digit}</b>}
      {hasFakeCaret && !digit && <i className={css.caret} />}
    </span>
  );
}

/** Drawn as six boxes, but one field for the keyboard, the clipboard and the screen reader. */
export function CodeField({ field, value, onChange, former }: CodeFieldProps) {
  const say = useText();
  // The browser obeys "autofocus" only while nothing has had the focus yet.
  useLayoutEffect(() => field.current?.focus({ preventScroll: true }), [field]);
  /** Single digits are typed. What the clipboard or the keyboard put in at once may be a whole message. */
  const takeMessage = (event: InputEvent) => {
    const text = latinDigits(event.data ?? '');
    if (text.length < CODE_LENGTH && !/\D/.test(text)) return;
    event.preventDefault();
    const code = codeInMessage(text);
    if (code) onChange(code);
  };
  return (
    <OTPInput
      ref={field}
      value={value}
      // The field also calls when nothing has changed, to undo the browser's own colours.
      onChange={(typed) => typed !== value && onChange(latinDigits(typed))}
      maxLength={CODE_LENGTH}
      pattern={DIGITS}
      onBeforeInput={takeMessage}
      inputMode="numeric"
      enterKeyHint="done"
      autoComplete="one-time-code"
      aria-label={say.plain('signIn.oneTimeCode')}
      aria-invalid={former.isRefused}
      pushPasswordManagerStrategy="none"
      containerClassName={classes(css.code, former.isRefused && css.refused)}
      render={({ slots }) =>
        slots.map((slot, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place in the code.
          <Box key={place} {...slot} former={former.code[place]} />
        ))
      }
    />
  );
}
