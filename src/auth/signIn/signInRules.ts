import { latinDigits } from '../../value/latinDigits.ts';

/** "+91" or a zero, with which many write a number. Ten digits that begin with 91 are a whole number. */
const BEFORE_NUMBER = /^0*(?:91(?=\d{9}))?0*/;

/**
 * What the number field keeps. What stands before the number goes. A typed eleventh digit is dropped; of a text put in at
 * once the last ten count.
 */
export function keepPhoneDigits(typed: string, before: string): string {
  const digits = typed.replace(/\D/g, '').replace(BEFORE_NUMBER, '');
  if (digits.length <= 10) return digits;
  const isOneMore = [...digits].some(
    (_, place) => digits.slice(0, place) + digits.slice(place + 1) === before,
  );
  return isOneMore ? before : digits.slice(-10).replace(/^0+/, '');
}

/** As Indian numbers are written: "98765 43210". */
export const groupPhoneDigits = (digits: string): string =>
  digits.length > 5 ? `${digits.slice(0, 5)} ${digits.slice(5)}` : digits;

export const isWholeNumber = (digits: string): boolean => /^[1-9]\d{9}$/.test(digits);

export const CODE_LENGTH = 6;

/** Six digits, also written "123 456", that are no sum and no part of a word, a date or a longer number. */
const CODES =
  /(?<!\w|\d[ .,/-]|(?:₹|\brs|\binr|रु|रुपये)\.? ?)\d{3}[ -]?\d{3}(?!\w|[ .,/-]\d|\/-| ?(?:rs|rupees|रु))/gi;

/** The one-time code in a text message. None where two numbers could be it: each wrong code costs a try. */
export function codeInMessage(message: string): string | undefined {
  const codes = latinDigits(message).match(CODES) ?? [];
  const [code, another] = new Set(codes.map((code) => code.replace(/\D/, '')));
  return another ? undefined : code;
}
