import { fadeIn, fadeOut, type Motion, softly, spring } from './scene.ts';

/** What stands on the stage goes first, and then the stage, so that nothing shines through. */
const LEAVES_MS = 400;

export type ResultPart = 'all' | 'place' | 'player' | 'round' | 'words';

/** What the player's own result has in each of its forms. */
export const resultTracks = (lasts: number): Readonly<Record<ResultPart, Motion>> => ({
  all: { opacity: fadeOut(lasts - LEAVES_MS, lasts - LEAVES_MS / 2) },
  place: { opacity: fadeOut(lasts - LEAVES_MS / 2, lasts) },
  player: { translate: { from: [0, 340], to: [0, 0], start: 100, end: 520, curve: spring } },
  round: { opacity: fadeIn(600, 900), translate: { from: [0, -30], to: [0, 0], start: 600, end: 900 } },
  words: { opacity: fadeIn(600, 800), scale: { from: 0.5, to: 1, start: 600, end: 900, curve: softly } },
});

/** Before it goes. */
export const stillAt = (lasts: number) => lasts - LEAVES_MS;
