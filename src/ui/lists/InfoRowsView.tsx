import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import text from '../text/text.module.css';
import { Carousel } from './Carousel.tsx';
import css from './InfoRowsView.module.css';

interface InfoRowsProps {
  readonly rows: readonly ReactNode[];
  /** For a screen reader: what the rows are about. */
  readonly label: string;
  readonly className?: string | undefined;
}

const ADVANCE_EVERY_MS = 4000;

/** Short facts, shown one at a time. */
export function InfoRowsView({ rows, label, className }: InfoRowsProps) {
  if (rows.length === 0) return null;
  const framed = rows.map((row, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place.
    <p key={place} className={classes(text.small, css.row)}>
      {row}
    </p>
  ));
  return rows.length === 1 ? (
    <div className={className}>{framed}</div>
  ) : (
    <Carousel
      items={framed}
      label={label}
      ratio={384 / 40}
      advanceEveryMs={ADVANCE_EVERY_MS}
      className={className ?? ''}
    />
  );
}
