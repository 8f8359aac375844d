import type { ContestState } from '../data/contestState.ts';
import { type Contest, running } from '../rules/contestFacts.ts';

/** The contest that a state holds, whether it exists already or will be made from a configuration. */
export function contestIn(state: ContestState): Contest | undefined {
  if (state.kind === 'data') return running(state.cashBattle);
  if (state.kind === 'configData') return { cashBattle: null, contestConfig: state.contestConfig };
  return undefined;
}

/** Nothing about it changes any more. */
export const isOver = (contest: Contest | undefined): boolean =>
  contest?.cashBattle?.state === 'done' || contest?.cashBattle?.state === 'cancelled';
