/** At most two decimals, none that are zero, no grouping: 12.50 → "12.5", 100 → "100". */
export const formatNumber = (value: number): string => plain(value, 2, 'Infinity');

/** Indian grouping, at most three decimals: 123456.789 → "1,23,456.789". */
export function formatIndianDecimal(value: number): string {
  const [whole = '', ...fraction] = plain(value, 3).split('.');
  return [groupIndian(whole), ...fraction].join('.');
}

/** "1234567" → "12,34,567". It works on the digits themselves, so that a long amount keeps every one. */
export const groupIndian = (digits: string): string => digits.replace(/(\d)(?=(\d\d)+\d$)/g, '$1,');

type Step = readonly [power: number, suffix: string];
const THOUSANDS: readonly Step[] = [[3, 'K']];
const INDIAN: readonly Step[] = [
  [3, 'T'],
  [5, 'L'],
  [7, 'Cr'],
  [10, 'TCr'],
  [12, 'LCr'],
];

/** Three digits and a suffix: "K" from a thousand to a lakh, "L" and "Cr" above: 12345678 → "1.23Cr". */
export const formatCompactNumber = (value: number): string =>
  compact(value, value > 999 && value < 99950 ? THOUSANDS : INDIAN);

/** Compact and without a fraction: 12345.6 → "12K". */
export const formatCompactTruncated = (value: number): string =>
  formatCompactNumber(Math.trunc(value)).replace(/\.\d+/, '');

function compact(value: number, steps: readonly Step[]): string {
  const size = Math.abs(value);
  if (!Number.isFinite(size)) return plain(value, 0);
  const [power, suffix] = stepFor(size, steps);
  const quotient = size / 10 ** power;
  return plain(Math.sign(value) * quotient, Math.max(0, 3 - digitsBeforePoint(quotient))) + suffix;
}

/** The step is chosen for what will be shown: 99950 rounds to a lakh and is written as one. */
function stepFor(size: number, steps: readonly Step[]): Step {
  let chosen: Step = [0, ''];
  let shown = Math.round(size);
  for (const step of steps) {
    const digits = digitsBeforePoint(shown);
    if (digits <= step[0]) break;
    const unit = 10 ** Math.max(0, Math.min(step[0], digits - 3));
    shown = Math.round(shown / unit) * unit;
    chosen = step;
  }
  return chosen;
}

/** 123 → 3, 0.5 → 0, 0.05 → -1. */
const digitsBeforePoint = (size: number): number =>
  size === 0 ? 1 : Number(size.toExponential().split('e')[1]) + 1;

function plain(value: number, decimals: number, infinity = '∞'): string {
  const size = Math.abs(value);
  if (Number.isNaN(size)) return 'NaN';
  const text = size === Number.POSITIVE_INFINITY ? infinity : size.toFixed(Math.min(decimals, 100));
  const short = text.includes('.') ? text.replace(/\.?0+$/, '') : text;
  return value < 0 && short !== '0' ? `-${short}` : short;
}
