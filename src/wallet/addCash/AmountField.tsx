import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import css from './AmountField.module.css';
import { amountText, formatAmountField, parseAmount } from './typedAmount.ts';

interface AmountFieldProps {
  readonly amount: number | null;
  readonly onChange: (amount: number | null) => void;
  readonly hint: string;
  readonly onDone?: () => void;
}

/** Whole rupees, up to four digits. */
export function AmountField({ amount, onChange, ...field }: AmountFieldProps) {
  const shown = amountText(amount);
  return (
    <AppTextFormField
      {...field}
      className={css.amount}
      keyboard="digits"
      prefix="₹"
      value={shown}
      format={(typed) => formatAmountField(typed, shown)}
      onChange={(text) => onChange(parseAmount(text))}
    />
  );
}
