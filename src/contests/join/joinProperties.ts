import type { Container } from '../../container/container.ts';
import { openedRouteProvider } from '../../navigation/openedRoute.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { toRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { startKind } from '../rules/phases.ts';

/** What is reported of a contest when somebody joins it, or adds cash to join it. */
export function joinProperties(contest: Contest): Attributes {
  const { id, configId, state, fee } = contest;
  return {
    ...(id ? { battleId: id } : { configId }),
    state: state === 'planned' ? 'open' : state,
    entryFee: toRupees(fee.full),
    bonusPercentage: fee.bonusPercent / 100,
    contestType: startKind(contest),
    min_player: contest.minPlayers,
    total_player: contest.maxPlayers,
    current_player: contest.joined,
    game: contest.game?.name ?? 'BGMI',
    mode: contest.mode,
  };
}

/** Which of the player's money the fee takes. */
export function deductions(contest: Contest): Attributes {
  const { winnings, bonus, deposit } = contest.fee;
  return {
    winningsDeducted: toRupees(winnings),
    bonusDeducted: toRupees(bonus),
    depositDeducted: toRupees(deposit),
  };
}

/** Of players whom a friend's link to a contest has brought into the app. */
export const sourceOf = (container: Container): Attributes =>
  container.read(openedRouteProvider)?.page === 'tournament' ? { source: 'share_contest' } : {};
