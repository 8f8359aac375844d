import { fallingPaper, type PaperPart } from './fallingPaper.ts';
import { type LightPart, lightUp } from './lightUp.ts';
import { type Motion, type Scene, spring } from './scene.ts';

const rise = (start: number): Motion => ({
  translate: { from: [0, 330], to: [0, 0], start, end: start + 420, curve: spring },
});

/** The third comes first and the first last; then the light goes on. */
export const podiumScene: Scene<PaperPart | `winner${number}` | LightPart> = {
  lasts: 4000,
  sounds: [],
  tracks: {
    winner3: rise(100),
    winner2: rise(400),
    winner1: rise(800),
    ...lightUp(1200),
    ...fallingPaper(1200),
  },
};
