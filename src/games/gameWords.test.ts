/*
 * Compares the answer names of three translations with each other and with the drawn colour words.
 */
import { expect, test } from 'vitest';
import english from '../../assets/translations/en-US.json';
import hindi from '../../assets/translations/hi-IN.json';
import hinglish from '../../assets/translations/hi-US.json';
import { words } from './colorClash/drawings.ts';

test.each(Object.entries({ english, hindi, hinglish }))(
  'in %s all answers of a game differ, and each colour can be painted as a word',
  (_, { games }) => {
    // Two answers with the same word could not be told apart; a `Set` drops duplicates, so its
    // size would fall short.
    for (const names of [games.colours, games.photos, games.swatches, games.pairs].map(Object.values))
      expect(new Set(names).size).toBe(names.length);
    expect(Object.keys(words)).toEqual(expect.arrayContaining(Object.values(games.colours)));
  },
);
