/*
 * Writes a number as a rank or place, with the sign before it or the ending after it that the
 * app's language calls for.
 */
import { useProvider } from '../../container/react.ts';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import type { TextStyle } from './MarkupText.tsx';
import { ordinalSuffix } from './ordinal.ts';

interface OrdinalTextProps {
  readonly number: number;
  /** Instead of "st", "nd", "rd" or "th". */
  readonly suffix?: string;
  readonly className?: string | undefined;
  readonly suffixStyle?: TextStyle;
}

/** "21st"; in Hindi "#21". */
export function OrdinalText({ number, suffix, className, suffixStyle }: OrdinalTextProps) {
  const isHindi = useProvider(i18nNotifierProvider) === 'hi-IN';
  // An object becomes inline properties and a string a class.
  const look = typeof suffixStyle === 'object' ? { style: suffixStyle } : { className: suffixStyle };
  // A given `suffix` is shown in Hindi too, after the "#" and the number.
  return (
    <span className={className}>
      {isHindi && '#'}
      {number}
      <span {...look}>{suffix ?? (!isHindi && ordinalSuffix(number))}</span>
    </span>
  );
}
