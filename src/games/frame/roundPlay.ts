import { Notifier } from '../../container/notifier.ts';
import { futureFamily, notifierFamily } from '../../container/providers.ts';
import { catalogue, type TwistGame } from '../catalogue.ts';
import { gameCode } from '../gameCode.ts';
import { isToy } from '../PlayableToy.ts';
import type { Game, Verdict } from '../rules/game.ts';
import { type GameClock, gameTime, isPausedAt, pause, resume } from '../rules/gameTime.ts';
import {
  beginPlay,
  dealPile,
  nextTurnOf,
  type Pile,
  type Play,
  playAt,
  SHORTEST_LOOK_MS,
  shown,
  touched,
} from '../rules/play.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { answered, idleSince, NO_SCORE, type ScoreManagerState } from '../rules/score.ts';

/** A game's code. Asked for during the reveal, so that it is there when the round begins. */
export const gameProvider = futureFamily(
  'gameProvider',
  (_, { game }: { readonly game: TwistGame }) => gameCode[game](),
  { keepAlive: true, belongsTo: 'phone' },
);

export type RoundKey = Pick<GameRoundScope, 'seed' | 'difficulty'> & { readonly game: TwistGame };

/** Stands for the puzzles of a toy, which has none and judges by itself. */
const NO_PUZZLES: Game<undefined, never> = {
  *deal() {
    for (;;) yield undefined;
  },
  judge: () => undefined,
};

export interface RoundPlay {
  readonly play: Play<unknown>;
  readonly score: ScoreManagerState;
  readonly clock: GameClock;
  /** How many answers were wrong. */
  readonly mistakes: number;
  /** The last answer, for its sounds and animations. */
  readonly answer?: { readonly verdict: Verdict; readonly points: number; readonly atMs: number };
}

/**
 * A player's round of any game, whose code must be loaded. Parameters named `steadyMs` are times of the steady clock,
 * such as the `timeStamp` of an event.
 */
class RoundPlayNotifier extends Notifier<RoundPlay, RoundKey> {
  #game!: Game<unknown, unknown>;
  #pile!: Pile<unknown>;
  #timer: ReturnType<typeof setTimeout> | undefined;

  build(): RoundPlay {
    const { data } = this.ref.read(gameProvider({ game: this.key.game }));
    if (!data) throw new Error(`The code of ${this.key.game} is not there yet`);
    this.#game = isToy(data) ? NO_PUZZLES : data.rules;
    this.#pile = dealPile(this.#game, this.key);
    this.ref.onDispose(() => clearTimeout(this.#timer));
    return { play: beginPlay(), score: NO_SCORE, clock: { pausedForMs: 0 }, mistakes: 0 };
  }

  /** The puzzle at a place of the round's pile. */
  puzzle(place: number): unknown {
    return this.#pile(place);
  }

  /** Leaves out the puzzles that were seen before a reload of the page. */
  skipTo(place: number): void {
    if (place > this.state.play.place) this.#update({ play: beginPlay(place) });
  }

  /** The puzzle in front has been painted. */
  show(steadyMs: number): void {
    this.#update({ play: shown(this.state.play, this.timeAt(steadyMs)) });
  }

  /** Returns the change of the score, or 0 if the touch was no answer. */
  touch(touch: unknown, steadyMs: number): number {
    if (isPausedAt(this.state.clock, steadyMs)) return 0;
    const atMs = this.timeAt(steadyMs);
    const { play, verdict } = touched(this.#game, this.#pile, this.state.play, touch, atMs);
    if (verdict) return this.answer(verdict, atMs, play);
    this.#update({ play });
    return 0;
  }

  /** Counts an answer, and returns the change of the score. `atMs` is game time. */
  answer(verdict: Verdict, atMs: number, play = this.state.play): number {
    const score = answered(this.state.score, verdict === 'right', atMs, this.#answerTimeMs);
    const points = score.score - this.state.score.score;
    const mistakes = this.state.mistakes + (verdict === 'right' ? 0 : 1);
    this.#update({ play, score, mistakes, answer: { verdict, points, atMs } });
    return points;
  }

  /** The game time at a time of the steady clock. */
  timeAt(steadyMs: number): number {
    return gameTime(this.state.clock, steadyMs);
  }

  pause(steadyMs = performance.now()): void {
    this.#update({ clock: pause(this.state.clock, steadyMs) });
  }

  resume(steadyMs = performance.now()): void {
    this.#update({ clock: resume(this.state.clock, steadyMs) });
  }

  /** Ends a pause in which the player has read the first puzzle. A touch at this moment is no guess, and counts. */
  resumeWithTouch(steadyMs: number): void {
    if (this.state.play.shownAtMs === undefined) this.resume(steadyMs);
    // The time of such a game begins after the touch, which is then too early.
    else if (this.#game.isSeenInMotion) this.resume(steadyMs + 1);
    // A millisecond more than needed: times are fractions, whose sums are rounded.
    else this.resume(steadyMs - SHORTEST_LOOK_MS - 1);
  }

  get #answerTimeMs(): number {
    return catalogue[this.key.game].answerTimeMs;
  }

  #update(changes: Partial<RoundPlay>): void {
    this.state = { ...this.state, ...changes };
    clearTimeout(this.#timer);
    const { play, score, clock } = this.state;
    if (clock.pausedAtMs !== undefined) return;
    const turns = [nextTurnOf(this.#game, this.#pile, play)];
    if (score.streak > 0) turns.push(score.answeredAtMs! + this.#answerTimeMs + 1);
    const next = Math.min(...turns.filter((turn) => turn !== undefined));
    if (next < Number.POSITIVE_INFINITY)
      this.#timer = setTimeout(() => this.#catchUp(), next - this.timeAt(performance.now()));
  }

  /** Applies what changes without a touch: a new puzzle, free keys, or the end of a run of right answers. */
  #catchUp(): void {
    const now = this.timeAt(performance.now());
    const { play, score } = this.state;
    this.#update({
      play: playAt(this.#game, this.#pile, play, now),
      score: idleSince(score, now, this.#answerTimeMs),
    });
  }
}

export const roundPlayNotifierProvider = notifierFamily('roundPlayNotifierProvider', RoundPlayNotifier);
