import { fallingPaper, type PaperPart } from './fallingPaper.ts';
import { type LightPart, lightUp } from './lightUp.ts';
import { type ResultPart, resultTracks, stillAt } from './resultTracks.ts';
import { fadeIn, type Scene, softly, spring } from './scene.ts';

const LASTS_MS = 8000;
const rock = (start: number, from: number, to: number) => ({ from, to, start, end: start + 150 });

/** A prize of this round. The money stands; all else moves around it. */
export const prizeScene: Scene<ResultPart | LightPart | 'shine' | 'star' | 'crown' | 'total' | PaperPart> = {
  lasts: LASTS_MS,
  stillAt: stillAt(LASTS_MS),
  sounds: [[0, 'crowning']],
  tracks: {
    ...resultTracks(LASTS_MS),
    ...lightUp(1200),
    shine: {
      translate: [
        { from: [-120, 0], to: [440, 0], start: 1700, end: 2000 },
        { from: [440, 0], to: [-120, 0], start: 3400, end: 3700 },
      ],
    },
    star: {
      scale: [
        { from: 0, to: 1, start: 2500, end: 2800, curve: spring },
        { from: 1, to: 0, start: 3400, end: 3700 },
      ],
      rotate: { from: 0, to: 90, start: 3000, end: 3300, curve: softly },
    },
    crown: {
      scale: [
        { from: 0, to: 2, start: 4200, end: 4500, curve: softly },
        { from: 2, to: 1, start: 4500, end: 4800, curve: spring },
      ],
      rotate: [rock(5300, 30, 0), rock(5450, 0, 30), rock(5600, 30, 0), rock(5750, 0, 30)],
    },
    total: { opacity: fadeIn(4500, 4800) },
    ...fallingPaper(800),
  },
};
