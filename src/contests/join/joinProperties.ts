import type { Container } from '../../container/container.ts';
import { openedRouteProvider } from '../../navigation/openedRoute.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { toRupees } from '../../value/paise.ts';
import { type Contest, factsOf, startKind } from '../rules/contestFacts.ts';
import { feeOf } from '../rules/entryFee.ts';

/** What is reported of a contest when somebody joins it, or adds cash to join it. */
export function joinProperties(contest: Contest): Attributes {
  const { cashBattle, contestConfig } = contest;
  const facts = factsOf(contest);
  const { config, entryInfo, mode, joined } = facts;
  return {
    ...(cashBattle ? { battleId: cashBattle.id } : contestConfig && { configId: contestConfig.id }),
    state: cashBattle?.state ?? 'open',
    entryFee: toRupees(config.entryFee),
    bonusPercentage: entryInfo.feeBreakUp.bonusPercentage,
    contestType: startKind(facts),
    min_player: config.size.minimumSize,
    total_player: config.size.totalSize,
    current_player: joined,
    game: contestConfig?.gameTitle?.name ?? cashBattle?.gameTitle?.name ?? 'BGMI',
    mode,
  };
}

/** Which of the player's money the fee takes. */
export function deductions(contest: Contest): Attributes {
  const { winnings, bonus, deposit } = feeOf(contest);
  return {
    winningsDeducted: toRupees(winnings),
    bonusDeducted: toRupees(bonus),
    depositDeducted: toRupees(deposit),
  };
}

/** Of players whom a friend's link to a contest has brought into the app. */
export const sourceOf = (container: Container): Attributes =>
  container.read(openedRouteProvider) === 'tournament' ? { source: 'share_contest' } : {};
