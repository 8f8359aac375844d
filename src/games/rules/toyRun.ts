import type { PhoneTurn } from '../../platform/gyroscope.ts';
import { createDice } from './dice.ts';
import type { GameRoundScope } from './roundScope.ts';
import { type FingerTouch, type Hand, STEP_MS, type Toy, type ToyVerdict } from './toy.ts';

/** After a longer gap the toy goes on where it stood. */
const CATCHES_UP_MS = 250;
const STILL = { right: 0, down: 0 };
const IDLE: Hand = { touches: [], turn: STILL };

/** All times are game time in milliseconds. */
export interface Felt {
  readonly atMs: number;
  readonly touch?: FingerTouch;
  readonly turn?: PhoneTurn;
}

export interface ToyAnswer {
  readonly verdict: ToyVerdict;
  readonly atMs: number;
}

interface Moment<State> {
  readonly state: State;
  readonly place: number;
  readonly felt: readonly Felt[];
}

/** A toy while it is played. It reads no clock. */
export class ToyRun<Dealt, State> {
  /** What is seen lies between these two. */
  former: State;
  latest: State;
  /** How much has been dealt in this round, also before the page was opened anew. */
  place: number;
  #steps = 0;
  #beganAtMs: number;
  #nowMs: number;
  readonly #toy: Toy<Dealt, State>;
  readonly #dealer: Iterator<Dealt, never>;
  readonly #dealt: Dealt[] = [];
  /** What no step has taken yet, in order of time. */
  #felt: Felt[] = [];
  /** The last steps, oldest first. None is older than the last answer: what was won is never taken back. */
  #past: Moment<State>[] = [];

  constructor(
    toy: Toy<Dealt, State>,
    { seed, difficulty }: Pick<GameRoundScope, 'seed' | 'difficulty'>,
    { place = 0, atMs = 0 }: { readonly place?: number; readonly atMs?: number } = {},
  ) {
    this.#toy = toy;
    this.#dealer = toy.deal(createDice(seed + difficulty), difficulty);
    this.place = place;
    this.#beganAtMs = atMs;
    this.#nowMs = atMs;
    this.latest = toy.start(this.#next, difficulty);
    this.former = this.latest;
  }

  /** How far the time has come from the former state to the latest, from 0 to 1. */
  get share(): number {
    return Math.min(1, Math.max(0, (this.#nowMs - this.#endOfSteps(0)) / STEP_MS));
  }

  /** It counts in the step in which it happened. If it is handed over late, the steps since are played anew. */
  feel(felt: Felt): void {
    while (this.#past.length > 0 && felt.atMs < this.#endOfSteps(0)) {
      const moment = this.#past.pop()!;
      this.#steps -= 1;
      this.#felt.unshift(...moment.felt);
      this.latest = moment.state;
      this.place = moment.place;
    }
    const later = this.#felt.findIndex(({ atMs }) => atMs > felt.atMs);
    this.#felt.splice(later < 0 ? this.#felt.length : later, 0, felt);
  }

  /** Gives what was right or wrong on the way. */
  playTo(nowMs: number): readonly ToyAnswer[] {
    const gapMs = nowMs - this.#nowMs;
    if (gapMs > CATCHES_UP_MS) {
      this.#beganAtMs += gapMs;
      this.#past = [];
    }
    this.#nowMs = Math.max(nowMs, this.#nowMs);
    const answers: ToyAnswer[] = [];
    while (this.#endOfSteps(1) <= this.#nowMs) {
      const verdicts = this.#step();
      for (const verdict of verdicts) answers.push({ verdict, atMs: this.#endOfSteps(0) });
    }
    return answers;
  }

  #endOfSteps(further: number): number {
    return this.#beganAtMs + (this.#steps + further) * STEP_MS;
  }

  #step(): readonly ToyVerdict[] {
    const endMs = this.#endOfSteps(1);
    const later = this.#felt.findIndex(({ atMs }) => atMs >= endMs);
    const felt = this.#felt.splice(0, later < 0 ? this.#felt.length : later);
    this.#past.push({ state: this.latest, place: this.place, felt });
    if (this.#past.length * STEP_MS > CATCHES_UP_MS) this.#past.shift();
    const { state, verdicts = [] } = this.#toy.step(this.latest, handOf(felt), this.#next);
    this.former = this.latest;
    this.latest = state;
    this.#steps += 1;
    if (verdicts.length > 0) this.#past = [];
    return verdicts;
  }

  #next = (): Dealt => {
    while (this.#dealt.length <= this.place) {
      const dealt = this.#dealer.next().value;
      // It comes from the server, and is not there yet.
      if (dealt === undefined) return dealt;
      this.#dealt.push(dealt);
    }
    this.place += 1;
    return this.#dealt[this.place - 1]!;
  };
}

function handOf(felt: readonly Felt[]): Hand {
  if (felt.length === 0) return IDLE;
  const turns = felt.flatMap(({ turn }) => turn ?? []);
  return {
    touches: felt.flatMap(({ touch }) => touch ?? []),
    turn: turns.reduce(
      (sum, { right, down }) => ({ right: sum.right + right, down: sum.down + down }),
      STILL,
    ),
  };
}
