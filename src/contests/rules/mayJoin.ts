import { CashBattle, type CashBattleState } from '../../models/cashBattle.ts';
import { withFields } from '../../models/kit/answerOf.ts';
import { copy } from '../../value/value.ts';
import type { Contest } from './contestFacts.ts';

const OPEN: ReadonlySet<CashBattleState> = new Set<CashBattleState>([
  'unknown',
  'open',
  'boxLiveWaitingForPMax',
  'boxLiveWaitingExtraForPMax',
]);

/** Whether there is a way in for the viewer. A locked contest has one; its button says why it is closed now. */
export function mayJoin({ cashBattle }: Contest): boolean {
  if (!cashBattle) return true;
  if (cashBattle.currentUser) return false;
  return (
    OPEN.has(cashBattle.state) || (cashBattle.state === 'live' && cashBattle.liveCashBattleJoiningAllowed)
  );
}

/**
 * Lists are short records that do not say whether a running contest still lets somebody in. What the server
 * offers there can be joined.
 */
export function asOffered<C extends Contest>(contest: C): C {
  const { cashBattle } = contest;
  if (cashBattle?.state !== 'live' || cashBattle.liveCashBattleJoiningAllowed) return contest;
  return copy(contest, {
    cashBattle: withFields(CashBattle, cashBattle, { liveCashBattleJoiningAllowed: true }),
  } as Partial<C>);
}
