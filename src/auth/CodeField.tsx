/*
 * Draws a one-time code as separate boxes over a single input from the input-otp library. The
 * parent owns the typed code: value and onChange pass straight through to that input, which gives
 * back one slot per place to draw. A refusal restyles the row and marks the input as invalid.
 */
import { OTPInput, REGEXP_ONLY_DIGITS, type SlotProps } from 'input-otp';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { useText } from '../ui/text/useText.tsx';
import css from './CodeField.module.css';
import { CODE_LENGTH } from './signInRules.ts';

interface CodeFieldProps {
  readonly value: string;
  readonly onChange: (code: string) => void;
  /**
   * Taken out before the remaining props are spread onto the input, so it reaches the library as
   * aria-invalid and not under its own name.
   */
  readonly isRefused: boolean;
}

/**
 * An empty place has a null char and draws no character. The key is the character itself, so
 * replacing 3 with 7 mounts a new element instead of changing the old one's text.
 */
const Box = ({ char, isActive, hasFakeCaret }: SlotProps) => (
  <span className={classes(surface.well, css.box, isActive && css.active)}>
    {char !== null && <b key={char}>{char}</b>}
    {hasFakeCaret && <i className={css.caret} />}
  </span>
);

/** Six boxes to the eye, one field to the keyboard, the clipboard and the screen reader. */
export function CodeField({ isRefused, ...field }: CodeFieldProps) {
  const say = useText();
  return (
    <OTPInput
      {...field}
      maxLength={CODE_LENGTH}
      pattern={REGEXP_ONLY_DIGITS}
      pasteTransformer={(pasted) => pasted.replace(/\D/g, '')}
      inputMode="numeric"
      enterKeyHint="done"
      autoComplete="one-time-code"
      autoFocus
      aria-label={say.plain('signIn.oneTimeCode')}
      aria-invalid={isRefused}
      pushPasswordManagerStrategy="none"
      containerClassName={classes(css.code, isRefused && css.refused)}
      // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place in the code.
      render={({ slots }) => slots.map((slot, place) => <Box key={place} {...slot} />)}
    />
  );
}
