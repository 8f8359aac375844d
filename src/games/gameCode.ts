import type { BuiltGame } from './catalogue.ts';
import type { Game } from './rules/game.ts';

/** Fetched when a round is about to play it. Apart from the catalogue, which the sandbox reads too. */
export const gameCode: Readonly<Record<BuiltGame, () => Promise<Game<unknown, unknown>>>> = {
  colorClash: async () => (await import('./colourClash/colourClash.ts')).colourClash,
  cricketShot: async () => (await import('./cricketShot/cricketShot.ts')).cricketShot,
};
