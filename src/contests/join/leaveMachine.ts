/*
 * Decides what happens while a player leaves a contest, by turning the current flow and an event
 * into a new flow and a list of effects, which it only describes as data. An attempt begins with
 * 'started', which asks for a send, or with 'leftOpen', which asks for an earlier attempt to be
 * found. Either way the flow stays busy until 'ended' brings the outcome and sets it back to idle.
 */
import type { Outcome } from '../../api/sendOnce.ts';
import { ask, type Machine, type RunnerEvent, type Step } from '../../container/machine.ts';
import type { Contest } from '../contest.ts';

export interface LeaveFlow {
  readonly isLeaving?: boolean;
  /** Unknown when an earlier run of the app has begun it. */
  readonly contest?: Contest;
  readonly asked?: number | undefined;
}

export type LeaveEvent =
  | { readonly kind: 'started'; readonly contest: Contest }
  | { readonly kind: 'leftOpen' }
  | { readonly kind: 'ended'; readonly outcome: Outcome }
  | RunnerEvent;

export type LeaveEffect =
  | { readonly kind: 'send' | 'findEarlier' | 'moneyHasMoved' }
  | { readonly kind: 'forgetPlace'; readonly contest: Contest }
  | { readonly kind: 'showReason'; readonly reason: string };

const IDLE: LeaveFlow = {};

export const isLeaving = ({ isLeaving = false }: LeaveFlow): boolean => isLeaving;

function next(flow: LeaveFlow, event: LeaveEvent, now: number): Step<LeaveFlow, LeaveEffect> {
  switch (event.kind) {
    case 'started':
      // A second start during an attempt changes nothing, so the request goes out once.
      if (isLeaving(flow)) return [flow, []];
      return ask({ isLeaving: true, contest: event.contest }, { kind: 'send' }, now);
    case 'leftOpen':
      // No contest is kept here, so an 'ended' with 'done' later yields no 'forgetPlace'.
      return ask({ isLeaving: true }, { kind: 'findEarlier' }, now);
    case 'ended':
      // The contest is read from the old flow before it is dropped. Money is told of last, and
      // after a refusal too.
      return [IDLE, [...tellingOf(event.outcome, flow.contest), { kind: 'moneyHasMoved' }]];
    default:
      return [flow, []];
  }
}

function tellingOf(outcome: Outcome, contest: Contest | undefined): readonly LeaveEffect[] {
  if (outcome.kind !== 'done') return [{ kind: 'showReason', reason: outcome.reason }];
  return contest ? [{ kind: 'forgetPlace', contest }] : [];
}

export const leaveMachine: Machine<LeaveFlow, LeaveEvent, LeaveEffect> = {
  name: 'leave',
  initial: IDLE,
  next,
  isRunning: isLeaving,
};
