import type { Part } from '../part.ts';
import { boards } from './boards.ts';
import { statistics } from './statistics.ts';

/**
 * What does not live yet: the queries answer the same seeded data each time, the mutations say yes and change
 * nothing. The device panel shows these names. Whoever brings one to life strikes its line.
 */
export const plain: Readonly<Record<string, Part>> = {
  Statistics: statistics,
  Boards: boards,
};
