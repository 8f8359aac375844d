import { expect, test } from 'vitest';
import { type Track, valueAt } from '../../ui/motion/timeline.ts';
import { fromRupees } from '../../value/paise.ts';
import { revealScene } from './revealScene.ts';
import { type OwnResult, ownResultOf, sceneAt } from './sceneAt.ts';
import { puffs } from './smoke.ts';

/** "₹10 of ₹40": the prize and all so far. */
function result(text: string): OwnResult {
  const [, prize, total] = /₹(\d+) of ₹(\d+)/.exec(text)!;
  const isLast = text.startsWith('last');
  return { round: 1, isLast, prize: fromRupees(+prize!), total: fromRupees(+total!) };
}

const scores = (seconds: number) =>
  ({ phase: 'scores', round: 1, startsAt: 0, endsAt: seconds * 1000 }) as const;

test.each<[phaseS: number, atS: number, result: string, shown: string]>([
  [30, 4.9, '₹10 of ₹40', 'table 0-5'],
  [30, 5, '₹10 of ₹40', 'prize 5-13'],
  [30, 9, '₹10 of ₹40', 'prize 5-13'],
  [30, 13, '₹10 of ₹40', 'winnersTable 13-30'],
  [15, 5, '₹10 of ₹40', 'prize 5-10'],
  [30, 5, '₹0 of ₹30', 'consolation 5-10'],
  [30, 10, '₹0 of ₹30', 'losersTable 10-30'],
  [30, 9, 'last ₹0 of ₹30', 'total 5-10'],
  [30, 11, 'last ₹0 of ₹30', 'winnersTable 10-30'],
  [30, 9, 'last ₹0 of ₹0', 'consolation 5-10'],
  [30, 11, 'last ₹0 of ₹0', 'losersTable 10-30'],
  // A second and a half is too short for a film.
  [8, 5, '₹10 of ₹40', 'winnersTable 5-8'],
  // Without a network until then.
  [30, 20, '₹10 of ₹40, known after 20 s', 'prize 20-25'],
  [30, 26, '₹10 of ₹40, known after 20 s', 'winnersTable 25-30'],
  [30, 28, '₹10 of ₹40, known after 28 s', 'winnersTable 28-30'],
])('scores of %d s, after %d s, with %s: %s', (phaseS, atS, own, shown) => {
  const knownAt = Number(/after (\d+)/.exec(own)?.[1] ?? 1) * 1000;
  const { scene, startsAt, lasts } = sceneAt(scores(phaseS), atS * 1000, result(own), knownAt)!;
  expect(`${scene} ${startsAt / 1000}-${(startsAt + lasts) / 1000}`).toBe(shown);
});

test('who was not in the round sees its table alone', () =>
  expect(sceneAt(scores(30), 9000)).toMatchObject({ scene: 'table' }));

/** "A40 B0": the board with its prizes. A "?" after one is still to come. */
const board = (text: string) => {
  const rows = text.split(' ').map((row, index) => ({
    userId: row[0]!,
    place: index + 1,
    points: 9 - index,
    updatedAt: 0,
    tiedAfterMs: null,
    prize: fromRupees(Number.parseInt(row.slice(1), 10)),
    isPaid: /[1-9]/.test(row) && !row.endsWith('?'),
  }));
  return { rows, lastPaid: null, isFinal: rows.some(({ isPaid }) => isPaid) };
};

test.each<[why: string, rounds: string[], wasMissed: boolean, own: object | undefined]>([
  ['who is second on a board that is still open is told nothing', ['B40? A0'], false, undefined],
  ['a prize is told once it is given', ['B40 A10?'], false, undefined],
  ['a prize is told with its round', ['A40 B0', 'A30 B0'], true, { round: 2, prize: fromRupees(30) }],
  ['a missed prize is told after a round without one', ['A40 B0', 'B30 A0'], true, { round: 1 }],
  ['a prize is told once', ['A40 B0', 'B30 A0'], false, { round: 2, prize: fromRupees(0) }],
])('%s', (_, rounds, wasMissed, own) => {
  const results = { rounds: rounds.map(board), totals: [], winners: [] };
  const found = ownResultOf(results, rounds.length, 'A', wasMissed);
  if (own) expect(found).toMatchObject(own);
  else expect(found).toBeUndefined();
});

test.each([
  [15, 6500],
  [6, 3000],
])('a reveal of %d s takes %d ms', (seconds, lasts) => {
  const place = { phase: 'reveal', round: 1, startsAt: 0, endsAt: seconds * 1000 } as const;
  expect(sceneAt(place, 0)).toEqual({ scene: 'reveal', startsAt: 0, lasts });
});

test('a show that is over stands at its podium, however late somebody comes', () => {
  const shown = sceneAt({ phase: 'over', startsAt: 1000 }, 9e9)!;
  expect(shown).toMatchObject({ scene: 'podium', startsAt: 1000 });
});

test('the game comes out of the smoke in the moment of its jingle, and then everything takes its place', () => {
  const { tracks, sounds } = revealScene(2, 4, 'pinchHitBig');
  const at = (time: number) => {
    const value = (track: Track | undefined) => valueAt(track!, time);
    const smoke = puffs.map((_, place) => value(tracks[`puff${place}`]?.opacity) as number);
    return {
      smoke: Math.max(...smoke),
      game: value(tracks.game.opacity),
      place: value(tracks.game.translate),
      prize: value(tracks.prize.opacity),
    };
  };
  expect(sounds).toEqual([[2400, 'pinchHitBig']]);
  expect(at(900)).toMatchObject({ smoke: 0, game: 0 });
  expect(at(1500).smoke).toBe(1);
  expect(at(2400)).toMatchObject({ smoke: 0, game: 1, prize: 0 });
  expect(at(6500)).toEqual({ smoke: 0, game: 1, place: [0, 0], prize: 1 });
});
