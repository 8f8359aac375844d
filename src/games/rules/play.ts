import { createDice } from './dice.ts';
import type { Game, PuzzleTouch, Verdict } from './game.ts';
import type { GameRoundScope } from './roundScope.ts';

/** The puzzles of a round by their place in it. They are dealt when they are first asked for. */
export type Pile<Puzzle> = (place: number) => Puzzle;

export function dealPile<Puzzle>(
  { deal }: Pick<Game<Puzzle, never>, 'deal'>,
  { seed, difficulty }: Pick<GameRoundScope, 'seed' | 'difficulty'>,
): Pile<Puzzle> {
  const puzzles = deal(createDice(seed + difficulty), difficulty);
  const dealt: Puzzle[] = [];
  return (place) => {
    while (dealt.length <= place) dealt.push(puzzles.next().value);
    return dealt[place]!;
  };
}

/** A touch that comes sooner after a new puzzle is a guess. */
export const SHORTEST_LOOK_MS = 200;
/** Where every second guess is right, tapping blindly would otherwise bring more points than looking. */
const LOCKED_AFTER_MISTAKE_MS = 800;

/** Which puzzle is played, and the touches on it. All times are game time. */
export interface Play<Touch> {
  readonly place: number;
  /** Of the round, or after a reload of the page. */
  readonly isFirst?: boolean;
  /** When the puzzle was painted. Until then it takes no touches, and its time does not run. */
  readonly shownAtMs?: number | undefined;
  /** The last answer was wrong, so the keys take no touches for a moment. */
  readonly isLocked?: boolean | undefined;
  readonly touches: readonly PuzzleTouch<Touch>[];
  readonly answeredAtMs?: number | undefined;
  /** The puzzle before this one, if it was not answered: a touch on it may still arrive late. */
  readonly previous?: Play<Touch> | undefined;
}

export const beginPlay = (place = 0): Play<never> => ({
  place,
  isFirst: true,
  touches: [],
});

/** Notes when the puzzle was painted. */
export const shown = <Touch>(play: Play<Touch>, atMs: number): Play<Touch> =>
  play.shownAtMs === undefined ? { ...play, shownAtMs: atMs } : play;

/** When the next puzzle comes without a further touch, if it does. */
function endOf<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  { place, shownAtMs, touches, answeredAtMs }: Play<Touch>,
): number | undefined {
  if (shownAtMs === undefined) return undefined;
  if (answeredAtMs !== undefined) return answeredAtMs + (game.restsMs ?? 0);
  return game.lastsMs && shownAtMs + game.lastsMs(pile(place), touches);
}

/** When the play changes without a further touch, if it does. */
export function nextTurnOf<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  play: Play<Touch>,
): number | undefined {
  const { isLocked, shownAtMs } = play;
  return isLocked && shownAtMs !== undefined ? shownAtMs + LOCKED_AFTER_MISTAKE_MS : endOf(game, pile, play);
}

/** The play at a given time: the keys may be free or the next puzzle may have come by then. */
export function playAt<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  play: Play<Touch>,
  nowMs: number,
): Play<Touch> {
  const turn = nextTurnOf(game, pile, play);
  if (turn === undefined || nowMs < turn) return play;
  if (play.isLocked) return playAt(game, pile, { ...play, isLocked: false }, nowMs);
  const isAnswered = play.answeredAtMs !== undefined;
  return {
    place: play.place + 1,
    shownAtMs: game.isNextInSight ? turn : undefined,
    touches: [],
    previous: isAnswered ? undefined : { ...play, previous: undefined },
  };
}

function opensAfterMs<Puzzle, Touch>(game: Game<Puzzle, Touch>, { isFirst, isLocked }: Play<Touch>): number {
  if (isLocked) return LOCKED_AFTER_MISTAKE_MS;
  if (isFirst && game.firstShownAfterMs) return game.firstShownAfterMs;
  return game.isOneBoard ? 0 : SHORTEST_LOOK_MS;
}

/**
 * Adds a touch. What counts is when the finger came down: a touch that is older than the present puzzle is judged by
 * the previous one, or does nothing.
 */
export function touched<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  play: Play<Touch>,
  touch: Touch,
  atMs: number,
): { readonly play: Play<Touch>; readonly verdict?: Verdict | undefined } {
  const { previous, shownAtMs, answeredAtMs, touches } = play;
  if (previous && (shownAtMs === undefined || atMs < shownAtMs)) {
    const late = touched(game, pile, previous, touch, atMs);
    // A touch that has not prolonged or answered the previous puzzle leaves the present one alone.
    const isOver = endOf(game, pile, late.play) === endOf(game, pile, previous);
    return isOver ? { ...late, play: { ...play, previous: late.play } } : late;
  }
  if (shownAtMs === undefined || answeredAtMs !== undefined) return { play };
  const sinceMs = atMs - shownAtMs;
  const end = endOf(game, pile, play) ?? Number.POSITIVE_INFINITY;
  if (sinceMs < opensAfterMs(game, play) || atMs >= end) return { play };
  const puzzle = pile(play.place);
  const verdict = game.judge(puzzle, touch, sinceMs, touches);
  const isAnswer = verdict === 'right' || verdict === 'wrong';
  const after: Play<Touch> = {
    ...play,
    isLocked: false,
    touches: [...touches, { touch, atMs: sinceMs }],
    answeredAtMs: isAnswer ? atMs : undefined,
  };
  const next = playAt(game, pile, after, atMs);
  return {
    play: verdict === 'wrong' && game.keysOf?.(puzzle).length === 2 ? { ...next, isLocked: true } : next,
    verdict,
  };
}
