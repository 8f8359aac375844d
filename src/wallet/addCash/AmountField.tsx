/*
 * Edits an amount as text while the parent holds it as paise. The text is kept here too, because
 * "500." and "500" are the same amount and the typed point would otherwise vanish on the next
 * render.
 */
import { useState } from 'react';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { leaveField } from '../../ui/controls/leaveField.ts';
import type { Paise } from '../../value/paise.ts';
import css from './AmountField.module.css';
import { amountText, formatAmountField, parseAmount } from './parseAmount.ts';

interface AmountFieldProps {
  readonly amount: Paise | null;
  readonly onChange: (amount: Paise | null) => void;
  readonly hint: string;
}

/** Whole rupees, up to four digits. */
export function AmountField({ amount, onChange, ...field }: AmountFieldProps) {
  const [typed, setTyped] = useState('');
  // The typed text counts only while it still spells the amount. After "500." a tap on a bundle of
  // 1,000 makes the two differ, and the field shows "1,000".
  const shown = parseAmount(typed) === amount ? typed : amountText(amount);
  return (
    <AppTextFormField
      {...field}
      className={css.amount}
      keyboard="digits"
      prefix="₹"
      value={shown}
      format={(next) => formatAmountField(next, shown)}
      onChange={(text) => {
        setTyped(text);
        onChange(parseAmount(text));
      }}
      onDone={leaveField}
    />
  );
}
