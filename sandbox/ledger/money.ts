// The ledger counts in whole paise, the API speaks of rupees.
export const toPaise = (rupees: number): number => Math.round(rupees * 100);
export const toRupees = (paise: number): number => paise / 100;

/** A sum of money as a sentence names it: "₹50", "₹49.50". */
export const sumText = (paise: number): string =>
  `₹${paise % 100 ? toRupees(paise).toFixed(2) : toRupees(paise).toLocaleString('en-IN')}`;
