import { latinDigits } from '../../value/latinDigits.ts';

const DIGIT = '[\\d०-९]';

/** These look like numbers of a person and are none. */
const READABLE = [
  // A date, with or without its time.
  '\\b\\d{4}-\\d\\d-\\d\\d(?:[T ][\\d:.]+)?',
  // An id.
  '\\b[\\da-f]{8}(?:-[\\da-f]{4}){3}-[\\da-f]{12}\\b',
  // A time in seconds, milliseconds or microseconds.
  '\\b1\\d{9}(?:\\.?\\d{3}){0,2}\\b',
].join('|');

const GAP = '(?:\\) ?|[ .\\u00a0–-]{1,2})';
/** In one piece, or in groups as people write them: "+91 98765 43210", "987-654-3210", "(98765) 43210". */
const NUMBER = `(?<![\\w०-९])(?:\\+?91${GAP}?)?${DIGIT}{3,}(?:${GAP}(?!\\d{4}-\\d\\d-)${DIGIT}{3,})*(?![\\w०-९])`;

function hideNumber(found: string, number: string | undefined): string {
  if (number === undefined) return found;
  const digits = latinDigits(number).replace(/\D/g, '');
  if (/^(0|91)?[6-9]\d{9}$/.test(digits)) return '[phone number]';
  return digits.length > 10 ? '[account]' : found;
}

const CODE = `(?!\\d{4}-\\d\\d-)(?:${DIGIT}{3,4}[ -]?${DIGIT}{3,4}|${DIGIT}{4,5})(?![\\d०-९]|${GAP}${DIGIT}{3})`;
const CODE_WORD = '(?:\\b(?:otp|code|password)\\b|कोड|ओटीपी)';
/** "OTP for +919876543210 is 482913" */
const FOR_WHOM = `(?:[^\\d०-९]{1,8}(?:91${GAP}?)?${DIGIT}{5}${GAP}?${DIGIT}{5})?`;

type Rule = readonly [pattern: RegExp, instead: string];

/** What no log line, no report and no event may hold, wherever it comes from. */
const secrets: readonly Rule[] = [
  [/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, '[token]'],
  [/\b(bearer|basic)\s+[\w.~+/=-]+/gi, '$1 [token]'],
  [/((?:token|otp|password|authorization)["']?\s*[:=]\s*["']?)[^\s"',;&)}\]]+/gi, '$1[hidden]'],
  [new RegExp(`(${CODE_WORD}${FOR_WHOM}[^\\d०-९]{0,8})${CODE}`, 'gi'), '$1[code]'],
  [
    new RegExp(`(?<![\\w०-९])${DIGIT}{3}[ -]?${DIGIT}{3}(?=[^\\d०-९.,:;\\n]{1,30}${CODE_WORD})`, 'gi'),
    '[code]',
  ],
  // UPI ids too.
  [/(?<![\w.+-])[\w.+-]+@[\w.-]+/g, '[address]'],
  [/\b((?:account|acct|a\/c)\b\D{0,16})(?!\d{4}-\d\d-)\d[\d -]{3,22}\d\b/gi, '$1[account]'],
  [/\b[A-Z]{5}\d{4}[A-Z]\b/gi, '[PAN]'],
  // In small letters only behind its name: "after 2000 s" is none.
  [/\b[A-Z]{5}[ .-]?\d{4}[ .-]?[A-Z]\b/g, '[PAN]'],
  [/\b(pan\b\W{1,3})[a-z]{5}[ .-]?\d{4}[ .-]?[a-z]\b/gi, '$1[PAN]'],
];
const numbers = new RegExp(`${READABLE}|(${NUMBER})`, 'gi');

/** What no pattern finds is told here, by those who know it. */
const tokens = new Map<string, Rule>();
const names = new Map<string, Rule>();

const escaped = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');

export function hideToken(token: string): void {
  if (token) tokens.set(token, [new RegExp(escaped(token), 'g'), '[token]']);
}

/** For names, which a server may quote in any letters. */
export function hideWords(text: string): void {
  for (const word of text.split(/\s+/)) {
    if (word.length < 3 || !/\p{L}/u.test(word) || names.has(word)) continue;
    names.set(word, [new RegExp(`(?<![\\p{L}\\d])${escaped(word)}(?![\\p{L}\\d])`, 'giu'), '[hidden]']);
  }
}

const hide = (left: string, [pattern, instead]: Rule) => left.replace(pattern, instead);

/** For what the app itself has chosen, such as a language. A player may be called the same. */
export const redactSecrets = (text: string): string =>
  [...tokens.values()].reduce(hide, secrets.reduce(hide, text).replace(numbers, hideNumber));

export const redact = (text: string): string => [...names.values()].reduce(hide, redactSecrets(text));
