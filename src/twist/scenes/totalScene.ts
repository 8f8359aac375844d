import { fallingPaper, type PaperPart } from './fallingPaper.ts';
import { type LightPart, lightUp } from './lightUp.ts';
import { type ResultPart, resultTracks, stillAt } from './resultTracks.ts';
import { fadeIn, fadeOut, falling, type Motion, type Scene } from './scene.ts';

const LASTS_MS = 5000;

/** It falls into the wallet below the money, and is gone. */
const note = (start: number, aside: number): Motion => ({
  opacity: fadeOut(start + 300, start + 600),
  translate: { from: [0, 0], to: [aside, 116], start, end: start + 300, curve: falling },
  scale: { from: 1, to: 0.5, start, end: start + 300, curve: falling },
});

/** All that the player has won, after the last round. */
export const totalScene: Scene<ResultPart | PaperPart | LightPart | 'wallet' | 'note1' | 'note2' | 'note3'> =
  {
    lasts: LASTS_MS,
    stillAt: stillAt(LASTS_MS),
    sounds: [[0, 'crowning']],
    tracks: {
      ...resultTracks(LASTS_MS),
      ...lightUp(1200),
      wallet: { opacity: fadeIn(1800, 2100) },
      note1: note(2700, 76),
      note2: note(2400, 0),
      note3: note(2100, -76),
      ...fallingPaper(800),
    },
  };
