import { expect, test } from 'vitest';
import { categoriesInPlay, defaultGameOrder, regularGames, twistGameByName } from './catalogue.ts';

test('a name that this version does not know is no game', () => {
  expect(['colorClash', 'ColorClash', 'toString', ''].map(twistGameByName)).toEqual([
    'colorClash',
    undefined,
    undefined,
    undefined,
  ]);
});

test('cricket comes first, then each other game that players meet', () => {
  expect(defaultGameOrder[0]).toBe('cricketShot');
  expect([...defaultGameOrder].sort()).toEqual([...regularGames].sort());
});

test('categories stand in their order', () => {
  expect(categoriesInPlay.join()).toBe('sports,cricket,colors,visual,memory,images,counting,math,numbers');
});
