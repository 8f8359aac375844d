import { type ResultPart, resultTracks, stillAt } from './resultTracks.ts';
import { fadeIn, type Scene, softly } from './scene.ts';

const LASTS_MS = 5000;

/** For a round without a prize: what the player has won before, and what is still to come. */
export const consolationScene: Scene<ResultPart | 'total' | 'hope'> = {
  lasts: LASTS_MS,
  stillAt: stillAt(LASTS_MS),
  sounds: [],
  tracks: {
    ...resultTracks(LASTS_MS),
    total: {
      opacity: fadeIn(1400, 1700),
      translate: { from: [0, 160], to: [0, 0], start: 1400, end: 1700, curve: softly },
    },
    hope: {
      opacity: fadeIn(1400, 1700),
      translate: { from: [0, 80], to: [0, 0], start: 1400, end: 1700, curve: softly },
    },
  },
};
