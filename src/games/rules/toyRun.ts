import type { PhoneTurn } from '../../platform/gyroscope.ts';
import { createDice } from './dice.ts';
import type { GameRoundScope } from './roundScope.ts';
import { type FingerTouch, type Hand, STEP_MS, type Toy, type ToyVerdict } from './toy.ts';

/** After a longer gap between two frames the toy goes on where it stood. */
const LONGEST_GAP_MS = 250;
const STILL = { right: 0, down: 0 };
const IDLE: Hand = { touches: [], turn: STILL };

/** A touch, or a turn of the phone, and when it happened. All times are game time in milliseconds. */
export interface HandInput {
  readonly atMs: number;
  readonly touch?: FingerTouch;
  readonly turn?: PhoneTurn;
}

export interface ToyAnswer {
  readonly verdict: ToyVerdict;
  readonly atMs: number;
}

/** What is needed to play a step again. */
interface PastStep<State> {
  readonly stateBefore: State;
  readonly dealtBefore: number;
  readonly inputs: readonly HandInput[];
}

/** A toy while it is played, step by step. It reads no clock: the caller says how late it is. */
export class ToyRun<Dealt, State> {
  /** The states after the last two steps. What is drawn lies between them. */
  previous: State;
  latest: State;
  /** How much has been dealt in this round, with what was dealt before a reload of the page. */
  dealtCount: number;
  #steps = 0;
  #beganAtMs: number;
  #nowMs: number;
  readonly #toy: Toy<Dealt, State>;
  readonly #dealer: Iterator<Dealt, never>;
  readonly #dealt: Dealt[] = [];
  /** Inputs that belong to steps still to come, in order of time. */
  #inputs: HandInput[] = [];
  /** The last steps, oldest first. It begins anew with each answer: a point is never taken back. */
  #past: PastStep<State>[] = [];

  constructor(
    toy: Toy<Dealt, State>,
    { seed, difficulty }: Pick<GameRoundScope, 'seed' | 'difficulty'>,
    { dealtCount = 0, atMs = 0 }: { readonly dealtCount?: number; readonly atMs?: number } = {},
  ) {
    this.#toy = toy;
    this.#dealer = toy.deal(createDice(seed + difficulty), difficulty);
    this.dealtCount = dealtCount;
    this.#beganAtMs = atMs;
    this.#nowMs = atMs;
    this.latest = toy.start(this.#next, difficulty);
    this.previous = this.latest;
  }

  /** How far the time has come from the previous state to the latest, from 0 to 1. */
  get progress(): number {
    return Math.min(1, Math.max(0, (this.#nowMs - this.#endOfStep(this.#steps)) / STEP_MS));
  }

  /** An input counts in the step in which it happened. If it comes late, the steps since then are played again. */
  add(input: HandInput): void {
    while (this.#past.length > 0 && input.atMs < this.#endOfStep(this.#steps)) {
      const step = this.#past.pop()!;
      this.#steps -= 1;
      this.#inputs.unshift(...step.inputs);
      this.latest = step.stateBefore;
      this.dealtCount = step.dealtBefore;
    }
    const later = this.#inputs.findIndex(({ atMs }) => atMs > input.atMs);
    this.#inputs.splice(later < 0 ? this.#inputs.length : later, 0, input);
  }

  /** Plays all steps up to this time, and returns the answers given in them. */
  playTo(nowMs: number): readonly ToyAnswer[] {
    const gapMs = nowMs - this.#nowMs;
    if (gapMs > LONGEST_GAP_MS) {
      this.#beganAtMs += gapMs;
      this.#past = [];
    }
    this.#nowMs = Math.max(nowMs, this.#nowMs);
    const answers: ToyAnswer[] = [];
    while (this.#endOfStep(this.#steps + 1) <= this.#nowMs) {
      const verdicts = this.#step();
      for (const verdict of verdicts) answers.push({ verdict, atMs: this.#endOfStep(this.#steps) });
    }
    return answers;
  }

  #endOfStep(number: number): number {
    return this.#beganAtMs + number * STEP_MS;
  }

  #step(): readonly ToyVerdict[] {
    const endMs = this.#endOfStep(this.#steps + 1);
    const later = this.#inputs.findIndex(({ atMs }) => atMs >= endMs);
    const inputs = this.#inputs.splice(0, later < 0 ? this.#inputs.length : later);
    this.#past.push({ stateBefore: this.latest, dealtBefore: this.dealtCount, inputs });
    if (this.#past.length * STEP_MS > LONGEST_GAP_MS) this.#past.shift();
    const { state, verdicts = [] } = this.#toy.step(this.latest, handOf(inputs), this.#next);
    this.previous = this.latest;
    this.latest = state;
    this.#steps += 1;
    if (verdicts.length > 0) this.#past = [];
    return verdicts;
  }

  #next = (): Dealt => {
    while (this.#dealt.length <= this.dealtCount) {
      const dealt = this.#dealer.next().value;
      // It comes from the server, and is not there yet.
      if (dealt === undefined) return dealt;
      this.#dealt.push(dealt);
    }
    this.dealtCount += 1;
    return this.#dealt[this.dealtCount - 1]!;
  };
}

/** All inputs of one step together. */
function handOf(inputs: readonly HandInput[]): Hand {
  if (inputs.length === 0) return IDLE;
  const turns = inputs.flatMap(({ turn }) => turn ?? []);
  return {
    touches: inputs.flatMap(({ touch }) => touch ?? []),
    turn: turns.reduce(
      (sum, { right, down }) => ({ right: sum.right + right, down: sum.down + down }),
      STILL,
    ),
  };
}
