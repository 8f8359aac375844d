/*
 * Draws its children on a plate whose colours come from a table; the kind "live" shares its plate
 * with "red" and adds a dot.
 */
import type { CSSProperties, ReactNode } from 'react';
import surface from './surfaces.module.css';
import css from './Tag.module.css';

const PLATES = {
  ink: ['var(--ink)'],
  live: ['var(--red-face)'],
  red: ['var(--red-face)'],
  green: ['var(--green-face)'],
  indigo: ['var(--indigo)'],
  grey: ['#46515e'],
  amber: ['var(--amber)', '#1d0f00'],
} as const;

/** A word or two on a small coloured plate. */
export function Tag({ kind = 'ink', children }: { kind?: keyof typeof PLATES; children: ReactNode }) {
  // Only amber names a text colour. For the others it is undefined, and React then sets none.
  const [plate, color] = PLATES[kind];
  return (
    <span className={surface.tag} style={{ '--plate': plate, color } as CSSProperties}>
      {kind === 'live' && <i className={css.dot} />}
      {children}
    </span>
  );
}
