import { createDice } from './dice.ts';
import type { Game, PuzzleTouch, Verdict } from './game.ts';
import type { GameRoundScope } from './roundScope.ts';

/** The puzzles of a round, dealt as far as somebody has looked. */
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

/** Where a player stands in the pile. All times are game time. */
export interface Play<Touch> {
  readonly place: number;
  /** Undefined until the puzzle is painted; till then it takes no touch and its time does not run. */
  readonly shownAtMs?: number | undefined;
  readonly touches: readonly PuzzleTouch<Touch>[];
  readonly answeredAtMs?: number | undefined;
  /** The puzzle before this one, when nobody had answered it: a touch on it may be handed over late. */
  readonly previous?: Play<Touch> | undefined;
}

export const beginPlay = (place = 0): Play<never> => ({ place, touches: [] });

/** The puzzle was painted. */
export const shown = <Touch>(play: Play<Touch>, atMs: number): Play<Touch> =>
  play.shownAtMs === undefined ? { ...play, shownAtMs: atMs } : play;

/** When the puzzle gives way by itself, if it does. */
export function endOf<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  { place, shownAtMs, touches, answeredAtMs }: Play<Touch>,
): number | undefined {
  if (shownAtMs === undefined) return undefined;
  if (answeredAtMs !== undefined) return answeredAtMs + (game.restsMs ?? 0);
  return game.lastsMs && shownAtMs + game.lastsMs(pile(place), touches);
}

/** The play as it stands at a time. */
export function playAt<Puzzle, Touch>(
  game: Game<Puzzle, Touch>,
  pile: Pile<Puzzle>,
  play: Play<Touch>,
  nowMs: number,
): Play<Touch> {
  const end = endOf(game, pile, play);
  if (end === undefined || nowMs < end) return play;
  const isAnswered = play.answeredAtMs !== undefined;
  return {
    place: play.place + 1,
    shownAtMs: game.isNextInSight ? end : undefined,
    touches: [],
    previous: isAnswered ? undefined : { ...play, previous: undefined },
  };
}

/**
 * What a touch makes of the play. It counts from the moment when the finger came down, however late it is handed over:
 * one that is older than the puzzle in sight answers the puzzle that stood there then, or nothing.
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
  const end = endOf(game, pile, play) ?? Number.POSITIVE_INFINITY;
  if (shownAtMs === undefined || answeredAtMs !== undefined || atMs < shownAtMs || atMs >= end)
    return { play };
  const sinceMs = atMs - shownAtMs;
  const verdict = game.judge(pile(play.place), touch, sinceMs, touches);
  const isAnswer = verdict === 'right' || verdict === 'wrong';
  const after: Play<Touch> = {
    ...play,
    touches: [...touches, { touch, atMs: sinceMs }],
    answeredAtMs: isAnswer ? atMs : undefined,
  };
  return { play: playAt(game, pile, after, atMs), verdict };
}
