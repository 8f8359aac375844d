import { type Machine, type Step, stepOf } from '../api/machine.ts';

/** An event and the second in which it happens. `asked`: if it is an answer, the second of the request. */
export type TimedEvent<Event> = readonly [second: number, event: Event, asked?: number];

type Named = { readonly kind: string };

/** Runs a machine through these events. Returns the last state and all effects in order. */
export function playMachine<
  State extends { readonly asked?: number | undefined },
  Event extends Named,
  Effect extends Named,
>(
  machine: Machine<State, Event, Effect>,
  happenings: readonly TimedEvent<Event>[],
  from: State = machine.initial,
) {
  let state = from;
  const effects: Step<State, Effect>[1][number][] = [];
  for (const [second, event, asked] of happenings) {
    const step = stepOf(machine, state, event, second * 1000, asked && asked * 1000);
    if (!step) continue;
    state = step[0];
    effects.push(...step[1]);
  }
  return { state, effects };
}
