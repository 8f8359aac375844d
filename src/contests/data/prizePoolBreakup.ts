import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import type { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import type { Paise } from '../../value/paise.ts';
import { getCashBattlePrizePoolBreakup } from '../operations.ts';

interface Fees {
  readonly entryFee: Paise;
  /** The fraction of the fees that host and platform keep together. */
  readonly takeRate: number;
  readonly currPlayerCount: number;
  readonly maxPlayer: number;
}

/** Who gets how much of the fees of so many players, as the server calculates it. */
export const prizePoolBreakupProvider = futureFamily<Fees, CashBattleRewardBreakup>(
  'prizePoolBreakupProvider',
  async (ref, fees) => {
    try {
      const variables = { ...fees, mode: 'user_created' };
      return await ref.read(apiProvider).send(getCashBattlePrizePoolBreakup, variables);
    } catch (error) {
      reportFailure(ref, "getting the prize pool of a player's tournament", error);
      throw error;
    }
  },
);
