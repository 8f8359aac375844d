/*
 * Checks the lists that the catalogue derives from its rows: lookup by name, the default order,
 * covers and categories.
 */
import { expect, test } from 'vitest';
import { pictures } from '../ui/pictures/pictures.ts';
import {
  categoriesInPlay,
  defaultGameOrder,
  regularGames,
  twistGameByName,
  twistGames,
} from './catalogue.ts';
import { pictureOf } from './GameCoverCard.tsx';

// "toString" is inherited by every plain object, so a bare property lookup would find it.
test('a name that this version does not know is no game', () => {
  expect(['colorClash', 'ColorClash', 'toString', ''].map(twistGameByName)).toEqual([
    'colorClash',
    undefined,
    undefined,
    undefined,
  ]);
});

// The rest is shuffled at each start, so both lists are sorted before they are compared.
test('cricket comes first, then each other game that players meet', () => {
  expect(defaultGameOrder[0]).toBe('cricketShot');
  expect([...defaultGameOrder].sort()).toEqual([...regularGames].sort());
});

test('each game has its cover: tall, wide and without colour', () => {
  const covers = twistGames.flatMap((game) =>
    (['side', 'wide', 'grey'] as const).map((cut) => pictureOf(game, cut)),
  );
  expect(covers.filter((cover) => !(cover in pictures))).toEqual([]);
});

// Balance, gyro and reaction are absent because only staff games have them.
test('categories stand in their order', () => {
  expect(categoriesInPlay.join()).toBe('sports,cricket,colors,visual,memory,images,counting,math,numbers');
});
