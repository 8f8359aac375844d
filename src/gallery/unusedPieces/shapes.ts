/** An area is the corners of a polygon, in CSS; it may mix the box's width and height. */
interface Area {
  readonly area: string;
  /** A colour, or a gradient over the whole box. */
  readonly fill: string;
  /** How far it stands out on all sides, in `--px`. */
  readonly grow?: number;
  /** Its corners lie outside of the box. */
  readonly spills?: true;
}

/** A path runs from 0 to 100 in both directions and is stretched with the box; its line keeps its width. */
interface Path {
  readonly path: string;
  readonly fill?: string;
  readonly line?: string;
  /** In `--px`. */
  readonly width?: number;
  readonly cap?: 'round' | 'square' | 'butt';
}

/** What `Shape` draws, from the lowest part to the highest. */
export type Outline = readonly (Area | Path)[];

const CIRCLE = 'M0 50A50 50 0 1 0 100 50A50 50 0 1 0 0 50Z';

/** The tag behind a label: a corner cut, a notch at the left, and green where the light catches it. */
export const labelTag: Outline = [
  {
    area: '10% 0, calc(100% - 30cqh) 0, 100% 30%, 100% 100%, 10% 100%, 10% 50%, 0 35%, 10% 20%',
    fill: 'var(--board)',
    grow: 1,
  },
  {
    path: 'M45 0H75M100 80V100H80M30 100H25M14 100H10V90',
    line: 'var(--green)',
    width: 2.5,
    cap: 'square',
  },
];

interface CutCornerCard {
  readonly line: string;
  /** A colour, a gradient, or "transparent". */
  readonly fill: string;
  /** How much of the width and of the height the lower right corner loses. */
  readonly cut: readonly [number, number];
}

export function cutCornerCard({ line, fill, cut: [x, y] }: CutCornerCard): Outline {
  const [right, low] = [100 * (1 - x), 100 * (1 - y)];
  return [
    { path: `M0 0V100H${right}L100 ${low}V0Z`, line, width: fill === 'transparent' ? 1 : 1.5, cap: 'round' },
    { area: `0 0, 0 100%, ${right}% 100%, 100% ${low}%, 100% 0`, fill },
  ];
}

export const triangle: Outline = [
  {
    path: 'M45 7C48 3 51 3 54 7.7L97 74C102 82 99 97 92 97H7C.67 97-2.7 82 2.3 74Z',
    fill: 'var(--green)',
  },
];

/** One of several segments that lean; the first and the last end straight at the outer side. */
export function skewedTab({ fill, index, count }: { fill: string; index: number; count: number }): Outline {
  const left = index === 0 ? 0 : 10;
  const right = index > 0 && index === count - 1 ? 100 : 90;
  return [{ area: `0 0, ${right}% 0, 100% 100%, ${left}% 100%`, fill }];
}

/** Heavy bands at the top and the bottom, and short marks at the sides. */
export const popupFrame = (line = 'var(--blue)'): Outline => [
  {
    path: 'M0 16V0H100V16ZM100 19V26M100 62V80M100 83V100H0V83ZM0 80V75',
    line,
    width: 6,
    cap: 'round',
  },
];

/** Joins what stands to the right of it; the ends say how much of the width the arms take. */
export const bracketConnector = ({ top, bottom }: { top: number; bottom: number }): Outline => [
  {
    path: `M${100 * top} 0H50Q0 0 0 8V92Q0 100 50 100H${100 * bottom}`,
    line: 'var(--green)',
    width: 1.5,
    cap: 'round',
  },
];

export const cutCornerPanel: Outline = [
  {
    path: 'M0 0V93L5 100H100V0Z',
    fill: 'var(--board)',
    line: 'var(--soft)',
    width: 1,
  },
  { path: 'M3 4V90L7 96H97V4Z', line: 'var(--blue)', width: 1 },
];

export const strikeThrough = (line = 'var(--red)'): Outline => [{ path: 'M100 50H0', line, width: 1 }];

/** Runs past its box on the right, where it is notched. */
export const ribbon = (fill: string): Outline => {
  const end = 'calc(100% + 5.5 * var(--px))';
  return [{ area: `0 0, ${end} 0, 100% 50%, ${end} 100%, 0 100%`, fill, spills: true }];
};

export const placementBadge = ({ fill, line }: { fill: string; line?: string }): Outline => [
  { path: 'M0 30V100H100V0H7Z', fill, ...(line && { line, width: 4.5 }) },
];

const aim = (width: number, tick: number): Outline => [
  { path: CIRCLE, fill: 'var(--board)', line: '#fff', width },
  {
    path: `M${-tick} 50H${tick}M${100 - tick} 50H${100 + tick}M50 ${-tick}V${tick}M50 ${100 - tick}V${100 + tick}`,
    line: '#fff',
    width,
  },
];
/** Its marks stand out on all sides by a fifth. */
export const reticle = (width = 1.5): Outline => aim(width, 20);
export const killsBadge: Outline = aim(1.5, 12.5);

export function answerMark(isRight: boolean): Outline {
  const path = isRight ? 'M20 60L40 80L80 20' : 'M20 20L80 80M20 80L80 20';
  const line = isRight ? 'var(--green)' : 'var(--red)';
  return [
    { path, line: 'var(--ink)', width: 9, cap: 'round' },
    { path, line, width: 6, cap: 'round' },
  ];
}

export const hallOfFameCard = (color?: string): Outline => [
  { path: 'M0 0V100H95L100 95V0Z', fill: 'var(--page)', line: color ?? '#707070', width: 2, cap: 'round' },
  { path: 'M100 100V96.5L96.5 100Z', fill: color ?? 'var(--indigo)' },
];

export const offerTag: Outline = [{ area: '0 0, 5% 100%, 100% 100%, 100% 0', fill: 'var(--green-face)' }];

/** A card with a tab let into its upper right corner. */
export function tabbedCard(tab: string): Outline {
  const at = (length: number) => `calc(${length} * var(--px))`;
  return [
    { area: `0 0, 0 100%, 100% 100%, 100% ${at(8)}, 65% ${at(8)}, 62% 0`, fill: 'var(--board)' },
    { area: `100% 0, 100% ${at(6)}, 66% ${at(6)}, 63% 0`, fill: tab },
  ];
}

/** A frame with a gap for the title in its upper line. */
export const titledFrame: Outline = [
  { path: 'M32 14H0V100H97L100 92V14H68', line: 'var(--lavender)', width: 1 },
];

interface Bevel {
  readonly top?: string;
  readonly left?: string;
  readonly bottom?: string;
  readonly right?: string;
}

/** The sides of something that stands out of the page; an edge without a colour is not drawn. */
export function bevel({ right, left, bottom, top }: Bevel): Outline {
  const d = 'calc(3.5 * var(--px))';
  const back = 'calc(-3.5 * var(--px))';
  const less = 'calc(100% - 3.5 * var(--px))';
  const more = 'calc(100% + 3.5 * var(--px))';
  const edges = [
    [right, `100% 0, ${more} ${d}, ${more} ${more}, 100% 100%`],
    [left, `0 0, ${back} ${back}, ${back} ${less}, 0 100%`],
    [bottom, `100% 100%, ${more} ${more}, ${d} ${more}, 0 100%`],
    [top, `0 0, ${back} ${back}, ${less} ${back}, 100% 0`],
  ] as const;
  return edges.flatMap(([fill, area]) => (fill ? [{ fill, area, spills: true }] : []));
}
