import type { Journal, OpenAction } from './journal.ts';
import { Notifier } from './notifier.ts';
import { provider } from './providers.ts';
import type { Ref } from './ref.ts';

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
  readonly journal?: Journaled<State, Effect>;
}

/**
 * What a machine keeps on the phone before it sends something, and how it finds out later what came of it:
 *
 *   journal: journaled(SentJoin, {
 *     sentOf: (flow) => …,
 *     resume: (sent, now) => ask({ phase: 'searching', ...sent }, { kind: 'search' }, now),
 *     checkFirst: (flow, now) => ask({ ...flow, phase: 'checking' }, { kind: 'search' }, now),
 *   })
 */
interface Journaled<State, Effect> {
  /** What the next run has to know. Undefined while nothing is open. */
  readonly write: (state: State) => string | undefined;
  /** The first step of the next run. */
  readonly resume: (action: OpenAction, now: number) => Step<State, Effect>;
  /**
   * After another window has done the same: asks the server whether that was the very action that the player wants
   * here, before it is sent once more.
   */
  readonly checkFirst: (state: State, now: number) => Step<State, Effect>;
}

export const journaled = <Sent, State, Effect>(
  record: { read(json: unknown): Sent; write(sent: Sent): unknown },
  {
    sentOf,
    resume,
    checkFirst,
  }: {
    readonly sentOf: (state: State) => Sent | undefined;
    /** `sentAt`: of the same clock as `now`. */
    readonly resume: (sent: Sent, now: number, sentAt: number) => Step<State, Effect>;
    readonly checkFirst: (state: State, now: number) => Step<State, Effect>;
  },
): Journaled<State, Effect> => ({
  checkFirst,
  write(state) {
    const sent = sentOf(state);
    return sent && JSON.stringify(record.write(sent));
  },
  resume: ({ known, since }, now) => resume(record.read(JSON.parse(known)), now, now + since - Date.now()),
});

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

/** What the runner needs of the app around it. `createAppContainer` gives it. */
export const runnerNeedsProvider = provider(
  'runnerNeedsProvider',
  () => ({
    log: (_line: string) => {},
    onReturn: (_ref: Ref, _work: () => void) => () => {},
    journal: (_ref: Ref): Journal => ({
      find: () => undefined,
      open: async () => ({ kind: 'free' }),
      close() {},
    }),
  }),
  { keepAlive: true, belongsTo: 'phone' },
);

/**
 * Runs a machine, whether or not anybody looks on, until it ends or the player signs out:
 *
 *   class LeaveNotifier extends MachineNotifier<LeaveFlow, LeaveEvent, LeaveEffect> {
 *     protected readonly machine = leaveMachine;
 *     protected readonly effects: EffectsOf<LeaveEvent, LeaveEffect> = { send: async () => …, showReason: … };
 *     leave = () => this.dispatch({ kind: 'started' });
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
  /** Its entry in the journal. */
  #known: string | undefined;
  /** Whether the effects of the present state may run: known once the journal is written. Undefined without one. */
  #maySend: Promise<boolean> | undefined;

  build(): State {
    this.#isAlive = this.begin('life');
    this.ref.onDispose(() => {
      this.#rest?.();
      this.#rest = undefined;
    });
    this.#known = undefined;
    this.#maySend = undefined;
    const { journal, initial } = this.machine;
    const left = journal && this.#journal.find(this.#name);
    const [state, effects] = (left && this.#stepAfter(left)) ?? [initial, []];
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
      if (!this.machine.isRunning(next)) this.#rest = void this.#rest?.();
      else this.#rest ??= this.#run();
      this.#note(next);
      this.onState(next, former);
      this.state = next;
    }
    for (const effect of effects) this.#carryOut(effect);
  }

  async #carryOut(effect: Effect & Asking): Promise<void> {
    const { asked } = effect;
    const isWanted = () => this.#isAlive() && (asked === undefined || asked === this.state.asked);
    if (this.#maySend && !((await this.#maySend) && isWanted())) return;
    const answer = await this.effects[effect.kind as Effect['kind']](effect, isWanted);
    if (answer) this.dispatch(answer, asked);
  }

  #note(next: State): void {
    const { journal, isRunning } = this.machine;
    if (!journal) return;
    const seen = this.#known;
    const known = journal.write(next);
    this.#known = known;
    if (known === undefined || !isRunning(next)) {
      this.#maySend = undefined;
      if (seen !== undefined) this.#journal.close(this.#name, known);
    } else if (known !== seen || !this.#maySend) {
      this.#maySend = this.#journal.open(this.#name, known, seen).then((opened) => {
        if (opened.kind === 'free' || !this.#isAlive()) return true;
        // The effects of the present step are dropped. The step that replaces it opens the journal for itself.
        this.#maySend = undefined;
        const step =
          opened.kind === 'left'
            ? this.#stepAfter(opened.action)
            : journal.checkFirst(this.state, performance.now());
        if (step) this.#take(...step);
        return !step;
      });
    }
  }

  /** Finds out what came of something that this run has not sent itself. */
  #stepAfter(action: OpenAction): Step<State, Effect> | undefined {
    try {
      const step = this.machine.journal?.resume(action, performance.now());
      this.#log({ kind: 'left open' }, step?.[1]);
      this.#known = action.known;
      return step;
    } catch {
      // Written by another version of the app.
      this.#log({ kind: 'unreadable' }, []);
      this.#journal.close(this.#name);
      return undefined;
    }
  }

  get #journal(): Journal {
    return this.ref.read(runnerNeedsProvider).journal(this.ref);
  }

  get #name(): string {
    return this.key === undefined ? this.machine.name : `${this.machine.name} ${JSON.stringify(this.key)}`;
  }

  #run(): () => void {
    const stops = [
      this.hold(),
      this.ref.read(runnerNeedsProvider).onReturn(this.ref, () => this.dispatch({ kind: 'resumed' })),
    ];
    const timer = setInterval(() => this.dispatch({ kind: 'timePassed' }), MACHINE_PERIOD_MS);
    return () => {
      clearInterval(timer);
      for (const stop of stops) stop();
    };
  }

  /** Kinds only: events and effects hold names, accounts and tokens. */
  #log({ kind }: Kinded, effects: readonly Kinded[] | undefined): void {
    const outcome = effects ? effects.map((effect) => effect.kind).join(', ') : 'too late';
    this.ref.read(runnerNeedsProvider).log(`${this.machine.name}: ${kind}${outcome && ` → ${outcome}`}`);
  }
}
