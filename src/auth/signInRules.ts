import type { TextKey } from '../services/language/localization.ts';

/** What the number field keeps. A typed eleventh digit is dropped; of a text put in at once the last ten count. */
export function keepPhoneDigits(typed: string, before: string): string {
  const digits = typed.replace(/\D/g, '');
  if (digits.length <= 10) return digits;
  const isOneMore = [...digits].some(
    (_, place) => digits.slice(0, place) + digits.slice(place + 1) === before,
  );
  return isOneMore ? before : digits.slice(-10);
}

/** As Indian numbers are written: "98765 43210". */
export const groupPhoneDigits = (digits: string): string =>
  digits.length > 5 ? `${digits.slice(0, 5)} ${digits.slice(5)}` : digits;

export const isWholeNumber = (digits: string): boolean => digits.length === 10;

/** Why the keyboard's done key does not take a number. */
export const phoneNumberFault = (digits: string): TextKey | undefined =>
  /[1-9]\d{9}/.test(digits) ? undefined : 'signIn.invalidNumber';

export const CODE_LENGTH = 6;

/** The one-time code in a text message, unless it is one of another kind. */
export function codeInMessage(message: string): string | undefined {
  const code = /\d{4,}/.exec(message)?.[0];
  return code?.length === CODE_LENGTH ? code : undefined;
}
