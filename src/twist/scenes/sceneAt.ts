import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { rowOf } from '../rules/board.ts';
import { type Results, totalOf } from '../rules/results.ts';
import type { Phase, Place } from '../rules/whereIs.ts';
import { consolationScene } from './consolationScene.ts';
import { podiumScene } from './podiumScene.ts';
import { prizeScene } from './prizeScene.ts';
import { REVEAL_MS } from './revealScene.ts';
import { totalScene } from './totalScene.ts';

/** The table is shown for so long first: the last points arrive, and the server pays the prizes. */
const TABLE_MS = 5000;
/** A film that would be shorter is left out, since nobody could read it. */
const SHORTEST_MS = 2000;

const films = {
  reveal: REVEAL_MS,
  prize: prizeScene.lasts,
  total: totalScene.lasts,
  consolation: consolationScene.lasts,
  podium: podiumScene.lasts,
};

/** What the player has won in a round, and in all rounds up to it. */
export interface OwnResult {
  /** From 1. */
  readonly round: number;
  readonly isLast: boolean;
  readonly prize: Paise;
  readonly total: Paise;
}

/**
 * Undefined while it is not final, and for somebody who was not in the round. Where the round has brought nothing, a
 * prize of the one before takes its place if that `wasMissed`.
 */
export function ownResultOf(
  results: Results,
  round: number,
  userId: string,
  wasMissed: boolean,
): OwnResult | undefined {
  const resultIn = (number: number) => {
    const { rows, isFinal } = results.rounds[number - 1] ?? {};
    const row = isFinal && rowOf(rows, userId);
    return row && (row.isPaid || row.prize === NO_MONEY) ? { round: number, prize: row.prize } : undefined;
  };
  const own = resultIn(round);
  if (!own) return undefined;
  const missed = wasMissed && own.prize === NO_MONEY ? resultIn(round - 1) : undefined;
  return {
    ...(missed && missed.prize > NO_MONEY ? missed : own),
    isLast: round === results.rounds.length,
    total: totalOf(results, userId),
  };
}

/** A film, or the table between films, with or without a tune. */
export interface CurrentScene {
  readonly scene: keyof typeof films | 'table' | 'winnersTable' | 'losersTable';
  /** Tournament time in milliseconds. */
  readonly startsAt: number;
  /** How long it is shown. A longer film is played faster. */
  readonly lasts: number;
}

/**
 * What is shown at a moment of tournament time. `knownAt`: when the own result came to this phone, which may have been
 * without a network.
 */
export function sceneAt(
  place: Place,
  time: number,
  own?: OwnResult,
  knownAt?: number,
): CurrentScene | undefined {
  switch (place.phase) {
    case 'reveal':
      return film('reveal', place.startsAt, place.endsAt);
    case 'scores':
      return scoresAt(place, time, own, knownAt);
    case 'over':
      return film('podium', place.startsAt, Number.POSITIVE_INFINITY);
    default:
      return undefined;
  }
}

/** A film takes at most half of the time that its phase still has. */
const film = (scene: keyof typeof films, startsAt: number, endsAt: number): CurrentScene => ({
  scene,
  startsAt,
  lasts: Math.min(films[scene], (endsAt - startsAt) / 2),
});

type Scores = Pick<Extract<Place, { readonly phase: Phase }>, 'startsAt' | 'endsAt'>;

const filmStart = ({ startsAt }: Scores, knownAt: number) => Math.max(startsAt + TABLE_MS, knownAt);

/** Whether a result that came at that time was in time for its film. */
export const isInTime = (scores: Scores, knownAt: number): boolean =>
  scores.endsAt - filmStart(scores, knownAt) >= 2 * SHORTEST_MS;

function scoresAt(
  scores: Scores,
  time: number,
  own: OwnResult | undefined,
  knownAt = Number.POSITIVE_INFINITY,
): CurrentScene {
  const { startsAt, endsAt } = scores;
  const filmStartsAt = filmStart(scores, knownAt);
  if (!own || time < filmStartsAt) return { scene: 'table', startsAt, lasts: TABLE_MS };
  const scene = filmOf(own);
  const result = film(scene, filmStartsAt, endsAt);
  const resultEndsAt = filmStartsAt + (isInTime(scores, knownAt) ? result.lasts : 0);
  if (time < resultEndsAt) return result;
  return {
    scene: scene === 'consolation' ? 'losersTable' : 'winnersTable',
    startsAt: resultEndsAt,
    lasts: endsAt - resultEndsAt,
  };
}

function filmOf({ isLast, prize, total }: OwnResult): keyof typeof films {
  const won = isLast ? total : prize;
  if (won === NO_MONEY) return 'consolation';
  return isLast ? 'total' : 'prize';
}
