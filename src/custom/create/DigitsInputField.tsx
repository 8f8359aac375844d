import { useState } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { latinDigits } from '../../value/latinDigits.ts';
import css from './DigitsInputField.module.css';

interface DigitsInputFieldProps {
  readonly label: string;
  readonly value: number | undefined;
  /** Called only with whole numbers. An empty field changes nothing. */
  readonly onChange: (value: number) => void;
  readonly maxLength: number;
  /** Shown before the digits. It cannot be removed. */
  readonly sign?: '₹';
  /** Shows a pencil. */
  readonly hasPencil?: boolean;
  readonly isWrong?: boolean;
  readonly faultId?: string | undefined;
  readonly onDone?: () => void;
  readonly className?: string | undefined;
}

/** A field for a whole number. If it is left empty, it shows the last value again. */
export function DigitsInputField(props: DigitsInputFieldProps) {
  const { value, maxLength, sign } = props;
  /** The typed text, and its value. A slider can change the value while the field has the focus. */
  const [typed, setTyped] = useState<{ readonly digits: string; readonly value: number | undefined }>();
  const shown = typed && typed.value === value ? typed.digits : String(value ?? '');
  const change = (text: string) => {
    // "12.50" is 12, not 1250.
    const digits = latinDigits(text)
      .replace(/\..*|\D/g, '')
      .slice(0, maxLength);
    setTyped({ digits, value: digits ? Number(digits) : value });
    if (digits) props.onChange(Number(digits));
  };
  return (
    <label className={classes(surface.well, css.field, props.isWrong && css.wrong, props.className)}>
      {sign && <span className={css.sign}>{sign}</span>}
      <input
        inputMode="numeric"
        enterKeyHint="done"
        autoComplete="off"
        aria-label={props.label}
        aria-invalid={props.isWrong || undefined}
        aria-describedby={props.faultId}
        value={shown}
        style={{ width: `${Math.max(1, shown.length) * 1.02}ch` }}
        onChange={({ currentTarget }) => change(currentTarget.value)}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onBlur={() => setTyped(undefined)}
        onKeyDown={({ key, currentTarget }) => {
          if (key !== 'Enter') return;
          if (props.onDone) props.onDone();
          else currentTarget.blur();
        }}
      />
      {props.hasPencil && <Glyph name="edit" />}
    </label>
  );
}
