import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import { getCashBattlePrizePoolBreakup } from '../../custom/operations.ts';
import { poolOf } from '../../custom/rules/pool.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { useThrottled } from '../../ui/useThrottled.ts';
import type { Paise } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';

/** What the host of a tournament gets of the fees of so many players. */
export const hostShare = ({ fee, maxPlayers, cut }: Contest, players: number): Paise =>
  poolOf({ entryFee: fee.full, playersCount: maxPlayers, serviceTakeRate: cut * 100 }, players)
    .creatorTakeAmount;

interface Terms {
  readonly entryFee: Paise;
  readonly takeRate: number;
  readonly currPlayerCount: number;
  readonly maxPlayer: number;
}

/** The server's word on it. */
const hostShareProvider = futureFamily<Terms, Paise>('hostShareProvider', async (ref, terms) => {
  try {
    const variables = { ...terms, mode: 'user_created' };
    return (await ref.read(apiProvider).send(getCashBattlePrizePoolBreakup, variables)).creatorTakeAmount;
  } catch (error) {
    reportFailure(ref, "getting a host's earnings", error);
    throw error;
  }
});

export const ARRIVALS_MS = 2000;

/** What the host gets now. It is reckoned at once, and the server's figure takes its place. */
export function useHostEarnings(contest: Contest): Paise {
  const currPlayerCount = useThrottled(contest.joined, ARRIVALS_MS);
  const told = useProvider(
    hostShareProvider({
      entryFee: contest.fee.full,
      takeRate: contest.cut,
      currPlayerCount,
      maxPlayer: contest.maxPlayers,
    }),
    ({ data }) => data,
  );
  const isTold = told !== undefined && currPlayerCount === contest.joined;
  return isTold ? told : hostShare(contest, contest.joined);
}
