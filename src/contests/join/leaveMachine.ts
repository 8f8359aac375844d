import type { Outcome } from '../../api/sendOnce.ts';
import { ask, type Machine, type RunnerEvent, type Step } from '../../container/machine.ts';
import type { Contest } from '../contest.ts';

export interface LeaveFlow {
  /** The contest that is being left. */
  readonly contest?: Contest;
  readonly asked?: number | undefined;
}

export type LeaveEvent =
  | { readonly kind: 'started'; readonly contest: Contest }
  | { readonly kind: 'ended'; readonly outcome: Outcome }
  | RunnerEvent;

export type LeaveEffect =
  | { readonly kind: 'send' | 'moneyHasMoved' }
  | { readonly kind: 'forgetPlace'; readonly contest: Contest }
  | { readonly kind: 'showReason'; readonly reason: string };

const IDLE: LeaveFlow = {};

export const isLeaving = ({ contest }: LeaveFlow): boolean => contest !== undefined;

function next(flow: LeaveFlow, event: LeaveEvent, now: number): Step<LeaveFlow, LeaveEffect> {
  const { contest } = flow;
  if (event.kind === 'started' && !contest) return ask({ contest: event.contest }, { kind: 'send' }, now);
  if (event.kind !== 'ended' || !contest) return [flow, []];
  const { outcome } = event;
  const told: LeaveEffect =
    outcome.kind === 'done'
      ? { kind: 'forgetPlace', contest }
      : { kind: 'showReason', reason: outcome.reason };
  return [IDLE, [told, { kind: 'moneyHasMoved' }]];
}

export const leaveMachine: Machine<LeaveFlow, LeaveEvent, LeaveEffect> = {
  name: 'leave',
  initial: IDLE,
  next,
  isRunning: isLeaving,
};
