/*
 * Decides what follows when a player confirms a tournament and when the answer comes. `next` sends
 * nothing itself: it returns the new flow and the effects to be carried out. A confirmed creation
 * is sent, and its end either opens the tournament or shows a reason. If the end was unclear, the
 * flow remembers it, and the next sending first looks whether the tournament is there already.
 */
import { ask, type Machine, type RunnerEvent, type Step } from '../../container/machine.ts';
import type { Creation } from './creationOf.ts';

export interface CreationFlow {
  /** What is being created. */
  readonly creation?: Creation;
  /** Nobody knows what came of the last one. */
  readonly isUnclear?: boolean;
  readonly asked?: number | undefined;
}

export type CreationEvent =
  | { readonly kind: 'confirmed'; readonly creation: Creation }
  | { readonly kind: 'created'; readonly id: string }
  | { readonly kind: 'refused' | 'unclear'; readonly reason: string }
  | RunnerEvent;

export type CreationEffect =
  /** `looksFirst`: it may be there already. */
  | { readonly kind: 'send'; readonly creation: Creation; readonly looksFirst: boolean }
  | { readonly kind: 'open'; readonly id: string }
  | { readonly kind: 'showReason'; readonly reason: string };

export const isCreating = ({ creation }: CreationFlow): boolean => creation !== undefined;

function next(flow: CreationFlow, event: CreationEvent, now: number): Step<CreationFlow, CreationEffect> {
  if (event.kind === 'confirmed') {
    // A second tap while one is being created changes nothing, so it is not sent twice.
    if (isCreating(flow)) return [flow, []];
    const { creation } = event;
    // The new flow holds only the creation. The doubt about the last one moves into looksFirst.
    return ask({ creation }, { kind: 'send', creation, looksFirst: flow.isUnclear === true }, now);
  }
  // An answer that comes when nothing is being created is dropped.
  if (!isCreating(flow)) return [flow, []];
  if (event.kind === 'created') return [{}, [{ kind: 'open', id: event.id }]];
  if (event.kind !== 'refused' && event.kind !== 'unclear') return [flow, []];
  // Either way the creation is gone, so the player can confirm again. A refusal leaves no doubt,
  // and the next one is sent without looking.
  return [{ isUnclear: event.kind === 'unclear' }, [{ kind: 'showReason', reason: event.reason }]];
}

export const creationMachine: Machine<CreationFlow, CreationEvent, CreationEffect> = {
  name: 'create a tournament',
  initial: {},
  next,
  isRunning: isCreating,
};
