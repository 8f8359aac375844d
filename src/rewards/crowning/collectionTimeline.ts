import { EASE_IN_OUT, type Timeline } from '../../ui/motion/timeline.ts';

/** Collecting a reward: what it comes in grows, then comes the money, then the word that it is done. */
export const collectionTimeline = {
  scaleCoin: { from: 0.5, to: 1, start: 200, end: 700, curve: EASE_IN_OUT },
  opacityBonus: { from: 0, to: 1, start: 1000, end: 1500, curve: EASE_IN_OUT },
  moveCoin: { from: 0, to: 4.5, start: 1500, end: 2000, curve: EASE_IN_OUT },
  opacityCollect: { from: 0, to: 1, start: 2100, end: 2600, curve: EASE_IN_OUT },
  scaleCollect: { from: 1.9, to: 1, start: 2100, end: 2600, curve: EASE_IN_OUT },
} satisfies Timeline;
