import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import type { Paise } from '../../value/paise.ts';
import { GetTotalEarnings } from '../operations.ts';
import { moneyEpochProvider } from './moneyEpoch.ts';

/** Everything that somebody has earned with his tournaments, whether he has withdrawn it or not. */
export const totalEarningsNotifierProvider = futureFamily<{ readonly userId: string }, Paise>(
  'totalEarningsNotifierProvider',
  (ref, { userId }) => ref.read(apiProvider).send(GetTotalEarnings, { id: userId }),
  { staleWith: moneyEpochProvider },
);
