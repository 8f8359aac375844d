// Cards, 168 x 252, drawn around their middle: the pack of the house.
import { at, C, cutPath, fill, inked, line, poly } from '../draw.mjs';
import { lettering } from '../lettering.mjs';
import { personArt } from '../people/crew.mjs';

/**
 * W and H are half the width and half the height, so the edges lie at -84 and 84, and at -126 and
 * 126. Positions written as 22 - W count from the left edge.
 */
const W = 84;
const H = 126;
const sheet = (colour, grow = 0, r = 16) =>
  inked(
    `M${-W - grow} ${-H - grow + r}Q${-W - grow} ${-H - grow} ${r - W - grow} ${-H - grow}H${W + grow - r}Q${W + grow} ${-H - grow} ${W + grow} ${-H - grow + r}V${H + grow - r}Q${W + grow} ${H + grow} ${W + grow - r} ${H + grow}H${r - W - grow}Q${-W - grow} ${H + grow} ${-W - grow} ${H + grow - r}Z`,
    colour,
    7,
  );

/**
 * Takes x, y and size in the same order as spade, because corners calls either of them as its pip.
 */
const diamond = (x, y, s, face = C.red, low = C.redLo, high = C.redHi) =>
  at(
    x,
    y,
    poly('0,-30 22,0 0,30 -22,0', face) +
      poly('0,-30 22,0 0,30', low) +
      poly('-22,0 0,-30 0,-18 -13,0', high),
    {
      size: s,
    },
  );

const SPADE =
  'M0 -30C6 -18 26 -8 26 8C26 22 10 24 4 14C4 22 8 27 12 30H-12C-8 27 -4 22 -4 14C-10 24 -26 22 -26 8C-26 -8 -6 -18 0 -30Z';
const spade = (x, y, s) =>
  at(
    x,
    y,
    fill(SPADE, '#2B2854') +
      fill('M-20 8C-20 -2 -8 -11 -2 -19C-6 -8 -14 -2 -14 8C-14 12 -20 13 -20 8Z', '#6260B0'),
    {
      size: s,
    },
  );

// The corner mark stands at the top left and, upside down, at the bottom right.
const corners = (rank, pip, colour) => {
  // The rank 10 has two characters and is set smaller, 28 instead of 34, to fit the same corner.
  const mark =
    lettering(rank, rank === '10' ? 28 : 34, {
      colour,
      x: 22 - W,
      y: 38 - H,
      anchor: 0.5,
      style: '900-normal',
      spacing: -0.04,
    }) + pip(22 - W, 56 - H, 0.36);
  // The half turn goes around 0, 0, the middle of the card, so the pip at -62, -70 comes out again
  // at 62, 70.
  return mark + at(0, 0, mark, { turn: 180 });
};

const shade = () =>
  fill(
    `M${W - 13} ${14 - H}Q${W - 13} ${H - 13} ${W - 24} ${H - 13}H${14 - W}Q${4 - W} ${H - 4} ${16 - W} ${H - 4}H${W - 15}Q${W - 4} ${H - 4} ${W - 4} ${H - 15}V${16 - H}Q${W - 4} ${4 - H} ${W - 13} ${14 - H}Z`,
    '#D5D6E2',
  );

export const ace = () => sheet(C.white) + shade() + diamond(0, 0, 2.3) + corners('A', diamond, C.red);

// The court is people we know, in a window of their own.
const CROWN = 'M-34 0L-40 -34L-20 -18L0 -44L20 -18L40 -34L34 0Z';
const crown = (x, y, size) =>
  at(
    x,
    y,
    inked(CROWN, C.amber, 7) +
      fill('M-30 -4L-34 -23L-19 -12L-8 -28L-12 -4Z', C.amberHi) +
      line('M-29 -6H29', C.amberDeep, 4),
    { size },
  );
const COURT = { J: ['kabir', ''], Q: ['isha', crown(0, -78, 0.9)], K: ['ravi', crown(2, -64, 1.15)] };
/**
 * Counts every court card drawn since the module was loaded. A clip path is found by its id across
 * the whole page, so two cards must not share one; the same rank drawn twice therefore gives
 * different markup.
 */
let windows = 0;
const court = (rank) => {
  const [who, wears] = COURT[rank];
  const id = `court${++windows}`;
  const pane = cutPath(100, 148, 26, -50, -74);
  const person = at(0, 8, personArt(who, { mood: 'proud' }) + wears, { size: 0.58 });
  // The outline comes last and outside the clipped group, so it keeps its full width and covers
  // the cut edge of the person.
  return (
    `<clipPath id="${id}"><path d="${pane}"/></clipPath>` +
    fill(pane, '#A9ACDF') +
    `<g clip-path="url(#${id})">${person}</g>` +
    line(pane, C.ink, 5)
  );
};

// Where the spades of each rank lie, in shares of the card: those that stand, then those that also stand on their heads.
const TOP = '.3,.2 .7,.2';
/**
 * The spots in the first string plus twice those in the second must equal the rank: for 8 that is
 * 2 + 2 × 3.
 */
const SPOTS = {
  2: ['', '.5,.25'],
  3: ['.5,.5', '.5,.2'],
  4: ['', '.3,.25 .7,.25'],
  5: ['.5,.5', '.3,.25 .7,.25'],
  6: ['.3,.5 .7,.5', '.3,.25 .7,.25'],
  7: ['.5,.35 .3,.5 .7,.5', TOP],
  8: ['.3,.5 .7,.5', `${TOP} .5,.35`],
  9: ['.5,.3', `${TOP} .3,.4 .7,.4`],
  10: ['', `${TOP} .3,.4 .7,.4 .5,.3`],
};
const pips = (rank) => {
  // Subtraction turns the matched text into numbers. The share .3,.2 becomes -28.56, -75.6; the
  // factor 1.7 instead of 2 draws the columns in from the sides.
  const draw = (spots) =>
    spots.replaceAll(/(\S+),(\S+) ?/g, (_, x, y) =>
      spade((x - 0.5) * 1.7 * W, (y - 0.5) * 2 * H, rank > 6 ? 0.58 : 0.7),
    );
  const [once, twice] = SPOTS[rank];
  return draw(once) + draw(twice) + at(0, 0, draw(twice), { turn: 180 });
};
// A card of spades: A, 2 to 10, J, Q or K.
export const other = (rank) =>
  sheet(C.white) +
  shade() +
  (rank === 'A' ? spade(0, 0, 2.2) : COURT[rank] ? court(rank) : pips(rank)) +
  corners(String(rank), spade, '#2B2854');

/**
 * Insets a panel by the first number and cuts only its top left and bottom right corners, so it
 * looks the same after a half turn.
 */
const frame = (by, cut) =>
  `M${by + cut - W} ${by - H}H${W - by}V${H - by - cut}L${W - by - cut} ${H - by}H${by - W}V${by + cut - H}Z`;
const small = (x, y) => diamond(x, y, 0.5, '#E8485A', '#A92340', '#FF8A88');
export const back = () =>
  sheet(C.red) +
  line(`M${9 - W} ${H - 24}V${20 - H}Q${9 - W} ${9 - H} ${20 - W} ${9 - H}H${W - 24}`, C.redHi, 4.5) +
  fill(frame(18, 14), C.redLo) +
  [-1, 1].map((a) => [-1, 1].map((b) => small(a * 42, b * 78)).join('')).join('') +
  at(
    0,
    0,
    inked('M0 -58L43 0L0 58L-43 0Z', C.amber, 7) +
      fill('M0 -52L-38 0H0Z', C.amberHi) +
      fill('M0 52L38 0H0Z', C.amberLo) +
      line('M-20 10Q0 -17 20 10M0 -3V30', C.white, 9),
  );
