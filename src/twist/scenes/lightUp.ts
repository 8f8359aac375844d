import { type Motion, spring } from './scene.ts';

export type LightPart = 'light' | 'rays';

/** A light goes on behind something, and its rays turn. */
export const lightUp = (start: number): Readonly<Record<LightPart, Motion>> => ({
  light: { scale: { from: 0, to: 1, start, end: start + 300, curve: spring } },
  rays: { rotate: { from: 0, to: 360, start: 0, end: 60_000 }, repeats: true },
});
