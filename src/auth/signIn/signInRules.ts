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

/** The one-time code in a text message, which may name a phone number as well. */
export const codeInMessage = (message: string): string | undefined =>
  message.match(/\d+/g)?.find((digits) => digits.length === CODE_LENGTH);
