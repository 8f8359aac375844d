/**
 * Picks the suffix by the last digit, except that 11 to 13 take "th".
 */
const SUFFIXES: Readonly<Record<number, string>> = { 1: 'st', 2: 'nd', 3: 'rd' };

/** 21 → "st", 112 → "th". */
export function ordinalSuffix(number: number): string {
  const two = Math.abs(number) % 100;
  return two >= 11 && two <= 13 ? 'th' : (SUFFIXES[two % 10] ?? 'th');
}
