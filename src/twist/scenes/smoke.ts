import { fadeIn, fadeOut, type Motion, softly } from './scene.ts';

/** Where each puff stands around the middle, how large it gets, and in which of its two drawings. In `--px`. */
export const puffs = [
  { x: 0, y: 6, size: 190, drawing: 1 },
  { x: -78, y: -34, size: 150, drawing: 2 },
  { x: 76, y: -38, size: 156, drawing: 1 },
  { x: -84, y: 46, size: 160, drawing: 1 },
  { x: 82, y: 44, size: 150, drawing: 2 },
  { x: 4, y: -66, size: 150, drawing: 2 },
  { x: -6, y: 66, size: 150, drawing: 2 },
  { x: -30, y: -8, size: 150, drawing: 1 },
  { x: 40, y: 12, size: 140, drawing: 2 },
] as const;

export type Puff = `puff${number}`;

/** The shares of its time in which it swells and covers what lies below. After that it drifts off and thins out. */
const SWOLLEN = 0.36;
const DRIFTS = 0.6;

/** One puff comes a little after the other; all are gone at the end. */
export function smoke(start: number, end: number): Readonly<Record<Puff, Motion>> {
  const at = (share: number) => start + (end - start) * share;
  return Object.fromEntries(
    puffs.map(({ x, y }, place): [Puff, Motion] => {
      const later = (place / puffs.length) * 0.14;
      const off = [x * 1.7, y * 1.3 - 46] as const;
      return [
        `puff${place}`,
        {
          opacity: [fadeIn(at(later), at(later + 0.04)), fadeOut(at(0.95), end)],
          scale: [
            { from: 0.1, to: 1, start: at(later), end: at(SWOLLEN + later), curve: softly },
            { from: 1, to: 1.12, start: at(SWOLLEN + later), end: at(DRIFTS + later) },
            { from: 1.12, to: 0.1, start: at(DRIFTS + later), end },
          ],
          translate: { from: [0, 0], to: off, start: at(DRIFTS), end, curve: softly },
          rotate: { from: 0, to: x < 0 ? -50 : 50, start: at(later), end },
        },
      ];
    }),
  );
}
