import type { Motion } from './scene.ts';

/** How high a sheet of paper scraps is. Each has another one above it. */
const SHEET_HEIGHT = 520;

const fall = (seconds: number): Motion => ({
  translate: { from: [0, -SHEET_HEIGHT], to: [0, 0], start: 0, end: seconds * 1000 },
  repeats: true,
});

export type PaperPart = 'paper' | 'paper1' | 'paper2';

/** The first scraps come from above at the given time, and then they go on falling. */
export const fallingPaper = (start: number): Readonly<Record<PaperPart, Motion>> => ({
  paper: { translate: { from: [0, -SHEET_HEIGHT], to: [0, 0], start, end: start + 2600 } },
  paper1: fall(9),
  paper2: fall(13),
});
