/*
 * Plays toys without a screen and returns states, verdicts and score. `playToy` goes through
 * `ToyRun` frame by frame, with timed input and an optional hang, and so covers the timing of a
 * real frame. `playSteps` calls the toy's own `deal`, `start` and `step` and keeps every state,
 * which suits tests of the rules. `drag` makes timed input for the first of them.
 */
import { createDice } from '../games/rules/dice.ts';
import { answered, NO_SCORE } from '../games/rules/score.ts';
import { type FingerTouch, type Hand, STEP_MS, type Toy, type ToyVerdict } from '../games/rules/toy.ts';
import { type HandInput, ToyRun } from '../games/rules/toyRun.ts';

const ANSWER_TIME_MS = 2500;

interface Played<State> {
  readonly state: State;
  readonly verdicts: readonly ToyVerdict[];
  readonly score: number;
}

interface Play {
  readonly seed?: number;
  readonly difficulty?: number;
  /** What the hand does, in order. */
  readonly hand: readonly HandInput[];
  readonly lastsMs: number;
  readonly framesPerSecond?: number;
  /** The phone hangs for a fifth of a second from then on. */
  readonly hangsAtMs?: number;
  readonly answerTimeMs?: number;
}

/** Plays a whole toy as the frame does, from a list of what the hand does. */
export function playToy<State>(
  toy: Toy<unknown, State>,
  {
    seed = 1,
    difficulty = 1,
    hand,
    lastsMs,
    framesPerSecond = 60,
    hangsAtMs,
    answerTimeMs = ANSWER_TIME_MS,
  }: Play,
): Played<State> {
  const run = new ToyRun(toy, { seed, difficulty });
  const verdicts: ToyVerdict[] = [];
  let score = NO_SCORE;
  let added = 0;
  // Both bounds are exclusive. With a hang at 1000 ms and 60 frames a second, the frames from
  // 1016.7 to 1183.3 ms are skipped, and the one at 1200 ms has to catch up.
  const isHanging = (nowMs: number) =>
    hangsAtMs !== undefined && nowMs > hangsAtMs && nowMs < hangsAtMs + 200;
  // Rounded up so that the end is always played: 1010 ms at 60 frames a second give 61 frames, and
  // the last is cut from 1016.7 to 1010 ms.
  const frames = Math.ceil((lastsMs * framesPerSecond) / 1000);
  for (let frame = 1; frame <= frames; frame++) {
    const nowMs = Math.min(lastsMs, (frame * 1000) / framesPerSecond);
    if (isHanging(nowMs)) continue;
    // Input is handed over before the run plays up to this moment. `hand` must be sorted by time,
    // because a later entry in front holds back those behind it. After a hang, everything that
    // fell due is added at once.
    while (added < hand.length && hand[added]!.atMs <= nowMs) run.add(hand[added++]!);
    for (const { verdict, atMs } of run.playTo(nowMs)) {
      verdicts.push(verdict);
      if (verdict !== 'pardoned') score = answered(score, verdict === 'right', atMs, answerTimeMs);
    }
  }
  return { state: run.latest, verdicts, score: score.score };
}

/**
 * What `act` returns is laid over this, so it may name only `touches` or only `turn`, or return
 * nothing for a hand at rest.
 */
const IDLE: Hand = { touches: [], turn: { right: 0, down: 0 } };

/** Plays this many steps. `act` sees each state and returns what the hand does. */
export function playSteps<State>(
  toy: Toy<unknown, State>,
  { seed = 1, difficulty = 1, steps }: Pick<Play, 'seed' | 'difficulty'> & { readonly steps: number },
  act: (state: State, step: number) => Partial<Hand> | undefined,
): { readonly states: readonly State[]; readonly verdicts: readonly ToyVerdict[]; readonly score: number } {
  // The dice depend on the sum, so seed 1 with difficulty 2 starts them like seed 2 with
  // difficulty 1. The same arguments always begin with the same dice.
  const dealer = toy.deal(createDice(seed + difficulty), difficulty);
  const next = () => dealer.next().value;
  // The start comes first, so `states` ends up one longer than `steps`, and `states[n]` is the
  // state after n steps.
  const states = [toy.start(next, difficulty)];
  const verdicts: ToyVerdict[] = [];
  let score = NO_SCORE;
  for (let step = 0; step < steps; step++) {
    const state = states[step]!;
    const after = toy.step(state, { ...IDLE, ...act(state, step) }, next);
    states.push(after.state);
    for (const verdict of after.verdicts ?? []) {
      verdicts.push(verdict);
      // A pardoned verdict is listed but leaves the score alone. Others count at the time their
      // step began, so those of the first step are at 0 ms.
      if (verdict !== 'pardoned')
        score = answered(score, verdict === 'right', step * STEP_MS, ANSWER_TIME_MS);
    }
  }
  return { states, verdicts, score: score.score };
}

/** A finger that goes from one place to another, and what it does there. */
export const drag = (
  [fromX, fromY]: readonly [number, number],
  [toX, toY]: readonly [number, number],
  { atMs, lastsMs = 100 }: { readonly atMs: number; readonly lastsMs?: number },
): HandInput[] => {
  // `share` is the part of the duration that has passed. A drag at 1000 ms that lasts 100 ms
  // touches down at 1000, moves at 1050 and 1090 and lifts at 1100, so the finger rests at its
  // goal before it lifts.
  const touch = (kind: FingerTouch['kind'], x: number, y: number, share: number): HandInput => ({
    atMs: atMs + lastsMs * share,
    touch: { kind, x, y, finger: 1 },
  });
  return [
    touch('down', fromX, fromY, 0),
    touch('move', (fromX + toX) / 2, (fromY + toY) / 2, 0.5),
    touch('move', toX, toY, 0.9),
    touch('up', toX, toY, 1),
  ];
};
