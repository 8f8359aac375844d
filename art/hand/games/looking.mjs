// Games for who looks closely.
import { at, C, cutPath, dot, fill, inked, inkedDot, line } from '../draw.mjs';

/**
 * Makes puzzles for the eye out of repeated figures that differ in one inserted piece of markup.
 * The owl takes its pupils and lids that way, the chick whatever lies over its face, and both
 * expect it in their own coordinates, before any moving, scaling or turning. The last scene stands
 * alone, with a single card.
 */
const owl = (eyes) =>
  inked('M-17 -16L-19 -27L-8 -22H8L19 -27L17 -16Q22 24 0 24T-17 -16Z', '#9A5B3A', 3.6) +
  fill('M-9 4Q0 -2 9 4Q10 20 0 20T-9 4Z', '#F0C48E') +
  line('M-4 9L0 12L4 9M-4 15L0 18L4 15', '#9A5B3A', 2.2) +
  inkedDot(-8, -9, 8, C.white, 3) +
  inkedDot(8, -9, 8, C.white, 3) +
  eyes +
  fill('M-4 -5H4L0 3Z', C.amber);

/**
 * The card turns around its own middle at `x`, 60, and the owl turns with it.
 */
const owlCard = (x, turn, eyes) =>
  at(
    x,
    60,
    inked(cutPath(48, 66, 8, -24, -33), C.paper, 4) +
      fill(cutPath(38, 56, 5, -19, -28), C.blue) +
      fill('M-19 14H19V28H-19Z', C.blueLo) +
      at(0, 3, owl(eyes), { size: 0.94 }),
    { turn },
  );

/**
 * `more` is painted last, so the disguise can cover the plain eyes with its white lenses.
 */
const chick = (x, y, more = '') =>
  at(
    x,
    y,
    line('M-6 18V24M6 18V24', C.amberLo, 4) +
      inked('M-3 -19Q-6 -25 0 -27Q0 -22 5 -23L3 -19Q20 -17 20 1T0 20T-20 1Q-20 -17 -3 -19Z', '#FFD13D', 3.8) +
      fill('M8 -14Q17 -10 17 1T4 17Q13 4 8 -14Z', '#F0A11E') +
      dot(-7, -4, 3, C.ink) +
      dot(7, -4, 3, C.ink) +
      inked('M-5 2H5L0 9Z', C.red, 2.4) +
      more,
  );

// He is not a chick. He has grown a moustache to prove it.
const disguise =
  line('M-13 -4H13', C.ink, 3) +
  inkedDot(-7, -4, 6.5, C.white, 3) +
  inkedDot(7, -4, 6.5, C.white, 3) +
  dot(-6, -4, 2.4, C.ink) +
  dot(8, -4, 2.4, C.ink) +
  fill(
    'M0 3C-4 0 -10 2 -13 7C-16 9 -18 6 -19 4C-19 13 -10 14 -5 12L0 9L5 12C10 14 19 13 19 4C18 6 16 9 13 7C10 2 4 0 0 3Z',
    '#2B2854',
  );

/**
 * The right owl's closed eye is a disc in the colour of its feathers, as large as the white
 * beneath, with a lid drawn across. That colour has to stay equal to the one in `owl`.
 */
export const sameOrNot = () =>
  owlCard(33, -5, dot(-7, -9, 3.6, C.ink) + dot(9, -9, 3.6, C.ink)) +
  owlCard(87, 5, dot(-7, -9, 3.6, C.ink) + dot(8, -9, 8, '#9A5B3A') + line('M2 -9Q8 -4 14 -9', C.ink, 3.4));

export const findTheFraud = () => chick(35, 33) + chick(85, 33) + chick(35, 88) + chick(85, 88, disguise);

/**
 * Wheels and body share one colour and melt into a single silhouette. The question mark's point is
 * a stroke only 0.2 long, which its round ends swell to a dot.
 */
export const pikPick = () =>
  at(
    60,
    58,
    inked(cutPath(78, 88, 8, -39, -44), C.paper, 4) +
      fill('M-32 -37H32V24H-32Z', C.blueHi) +
      fill('M-32 10H32V24H-32Z', '#4FA9E6') +
      fill('M-27 12V1Q-26 -4 -19 -5L-11 -18Q-9 -21 -4 -21H10Q14 -21 17 -17L22 -6Q28 -4 28 2V12Z', '#182A55') +
      dot(-14, 12, 7.5, '#182A55') +
      dot(15, 12, 7.5, '#182A55') +
      line('M-6 -10Q-6 -17 1 -17T8 -11Q8 -6 1 -3V2M1 9V9.2', C.white, 5),
    { turn: -6 },
  );
