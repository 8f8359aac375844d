/*
 * Checks which films belong to a contest and how long they are, for a known game, for no game and
 * for a format with a film of its own.
 */
import { expect, test } from 'vitest';
import { GameTitle } from '../../models/contestConfig.ts';
import { sampleContest } from '../../testing/sampleContest.ts';
import { filmsOf } from './filmsOf.ts';

const game = (assetName: string) =>
  GameTitle({ id: '2', name: assetName, preference: 1, assetName, androidPkg: 'game' });

test.each([
  [{ game: game('bgmi') }, { bgmi: 17 }],
  [{ game: null }, { bgmi: 17 }],
  [
    { game: game('freefire_max'), format: 'boX' },
    { freefire: 17, box: 19 },
  ],
] as const)('%j', (changes, expected) => {
  // Each address is cut down to the word between play_ and .mp4, so the test does not depend on
  // where the files are hosted.
  const found = Object.entries(filmsOf(sampleContest(changes)));
  const names = found.map(([address, seconds]) => [/how_to\/play_(\w+)\.mp4$/.exec(address)?.[1], seconds]);
  expect(Object.fromEntries(names)).toEqual(expected);
});
