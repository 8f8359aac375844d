import { createDice } from './dice.ts';

/** What a game is told of its round. Players with the same seed and difficulty get the same puzzles. */
export interface GameRoundScope {
  readonly level: number;
  /** When the tournament or the practice was made, in whole milliseconds. */
  readonly seed: number;
  /** From 1 to 4. */
  readonly difficulty: number;
}

const DIFFICULTIES: Readonly<Record<number, readonly number[]>> = {
  1: [1, 2],
  2: [1, 2, 3],
  3: [1, 2, 3, 4],
};
const LATER_DIFFICULTIES = [2, 3, 4];

/** `forced`: the difficulty that a practice asks for. Its address may hold any number, which becomes the nearest. */
export function roundScope(seed: number, level: number, forced?: number): GameRoundScope {
  const [drawn] = createDice(seed + level).shuffled(DIFFICULTIES[level] ?? LATER_DIFFICULTIES);
  return { level, seed, difficulty: Math.min(4, Math.max(1, forced ?? drawn!)) };
}
