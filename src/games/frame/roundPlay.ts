import { Notifier } from '../../container/notifier.ts';
import { futureFamily, notifierFamily } from '../../container/providers.ts';
import { type BuiltGame, catalogue } from '../catalogue.ts';
import { gameCode } from '../gameCode.ts';
import type { Game, Verdict } from '../rules/game.ts';
import { type GameClock, gameTime, goOn, pause } from '../rules/gameTime.ts';
import { beginPlay, dealPile, endOf, type Pile, type Play, playAt, shown, touched } from '../rules/play.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { answered, idleSince, NO_SCORE, type ScoreManagerState } from '../rules/score.ts';

/** A game's code. Asked for during the reveal, so that it is there when the round begins. */
export const gameProvider = futureFamily(
  'gameProvider',
  (_, { game }: { readonly game: BuiltGame }) => gameCode[game](),
  { keepAlive: true, belongsTo: 'phone' },
);

export type RoundKey = Pick<GameRoundScope, 'seed' | 'difficulty'> & { readonly game: BuiltGame };

export interface RoundPlay {
  readonly play: Play<unknown>;
  readonly score: ScoreManagerState;
  readonly clock: GameClock;
  /** How many answers were wrong. */
  readonly mistakes: number;
  /** The last answer, for what is seen and heard of it. */
  readonly answer?: { readonly verdict: Verdict; readonly points: number; readonly atMs: number };
}

/**
 * A player's round of any game. Its code has to be there. All times that are handed in are those of the steady clock,
 * such as the `timeStamp` of an event.
 */
class RoundPlayNotifier extends Notifier<RoundPlay, RoundKey> {
  #game!: Game<unknown, unknown>;
  #pile!: Pile<unknown>;
  #timer: ReturnType<typeof setTimeout> | undefined;

  build(): RoundPlay {
    const { data } = this.ref.read(gameProvider({ game: this.key.game }));
    if (!data) throw new Error(`The code of ${this.key.game} is not there yet`);
    this.#game = data.rules;
    this.#pile = dealPile(data.rules, this.key);
    this.ref.onDispose(() => clearTimeout(this.#timer));
    return { play: beginPlay(), score: NO_SCORE, clock: { pausedForMs: 0 }, mistakes: 0 };
  }

  /** The puzzle at a place of the round's pile. */
  puzzle(place: number): unknown {
    return this.#pile(place);
  }

  /** Leaves out the puzzles that were seen before the page was loaded anew. */
  skipTo(place: number): void {
    if (place > this.state.play.place) this.#become({ play: beginPlay(place) });
  }

  /** The puzzle in front has been painted. */
  show(steadyMs: number): void {
    this.#become({ play: shown(this.state.play, this.#time(steadyMs)) });
  }

  /** Gives what the touch did to the score: 0 when it answered nothing. */
  touch(touch: unknown, steadyMs: number): number {
    if (steadyMs >= (this.state.clock.pausedAtMs ?? Number.POSITIVE_INFINITY)) return 0;
    const atMs = this.#time(steadyMs);
    const { play, verdict } = touched(this.#game, this.#pile, this.state.play, touch, atMs);
    if (!verdict) {
      this.#become({ play });
      return 0;
    }
    const score = answered(this.state.score, verdict === 'right', atMs, this.#answerTimeMs);
    const points = score.score - this.state.score.score;
    const mistakes = this.state.mistakes + (verdict === 'right' ? 0 : 1);
    this.#become({ play, score, mistakes, answer: { verdict, points, atMs } });
    return points;
  }

  pause(steadyMs = performance.now()): void {
    this.#become({ clock: pause(this.state.clock, steadyMs) });
  }

  goOn(steadyMs = performance.now()): void {
    this.#become({ clock: goOn(this.state.clock, steadyMs) });
  }

  get #answerTimeMs(): number {
    return catalogue[this.key.game].answerTimeMs;
  }

  #time = (steadyMs: number) => gameTime(this.state.clock, steadyMs);

  #become(changes: Partial<RoundPlay>): void {
    this.state = { ...this.state, ...changes };
    clearTimeout(this.#timer);
    const { play, score, clock } = this.state;
    if (clock.pausedAtMs !== undefined) return;
    const turns = [endOf(this.#game, this.#pile, play)];
    if (score.streak > 0) turns.push(score.answeredAtMs! + this.#answerTimeMs + 1);
    const next = Math.min(...turns.filter((turn) => turn !== undefined));
    if (next < Number.POSITIVE_INFINITY)
      this.#timer = setTimeout(() => this.#look(), next - this.#time(performance.now()));
  }

  /** What time alone has changed: a puzzle gives way, a run of right answers is over. */
  #look(): void {
    const now = this.#time(performance.now());
    const { play, score } = this.state;
    this.#become({
      play: playAt(this.#game, this.#pile, play, now),
      score: idleSince(score, now, this.#answerTimeMs),
    });
  }
}

export const roundPlayNotifierProvider = notifierFamily('roundPlayNotifierProvider', RoundPlayNotifier);
