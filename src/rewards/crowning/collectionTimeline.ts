import type { Curve, Timeline } from '../../ui/motion/timeline.ts';

const curve: Curve = [0.42, 0, 0.58, 1];

/** Collecting a reward: what it comes in arrives, then the money, then the word that it is done. */
export const collectionTimeline = {
  opacityCoin: { from: 0, to: 1, start: 200, end: 700, curve },
  scaleCoin: { from: 0, to: 1, start: 200, end: 700, curve },
  opacityBonus: { from: 0, to: 1, start: 1000, end: 1500, curve },
  moveCoin: { from: 0, to: 4.5, start: 1500, end: 2000, curve },
  opacityCollect: { from: 0, to: 1, start: 2100, end: 2600, curve },
  scaleCollect: { from: 1.9, to: 1, start: 2100, end: 2600, curve },
} satisfies Timeline;
