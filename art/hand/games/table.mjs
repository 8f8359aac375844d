// Games that are played on a table.
import { at, C, cutPath, dot, fill, inked, inkedDot, line, poly } from '../draw.mjs';

/**
 * Draws three table scenes as SVG markup, joined from the back to the front. The card is drawn
 * around its middle and shows its front or its back by a flag, while board and chess piece are
 * made directly in their scenes.
 */
const cardFace = (x, y, turn, face) =>
  at(
    x,
    y,
    inked(
      'M-17 -26Q-17 -30 -13 -30H13Q17 -30 17 -26V26Q17 30 13 30H-13Q-17 30 -17 26Z',
      face ? C.white : C.red,
      4,
    ) +
      (face
        ? poly('0,-15 11,0 0,15 -11,0', C.red) +
          poly('0,-15 11,0 0,15', C.redLo) +
          poly('-10,-25 -7,-21 -10,-17 -13,-21', C.red) +
          poly('10,25 13,21 10,17 7,21', C.red)
        : fill('M-11 -23H11V23H-11Z', C.redLo) +
          poly('0,-16 9,0 0,16 -9,0', C.amberHi) +
          line('M-13.5 20V-26H8', C.redHi, 2)),
    { turn },
  );

/**
 * Dashes of 0.1 with round ends become dots 9.1 apart. The line starts under the red disc and ends
 * under the dark one, both painted later, so just the dots between them show.
 */
export const quickCarrom = () =>
  at(
    60,
    60,
    inked(cutPath(96, 96, 10, -48, -48), '#7A2F1E', 4) +
      fill(cutPath(76, 76, 4, -38, -38), '#F2CE94') +
      line('M-26 30H30M30 -26V30', '#C2485A', 2.6) +
      inkedDot(-27, -27, 15, '#3A1710', 4) +
      dot(-25, -25, 11, C.ink) +
      line('M23 23L-4 -4', C.ink, 8, 'stroke-dasharray="0.1 9"') +
      inkedDot(-6, -6, 10, '#2A2F3A', 3.6) +
      `<circle cx="-6" cy="-6" r="5" fill="none" stroke="#8C97AB" stroke-width="2.4"/>` +
      inkedDot(23, 23, 13, C.red, 4) +
      dot(23, 23, 7.5, C.paper) +
      poly('23,17 29,23 23,29 17,23', C.red),
  );

/**
 * The bolt comes first, so its tip at 64, 88 vanishes behind the piece.
 */
export const blitzVeroRodur = () =>
  inked('M66 4H102L88 34H106L64 88L74 50H52Z', C.amber, 4) +
  fill('M70 8H82L66 46H58Z', C.amberHi) +
  inked('M20 92H78V106H20Z', C.paper, 4) +
  inked(
    'M28 92Q26 74 42 62Q34 64 28 70L16 66Q14 54 26 46L34 32L36 20L46 30Q70 36 70 68Q70 82 72 92Z',
    C.paper,
    4,
  ) +
  fill('M48 33Q67 38 67 68Q67 80 69 89H56Q62 56 48 33Z', C.paperLo) +
  dot(38, 44, 3.4, C.ink) +
  line('M22 62L27 61', C.ink, 3) +
  line('M26 97H50', C.white, 3);

/**
 * The middle card is made at 0, 0 and moved by the outer `at`, since scaling would also shift a
 * position given inside: 60 would become 67.2. It comes last to overlap both neighbours.
 */
export const threeCardMonte = () =>
  cardFace(27, 62, -12, false) +
  cardFace(93, 62, 12, false) +
  at(60, 46, cardFace(0, 0, 0, true), { size: 1.12 }) +
  line('M28 104Q60 118 92 104M84 102L93 103.5L89 111.5M36 102L27 103.5L31 111.5', C.ink, 8) +
  line('M28 104Q60 118 92 104M84 102L93 103.5L89 111.5M36 102L27 103.5L31 111.5', C.white, 3.4);
