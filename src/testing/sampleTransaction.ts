/*
 * Makes wallet lines that differ only in their id unless the caller says more; all share one
 * creation time, the epoch in UTC.
 */
import { RMGTransaction } from '../models/wallet.ts';
import { fromRupees } from '../value/paise.ts';

const createdAt = Temporal.Instant.fromEpochMilliseconds(0).toZonedDateTimeISO('UTC');

/**
 * Counts across all calls in this module, so an id depends on how many lines were made before.
 */
let lines = 0;

/** One line of the wallet's history. */
export function sampleTransaction(
  type: RMGTransaction['type'],
  data: RMGTransaction['data'] = {},
  rupees = 1,
  walletType: RMGTransaction['walletType'] = 'winnings',
): RMGTransaction {
  lines += 1;
  return RMGTransaction({ id: `${lines}`, createdAt, rmgRupees: fromRupees(rupees), type, walletType, data });
}
