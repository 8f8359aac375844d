/*
 * Derives what the form shows from the draft, the limits in the remote config and the server's
 * time, and gives components hooks to read and change it. A change goes through `useChange` into
 * the draft's notifier, the providers that watch the draft work out start, faults and amounts
 * anew, and `useFault` hands the result to the field. Nothing derived is stored here.
 */
import { provider } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { serverNowProvider } from '../../services/time/clock.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import { type Field, faultsOf } from '../rules/faults.ts';
import { limitsOf } from '../rules/limits.ts';
import { breakupOf } from '../rules/pool.ts';
import { startOf } from '../rules/start.ts';
import { customTournamentInfoNotifierProvider } from './draft.ts';
import { createTournamentStateNotifierProvider } from './step.ts';

export const limitsProvider = provider('limitsProvider', (ref) =>
  ref.watch(remoteConfigServiceProvider, limitsOf),
);

/** When the tournament would start. */
export const startProvider = provider('startProvider', (ref) => {
  const draft = ref.watch(customTournamentInfoNotifierProvider);
  const limits = ref.watch(limitsProvider);
  // The start is worked out inside the selector, so the watched value is the start and not the
  // clock's reading.
  return ref.watch(serverNowProvider, (now) => startOf(draft, now, limits));
});

/**
 * Depends on the time as well as on the draft, so faults are judged again while the player changes
 * nothing.
 */
export const faultsProvider = provider('faultsProvider', (ref) => {
  const draft = ref.watch(customTournamentInfoNotifierProvider);
  const limits = ref.watch(limitsProvider);
  return ref.watch(serverNowProvider, (now) => faultsOf(draft, now, limits));
});

/** All amounts, for a tournament that is full. */
export const currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider = provider(
  'currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider',
  (ref) => breakupOf(ref.watch(customTournamentInfoNotifierProvider)),
);

export const useDraft = <T>(select: (draft: CustomTournamentInfo) => T): T =>
  useProvider(customTournamentInfoNotifierProvider, select);

/** Changes the draft, and marks the field as used. */
export function useChange(field: Field): (changes: Partial<CustomTournamentInfo>) => void {
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  const place = useNotifier(createTournamentStateNotifierProvider);
  // A new function on each render, so it should not be a dependency of an effect.
  return (changes) => {
    draft.change(changes);
    place.touch(field);
  };
}

interface FieldFault {
  /** Undefined when the field has no error. */
  readonly fault: Sentence | undefined;
  /**
   * Kept apart from the fault, because a field can be wrong before the player has used it.
   */
  readonly isTouched: boolean;
  /** The id of the element with the error. */
  readonly id: string | undefined;
}

/** A field's error, and whether the player has used the field. */
export function useFault(field: Field): FieldFault {
  const fault = useProvider(faultsProvider, (faults) => faults[field]);
  const isTouched = useProvider(createTournamentStateNotifierProvider, ({ touched }) => touched.has(field));
  // Without a fault the id is undefined too, so a field never points to an element for an error it
  // does not have.
  return { fault, isTouched, id: fault && `fault-${field}` };
}
