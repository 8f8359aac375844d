/** The same text in the digits that a number is read from. A Hindi keyboard may type "९८७" for "987". */
export const latinDigits = (text: string): string =>
  text.replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));
