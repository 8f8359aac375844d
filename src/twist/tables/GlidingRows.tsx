import { type CSSProperties, type ReactNode, useId, useRef } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import css from './GlidingRows.module.css';
import { useOwnGlide } from './useOwnGlide.ts';
import { useTableView } from './useTableView.ts';

interface PlayerRow {
  readonly userId: string;
  /** From 1. */
  readonly place: number;
}

interface GlidingRowsProps<Row extends PlayerRow> {
  /** In the order of their places. */
  readonly rows: readonly Row[];
  readonly ownId: string;
  /** The cells of a row. */
  readonly children: (row: Row) => ReactNode;
  readonly classOf: (row: Row) => string;
  readonly strip?: { readonly under: number; readonly view: ReactNode } | null;
  /** What is said under the own row. */
  readonly ownNote?: ReactNode;
}

/** In `--px`, as in the styles. */
const ROW_HEIGHT = 27;
const STRIP_HEIGHT = 23;
/** The lower side of the own row, which lies over what comes next. */
const OWN_SIDE_HEIGHT = 4;
const NOTE_HEIGHT = 20;
/** Drawn on both sides of what is in sight, for rows that come in and go out. */
const SPARE_ROWS = 2;

type Style = CSSProperties & Record<`--${string}`, number>;

/**
 * The players of a table, of whom only those in sight are drawn. When their places change they glide there. The player's
 * own row stays at the edge behind which its place is.
 */
export function GlidingRows<Row extends PlayerRow>(props: GlidingRowsProps<Row>) {
  const { rows, ownId, children, classOf, strip, ownNote } = props;
  const view = useRef<HTMLDivElement>(null);
  const own = rows.find(({ userId }) => userId === ownId);
  const stripRoom = STRIP_HEIGHT + (strip && own?.place === strip.under ? OWN_SIDE_HEIGHT : 0);
  const offsetOf = (place: number) =>
    (place - 1) * ROW_HEIGHT +
    (strip && place > strip.under ? stripRoom : 0) +
    (ownNote && own && place > own.place ? NOTE_HEIGHT : 0);
  const height = offsetOf(rows.length + 1);
  const { inSight, measured } = useTableView(view, ROW_HEIGHT, height);
  const [first, last] = inSight;
  const former = useFormer(rows);
  const ownRow = useOwnGlide(measured, {
    offset: own ? offsetOf(own.place) : 0,
    height: ROW_HEIGHT + (ownNote ? NOTE_HEIGHT : 0),
  });

  // Their order stays as it is: a row that is put elsewhere among the others would jump.
  const drawn = rows
    .slice(Math.max(0, first - 1 - SPARE_ROWS), last + SPARE_ROWS)
    .filter((row) => row !== own)
    .sort((a, b) => (a.userId < b.userId ? -1 : 1));
  const id = useId();
  const idOf = ({ userId }: Row) => `${id}-${userId}`;
  const byPlace = [...drawn, ...(own ? [own] : [])].sort((a, b) => a.place - b.place);
  const ids = byPlace.map(idOf);
  if (strip) ids.splice(byPlace.filter(({ place }) => place <= strip.under).length, 0, id);
  const startOf = ({ userId, place }: Row) => {
    const before = former.find((row) => row.userId === userId)?.place ?? place;
    return offsetOf(Math.min(Math.max(before, first - 1), last + 1));
  };
  return (
    <div ref={view} className={css.view}>
      {/* A screen reader reads them by place. */}
      <ol aria-owns={ids.join(' ')} className={css.rows} style={{ '--height': height } as Style}>
        {drawn.map((row) => (
          <li
            key={row.userId}
            id={idOf(row)}
            aria-posinset={row.place}
            aria-setsize={rows.length}
            className={classes(css.row, classOf(row))}
            style={{ '--row-y': offsetOf(row.place), '--row-start': startOf(row) } as Style}
          >
            {children(row)}
          </li>
        ))}
        {strip && (
          <li
            id={id}
            className={css.strip}
            style={{ '--row-y': offsetOf(strip.under + 1) - STRIP_HEIGHT } as Style}
          >
            {strip.view}
          </li>
        )}
        {own && (
          <>
            <li aria-hidden="true" style={{ height: `calc(${offsetOf(own.place)} * var(--px))` }} />
            <li
              ref={ownRow}
              id={idOf(own)}
              aria-posinset={own.place}
              aria-setsize={rows.length}
              aria-current="true"
              className={classes(classOf(own), css.own)}
            >
              <i className={classes(surface.board, surface.yours, css.plate)} />
              {children(own)}
              {ownNote && <p className={css.note}>{ownNote}</p>}
            </li>
          </>
        )}
      </ol>
    </div>
  );
}

/** What it was before it last changed. */
function useFormer<T>(value: T): T {
  const known = useRef({ now: value, before: value });
  if (known.current.now !== value) known.current = { now: value, before: known.current.now };
  return known.current.before;
}
