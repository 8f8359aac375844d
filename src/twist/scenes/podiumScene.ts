import { fallingPaper, type PaperPart } from './fallingPaper.ts';
import { type LightPart, lightUp } from './lightUp.ts';
import { type Motion, type Scene, softly } from './scene.ts';

const rise = (start: number): Motion => ({
  translate: { from: [0, 330], to: [0, 0], start, end: start + 420, curve: softly },
});

/** The third comes first and the first last. */
export const podiumScene: Scene<`winner${number}`> = {
  lasts: 4000,
  sounds: [],
  tracks: { winner3: rise(0), winner2: rise(400), winner1: rise(800) },
};

/** Light and paper scraps behind the winners, once they stand there. */
export const partyScene: Scene<PaperPart | LightPart> = {
  lasts: podiumScene.lasts,
  sounds: [],
  tracks: { ...lightUp(1200), ...fallingPaper(1200) },
};
