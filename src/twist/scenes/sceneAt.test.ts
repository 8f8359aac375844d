import { expect, test } from 'vitest';
import { type Track, valueAt } from '../../ui/motion/timeline.ts';
import { fromRupees } from '../../value/paise.ts';
import { revealScene } from './revealScene.ts';
import { type OwnResult, sceneAt } from './sceneAt.ts';
import { puffs } from './smoke.ts';

/** "₹10 of ₹40": the prize and all so far. A "?" after it is still to come. */
function result(text: string): OwnResult {
  const [, prize, waits, total] = /₹(\d+)(\??) of ₹(\d+)/.exec(text)!;
  const isLast = text.startsWith('last');
  return { isLast, prize: fromRupees(+prize!), isPaid: !waits, total: fromRupees(+total!) };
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
  // Its entry does not say yet that it is given.
  [30, 9, '₹10? of ₹30', 'table 0-5'],
  [30, 9, 'last ₹0 of ₹30', 'total 5-10'],
  [30, 11, 'last ₹0 of ₹30', 'winnersTable 10-30'],
  [30, 9, 'last ₹0 of ₹0', 'consolation 5-10'],
  [30, 11, 'last ₹0 of ₹0', 'losersTable 10-30'],
  // A second and a half is too short for a film.
  [8, 5, '₹10 of ₹40', 'winnersTable 5-8'],
])('scores of %d s, after %d s, with %s: %s', (phaseS, atS, own, shown) => {
  const { scene, startsAt, lasts } = sceneAt(scores(phaseS), atS * 1000, result(own))!;
  expect(`${scene} ${startsAt / 1000}-${(startsAt + lasts) / 1000}`).toBe(shown);
});

test('who was not in the round sees its table alone', () =>
  expect(sceneAt(scores(30), 9000)).toMatchObject({ scene: 'table' }));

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
