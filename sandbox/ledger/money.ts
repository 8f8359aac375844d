import { toRupees } from '../../src/value/paise.ts';

/** A sum of money as a sentence names it: "₹50", "₹49.50". */
export const sumText = (paise: number): string =>
  `₹${paise % 100 ? toRupees(paise).toFixed(2) : toRupees(paise).toLocaleString('en-IN')}`;
