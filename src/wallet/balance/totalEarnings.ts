import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import type { Paise } from '../../value/paise.ts';
import { GetTotalEarnings } from '../operations.ts';
import { followsMoney } from './moneyEpoch.ts';

/** Everything that an organiser has earned with tournaments, whether it was withdrawn or not. */
export const totalEarningsNotifierProvider = futureFamily<{ readonly userId: string }, Paise>(
  'totalEarningsNotifierProvider',
  (ref, { userId }) => ref.read(apiProvider).send(GetTotalEarnings, { id: userId }),
  followsMoney,
);
