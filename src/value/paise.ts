declare const PAISE: unique symbol;

/**
 * An amount of money: a whole number of paise. To the compiler it is no number, so that rupees, percent and counts
 * cannot be added to it. Two amounts compare with `<` and `===`. Ask `amount > NO_MONEY`, not whether it is truthy.
 */
export interface Paise {
  readonly [PAISE]: true;
}

const amountOf = (paise: number) => paise as unknown as Paise;
const numberOf = (amount: Paise) => amount as unknown as number;

export const NO_MONEY = amountOf(0);

export const fromRupees = (rupees: number): Paise => amountOf(Math.round(rupees * 100));

export const toRupees = (amount: Paise): number => numberOf(amount) / 100;

export const add = (...amounts: readonly Paise[]): Paise =>
  amountOf(amounts.reduce((sum, amount) => sum + numberOf(amount), 0));

export const subtract = (from: Paise, amount: Paise): Paise => amountOf(numberOf(from) - numberOf(amount));

export const larger = (a: Paise, b: Paise): Paise => amountOf(Math.max(numberOf(a), numberOf(b)));
export const smaller = (a: Paise, b: Paise): Paise => amountOf(Math.min(numberOf(a), numberOf(b)));

/** `multiply(fee, 0.1)` is a tenth of the fee, rounded to whole paise. */
export function multiply(amount: Paise, by: number): Paise {
  // In floating point, 150 * 0.29 is 43.49999999999999 and not 43.5.
  return amountOf(Math.round(Number((numberOf(amount) * by).toFixed(6))));
}

/** The absolute amount. */
export const withoutSign = (amount: Paise): Paise => amountOf(Math.abs(numberOf(amount)));

/** Two halves. An odd paisa goes to the second. */
export function halve(amount: Paise): readonly [Paise, Paise] {
  const first = amountOf(Math.floor(numberOf(amount) / 2));
  return [first, subtract(amount, first)];
}

/** Without its paise. */
export const wholeRupees = (amount: Paise): Paise => amountOf(Math.trunc(numberOf(amount) / 100) * 100);
