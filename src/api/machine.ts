import { Notifier } from '../container/notifier.ts';
import type { Reader } from '../container/ref.ts';
import { appLogger } from '../services/log/log.ts';
import { onReturn } from '../services/phone/onReturn.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';
import { JournalEntry, type Journaled } from './journal.ts';

/** How often a machine that runs hears that time has passed. */
export const MACHINE_PERIOD_MS = 2_000;

interface Kinded {
  readonly kind: string;
}

/** `asked`: when the question was asked whose answer is awaited. There is one at a time. */
interface Asking {
  readonly asked?: number | undefined;
}

/** Come by themselves while a machine runs. "resumed": the app is back from the background. */
export type RunnerEvent = { readonly kind: 'timePassed' } | { readonly kind: 'resumed' };

export type Step<State, Effect> = readonly [state: State, effects: readonly (Effect & Asking)[]];

/**
 * All rules of something that must count once: a join, a payment. `next` says what an event makes of a state and
 * what is to be done then. It knows no clock, no server and no view, so that each rule is a line in a table of cases.
 */
export interface Machine<State extends Asking, Event extends Kinded, Effect extends Kinded> {
  /** Begins its lines in the log. */
  readonly name: string;
  readonly initial: State;
  readonly next: (state: State, event: Event, now: number) => Step<State, Effect>;
  /** The player waits for an end. */
  readonly isRunning: (state: State) => boolean;
  /** For what must count once even when the phone ends the app in the middle. */
  readonly journal?: Journaled<State, Step<State, Effect>>;
}

/** A step that asks something. From now on the answer to any earlier question is late. */
export const ask = <State, Effect>(state: State, effect: Effect, now: number): Step<State, Effect> => [
  { ...state, asked: now },
  [{ ...effect, asked: now }],
];

/** The next step, or undefined when the event answers a question (of the time `asked`) that no longer counts. */
export function stepOf<State extends Asking, Event extends Kinded, Effect extends Kinded>(
  { next }: Machine<State, Event, Effect>,
  state: State,
  event: Event,
  now: number,
  asked?: number,
): Step<State, Effect> | undefined {
  if (asked === undefined) return next(state, event, now);
  return asked === state.asked ? next({ ...state, asked: undefined }, event, now) : undefined;
}

/**
 * What each effect does. One that asks gives the event that tells the answer, also after a failure. Between two
 * requests it makes sure that its answer is still wanted.
 */
export type EffectsOf<Event, Effect extends Kinded> = {
  readonly [Kind in Effect['kind']]: (
    effect: Effect & { readonly kind: Kind },
    isWanted: () => boolean,
    // biome-ignore lint/suspicious/noConfusingVoidType: most effects have nothing to tell.
  ) => void | Event | Promise<Event | void>;
};

/** What a failed request means to a machine that has sent it. */
export const refusedOrLost = (error: unknown, ref: Reader) =>
  isOutcomeUnknown(error)
    ? ({ kind: 'lost' } as const)
    : ({ kind: 'refused', reason: failureText(error, ref) } as const);

/**
 * Runs a machine, whether or not anybody looks on, until it ends or the player signs out:
 *
 *   class JoinNotifier extends MachineNotifier<JoinFlow, JoinEvent, JoinEffect> {
 *     protected readonly machine = joinMachine;
 *     protected readonly effects: EffectsOf<JoinEvent, JoinEffect> = { send: async () => …, showReason: … };
 *     join = () => this.dispatch({ kind: 'started' });
 *   }
 */
export abstract class MachineNotifier<
  State extends Asking,
  Event extends Kinded,
  Effect extends Kinded,
  Key = void,
> extends Notifier<State, Key> {
  protected abstract readonly machine: Machine<State, Event | RunnerEvent, Effect>;
  protected abstract readonly effects: EffectsOf<Event, Effect>;
  #isAlive = () => false;
  #rest: (() => void) | undefined;
  #entry: JournalEntry<State, Step<State, Effect>> | undefined;

  build(): State {
    this.#isAlive = this.begin('life');
    this.ref.onDispose(() => {
      this.#rest?.();
      this.#rest = undefined;
    });
    const { name, journal, initial } = this.machine;
    this.#entry =
      journal &&
      new JournalEntry(this.ref, {
        name: this.key === undefined ? name : `${name} ${JSON.stringify(this.key)}`,
        rules: journal,
        isAlive: this.#isAlive,
        latest: () => this.state,
        replace: (step) => this.#take(...step),
      });
    const [state, effects] = this.#entry?.resume() ?? [initial, []];
    if (state !== initial) this.ref.afterBuild(() => this.#take(state, effects, initial));
    return state;
  }

  protected dispatch(event: Event | RunnerEvent, asked?: number): void {
    if (!this.#isAlive()) return;
    const { machine, state } = this;
    // The phone's date can be changed in the middle of a step, this clock cannot.
    const step = stepOf(machine, state, event, performance.now(), asked);
    const [next, effects] = step ?? [state, []];
    if (!step || next !== state || effects.length > 0) this.#log(event, step && effects);
    this.#take(next, effects);
  }

  /** Called on each change. For what lasts as long as a state, such as taking the Back key. */
  protected onState(_next: State, _former: State): void {}

  #take(next: State, effects: readonly (Effect & Asking)[], former = this.state): void {
    if (next !== former) {
      if (this.machine.isRunning(next)) this.#rest ??= this.#run();
      else {
        this.#rest?.();
        this.#rest = undefined;
      }
      this.#entry?.note(next, this.machine.isRunning(next));
      this.onState(next, former);
      this.state = next;
    }
    for (const effect of effects) this.#carryOut(effect);
  }

  async #carryOut(effect: Effect & Asking): Promise<void> {
    const { asked } = effect;
    const isWanted = () => this.#isAlive() && (asked === undefined || asked === this.state.asked);
    const maySend = this.#entry?.maySend;
    if (maySend && !((await maySend) && isWanted())) return;
    const answer = await this.effects[effect.kind as Effect['kind']](effect, isWanted);
    if (answer) this.dispatch(answer, asked);
  }

  #run(): () => void {
    const stops = [this.hold(), onReturn(this.ref, () => this.dispatch({ kind: 'resumed' }))];
    const timer = setInterval(() => this.dispatch({ kind: 'timePassed' }), MACHINE_PERIOD_MS);
    return () => {
      clearInterval(timer);
      for (const stop of stops) stop();
    };
  }

  /** Kinds only: events and effects hold names, accounts and tokens. */
  #log({ kind }: Kinded, effects: readonly Kinded[] | undefined): void {
    const outcome = effects ? effects.map((effect) => effect.kind).join(', ') : 'too late';
    appLogger.debug(`${this.machine.name}: ${kind}${outcome && ` → ${outcome}`}`);
  }
}
