import type { TextStyle } from './MarkupText.tsx';
import { ordinalSuffix } from './ordinal.ts';

interface OrdinalTextProps {
  readonly number: number;
  /** Instead of "st", "nd", "rd" or "th". */
  readonly suffix?: string;
  readonly className?: string | undefined;
  readonly suffixStyle?: TextStyle;
}

/** "21st" */
export function OrdinalText({ number, suffix, className, suffixStyle }: OrdinalTextProps) {
  const look = typeof suffixStyle === 'object' ? { style: suffixStyle } : { className: suffixStyle };
  return (
    <span className={className}>
      {number}
      <span {...look}>{suffix ?? ordinalSuffix(number)}</span>
    </span>
  );
}
