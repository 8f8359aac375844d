/*
 * Draws small line signs as inline SVG. The name picks one path out of a table, and the component
 * puts it into a 24 by 24 view box, so the coordinates of a sign are written for that grid. The
 * sign is hidden from screen readers, which leaves it to the control around it to say what it
 * does.
 */
import { classes } from '../classes.ts';
import css from './Glyph.module.css';

/**
 * Each value is the whole `d` of a single path, so separate strokes begin with their own M:
 * `close` runs from 6,6 to 18,18, then moves to 18,6 and runs to 6,18. A circle needs two half
 * arcs, since an arc that ends where it starts draws nothing: `search` goes 13 right and 13 back,
 * with radius 6.5.
 */
const LINES = {
  back: 'M14.5 5L7.5 12L14.5 19',
  forward: 'M9.5 5L16.5 12L9.5 19',
  arrow: 'M3 12H20M13 5L20 12L13 19',
  down: 'M5 9.5L12 16.5L19 9.5',
  close: 'M6 6L18 18M18 6L6 18',
  trash: 'M4 6.500H20M9 6V3H15V6M6 6.500L7 21H17L18 6.500M10 11V16.500M14 11V16.5',
  check: 'M4.5 12.5L10 18L19.5 7',
  plus: 'M12 5V19M5 12H19',
  menu: 'M4 6H20M4 12H15M4 18H20',
  play: 'M7 4.5L19 12L7 19.5Z',
  more: 'M4.2 12a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0M11.2 12a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0M18.2 12a0.8 0.8 0 1 0 1.6 0a0.8 0.8 0 1 0 -1.6 0',
  info: 'M2.5 12a9.5 9.5 0 1 0 19 0a9.5 9.5 0 1 0 -19 0M12 11.5V16.5M12 7.5v.01',
  question: 'M8 8.5Q8 4.5 12 4.5T16 8.2Q16 10.8 12 12.5V14.5M12 19v.01',
  copy: 'M9 9H20V20H9ZM5 15H4V4H15V5',
  edit: 'M4 20L5 15.5L16 4.5L19.5 8L8.5 19ZM13.5 7L17 10.5',
  share:
    'M15.3 5.5a2.7 2.7 0 1 0 5.4 0a2.7 2.7 0 1 0 -5.4 0M3.3 12a2.7 2.7 0 1 0 5.4 0a2.7 2.7 0 1 0 -5.4 0M15.3 18.5a2.7 2.7 0 1 0 5.4 0a2.7 2.7 0 1 0 -5.4 0M8.5 10.7L15.5 6.8M8.5 13.3L15.5 17.2',
  settings:
    'M9.4 12a2.6 2.6 0 1 0 5.2 0a2.6 2.6 0 1 0 -5.2 0M9.5 2.5L14.5 2.5L14.5 5.5L16.4 6.6L18.9 5.1L21.5 9.5L18.9 10.9L18.9 13.1L21.5 14.5L18.9 18.9L16.4 17.4L14.5 18.5L14.5 21.5L9.5 21.5L9.5 18.5L7.6 17.4L5.1 18.9L2.5 14.5L5.1 13.1L5.1 10.9L2.5 9.5L5.1 5.1L7.6 6.6L9.5 5.5Z',
  filter: 'M3 5H21L14 13V20L10 18V13Z',
  search: 'M4 10.5a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0M15.5 15.5L21 21',
  phone: 'M7 3L10 8L7.8 10.2Q9.5 14 13.8 16.2L16 14L21 17Q20.5 21 17 21Q4.5 19.5 3 7Q3 3.5 7 3Z',
  mail: 'M3 5.5H21V18.5H3ZM3.5 6.5L12 13L20.5 6.5',
  bell: 'M5 17.5Q7 15.5 7 11Q7 4.5 12 4.5T17 11Q17 15.5 19 17.5ZM10.5 21H13.5',
  refresh: 'M19.5 9A8 8 0 1 0 20 13.5M20 4V9H15',
  speaker: 'M3.5 9.5H7.5L13 5V19L7.5 14.5H3.5ZM16.500 9Q18.5 12 16.5 15M19 6Q23 12 19 18',
  silence: 'M3.5 9.5H7.5L13 5V19L7.5 14.5H3.5ZM16.5 9.5L21.5 14.5M21.5 9.5L16.5 14.5',
  people:
    'M5.5 7.5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0M2.5 20Q2.5 14.5 9 14.5T15.5 20M16 4.5A3.5 3.5 0 0 1 16 10.8M18 14.8Q21.5 16 21.5 20',
  aim: 'M5.5 12a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0M12 2V7M12 17V22M2 12H7M17 12H22',
  first: 'M4 19H20M4 15L3 7L8 10.5L12 5L16 10.5L21 7L20 15Z',
  topTen: 'M6 6L12 2L18 6M4.5 13L7 11V21M15.5 11Q12 11 12 16T15.5 21T19 16T15.5 11',
};

/**
 * Taken from the table's keys, so a new entry is a valid name at once.
 */
export type GlyphName = keyof typeof LINES;

/** A line sign for controls and table heads, in the colour of the text beside it. */
export const Glyph = ({ name, className }: { name: GlyphName; className?: string }) => (
  <svg className={classes(css.glyph, className)} viewBox="0 0 24 24" aria-hidden="true">
    <path d={LINES[name]} />
  </svg>
);
