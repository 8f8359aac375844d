import { poolOf } from '../../contests/rules/poolOf.ts';
import type { CashBattleRewardBreakup, CashBattleRewardSplit } from '../../models/contestConfig.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';

/** The amounts of a full tournament: the server's if they have loaded, or else an estimate. */
export const breakupOf = (draft: CustomTournamentInfo): CashBattleRewardBreakup =>
  draft.prizePoolBreakUp ?? poolOf(draft, draft.playersCount);

/** The prizes that the tournament will have. */
export const prizesOf = ({
  customRewardsSplit,
  prizePoolBreakUp,
}: CustomTournamentInfo): readonly CashBattleRewardSplit[] =>
  customRewardsSplit.length > 0 ? customRewardsSplit : (prizePoolBreakUp?.breakup ?? []);
