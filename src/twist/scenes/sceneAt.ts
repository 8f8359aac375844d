import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { rowOf } from '../rules/board.ts';
import { type Results, totalOf } from '../rules/results.ts';
import type { Place } from '../rules/whereIs.ts';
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
  readonly isLast: boolean;
  readonly prize: Paise;
  /** The prize is in the wallet. */
  readonly isPaid: boolean;
  readonly total: Paise;
}

/** Undefined for somebody who was not in the round. */
export function ownResultOf(results: Results, round: number, userId: string): OwnResult | undefined {
  const row = rowOf(results.rounds[round - 1]?.rows, userId);
  if (!row) return undefined;
  const { prize, isPaid } = row;
  return { isLast: round === results.rounds.length, prize, isPaid, total: totalOf(results, userId) };
}

/** A film, or the table between films, with or without a tune. */
export interface CurrentScene {
  readonly scene: keyof typeof films | 'table' | 'winnersTable' | 'losersTable';
  /** Tournament time in milliseconds. */
  readonly startsAt: number;
  /** How long it is shown. A longer film is played faster. */
  readonly lasts: number;
}

/** What is shown at a moment of tournament time. Follows from the time and the results alone. */
export function sceneAt(place: Place, time: number, own?: OwnResult): CurrentScene | undefined {
  switch (place.phase) {
    case 'reveal':
      return film('reveal', place.startsAt, place.endsAt);
    case 'scores':
      return scoresAt(place, time, own);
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

function scoresAt(
  { startsAt, endsAt }: { readonly startsAt: number; readonly endsAt: number },
  time: number,
  own: OwnResult | undefined,
): CurrentScene {
  const tableEndsAt = startsAt + TABLE_MS;
  const scene = own && filmOf(own);
  if (!scene || time < tableEndsAt) return { scene: 'table', startsAt, lasts: TABLE_MS };
  const result = film(scene, tableEndsAt, endsAt);
  const resultEndsAt = tableEndsAt + (result.lasts < SHORTEST_MS ? 0 : result.lasts);
  if (time < resultEndsAt) return result;
  return {
    scene: scene === 'consolation' ? 'losersTable' : 'winnersTable',
    startsAt: resultEndsAt,
    lasts: endsAt - resultEndsAt,
  };
}

/** The film of a result. Undefined while the prize has not arrived. */
function filmOf({ isLast, prize, isPaid, total }: OwnResult): keyof typeof films | undefined {
  if (prize > NO_MONEY && !isPaid) return undefined;
  if (isLast) return total > NO_MONEY ? 'total' : 'consolation';
  return prize > NO_MONEY ? 'prize' : 'consolation';
}
