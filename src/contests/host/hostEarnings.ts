import { useProvider } from '../../container/react.ts';
import { useThrottled } from '../../ui/useThrottled.ts';
import type { Paise } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { prizePoolBreakupProvider } from '../data/prizePoolBreakup.ts';
import { poolOf } from '../rules/poolOf.ts';

/** What the host of a tournament gets of the fees of so many players. */
export const hostShare = ({ fee, cut }: Contest, players: number): Paise =>
  poolOf({ entryFee: fee.full, serviceTakeRate: cut * 100 }, players).creatorTakeAmount;

/** When many players join at once, the server is asked no more often. */
export const ASK_EVERY_MS = 2000;

/** What the host gets now. Computed here at once, until the server's figure comes. */
export function useHostEarnings(contest: Contest): Paise {
  const currPlayerCount = useThrottled(contest.joined, ASK_EVERY_MS);
  const told = useProvider(
    prizePoolBreakupProvider({
      entryFee: contest.fee.full,
      takeRate: contest.cut,
      currPlayerCount,
      maxPlayer: contest.maxPlayers,
    }),
    ({ data }) => data?.creatorTakeAmount,
  );
  const isTold = told !== undefined && currPlayerCount === contest.joined;
  return isTold ? told : hostShare(contest, contest.joined);
}
