// Presents and bombs over the roofs, and the man who runs below them with a basket on his head.
import { at, C, dot, fill, inked, inkedDot, line, svg } from '../draw.mjs';
import { figureArt } from '../people/figure.mjs';
import { cloud, moon, stars } from '../places/sky.mjs';
import { block, tank } from '../places/street.mjs';
import { ROOM } from '../play/rooms.mjs';

/**
 * The order is face, dark side, lid, ribbon, and ribbon on the lid; present unpacks it by
 * position, so a new wrap needs all five.
 */
const WRAPS = {
  indigo: [C.indigo, C.indigoLo, C.indigoHi, C.amber, C.amberHi],
  red: [C.red, C.redLo, C.redHi, C.white, C.white],
  green: ['#2FB866', '#14713A', C.greenHi, C.amber, C.amberHi],
};
// Both are about 62 across, drawn around their middle.
export const present = (wrap = 'indigo') => {
  // Only the names in WRAPS work, as an unknown one fails right here. The parts are then stacked
  // from the box up: the lid is 60 wide over a box of 50 and hides its upper edge, and the bow
  // goes on last to cover the end of the ribbon.
  const [face, low, high, band, bandHi] = WRAPS[wrap];
  return (
    inked('M-25 -6H25V28H-25Z', face, 5) +
    fill('M10 -4H22.500V25.500H10Z', low) +
    inked('M-7 -6H7V28H-7Z', band, 4.4) +
    inked('M-30 -17H30V-3H-30Z', high, 5) +
    inked('M-8 -17H8V-3H-8Z', bandHi, 4.4) +
    inked('M0 -17Q-22 -14 -20 -26Q-15 -36 0 -17Q15 -36 20 -26Q22 -14 0 -17Z', band, 5)
  );
};
/**
 * The fuse is drawn first so that its lower end at 8, -16 disappears under the body and the cap.
 * Its ink is 11 wide below a cord of 4, which leaves 3.5 on either side.
 */
export const bomb = () =>
  line('M8 -16Q12 -30 24 -26', C.ink, 11) +
  line('M8 -16Q12 -30 24 -26', C.paperLo, 4) +
  inked('M26 -42L30 -32L41 -33L34 -25L40 -15L29 -18L22 -9L21 -20L10 -23L20 -29Z', C.amber, 4) +
  fill('M27 -34L29 -28L35 -28L31 -24L33 -19L27 -21L23 -17V-23L17 -24L23 -27Z', '#FFF3B0') +
  inkedDot(-3, 6, 24, '#3A4152', 5) +
  fill('M14 -10Q20 2 14 16Q4 28 -10 27Q12 16 14 -10Z', '#1F2430') +
  line('M-18 2Q-17 -9 -6 -12', '#A9B6CB', 4.5) +
  inked('M2 -20L13 -15L10 -8L0 -12Z', '#5A6478', 4);

// The air above what falls.
export const streaks = line('M-18 -44V-66M0 -50V-86M18 -44V-60', C.white, 4, 'opacity=".4"');

/**
 * The rim comes last because it hides the upper ends of the weave and of the body, which starts at
 * -34 while the rim reaches down to -31.
 */
export const basket = () =>
  inked('M-58 -34H58L46 12Q0 18 -46 12Z', C.amberLo, 6) +
  fill('M28 -30H54L43 10Q34 12 20 12.500Z', C.amberDeep) +
  line('M-52 -19H52M-49 -5H49', C.amberHi, 3.6, 'opacity=".7"') +
  line('M-34 -30L-28 10M-12 -30L-10 12M12 -30L10 12M34 -30L28 10', C.amberHi, 3.6, 'opacity=".7"') +
  inked('M-66 -46H66V-31H-66Z', C.amber, 6) +
  line('M-61 -41H30', C.amberHi, 4);

// Feet at 0, 0, both half as large as a figure.
export const runner = () => at(-65.5, -182, figureArt('run'), { size: 0.5 });
/**
 * This pose is shifted up by 178 where the running one takes 182. Each figure has its own offset
 * to bring the feet to 0, 0, so the two numbers should not be merged.
 */
export const startled = () => at(-65.5, -178, figureArt('shrug', { mood: 'shock' }), { size: 0.5 });

/**
 * Three jagged shapes one inside the other, from red through amber to a pale core; only the outer
 * one has an ink edge.
 */
const burst = (x, y, s = 1) =>
  at(
    x,
    y,
    inked(
      'M0 -92L22 -52L62 -74L54 -30L98 -24L62 8L88 48L40 42L30 88L0 54L-32 86L-38 42L-88 46L-60 8L-98 -24L-54 -32L-62 -74L-20 -52Z',
      C.red,
      7,
    ) +
      fill(
        'M0 -64L16 -34L44 -50L38 -20L68 -16L42 6L58 32L28 28L20 60L0 36L-22 58L-26 28L-60 32L-40 6L-68 -16L-36 -22L-42 -50L-14 -34Z',
        C.amber,
      ) +
      fill(
        'M0 -36L10 -18L28 -26L22 -8L40 -4L24 8L30 22L14 18L8 34L-4 20L-18 30L-16 14L-36 14L-22 2L-36 -10L-18 -12L-22 -28L-6 -18Z',
        '#FFF3B0',
      ),
    { size: s },
  );

/**
 * Painted from back to front. The three rings of glow share the moon's middle at 560, 170 and have
 * to move with it. Each tank stands on a block, 800, 247 on the one that starts at 752, 246, so
 * block and tank belong together. The ledge comes last and covers the lower ends of the houses.
 */
export const rooftops = () =>
  svg(
    915,
    412,
    fill('M-60 -90H975V530H-60Z', '#16224A') +
      dot(560, 170, 430, '#1B2A58') +
      dot(560, 170, 320, '#233A74') +
      dot(560, 170, 220, '#31508F') +
      at(140, 0, stars(7, 60, 240)) +
      at(560, 0, stars(3, 40, 240)) +
      moon(560, 170, 96) +
      cloud(322, 132, 1.1, '#2A4480', '#3E63A8') +
      cloud(796, 214, 1.2, '#2A4480', '#3E63A8') +
      block(-40, 250, 110, 240, ['#1E2F5E', '#2C437C'], 5) +
      block(96, 286, 84, 240, ['#1E2F5E', '#2C437C'], 9) +
      block(214, 262, 92, 240, ['#1E2F5E', '#2C437C'], 3) +
      block(330, 292, 120, 240, ['#1E2F5E', '#2C437C'], 15) +
      block(640, 282, 92, 240, ['#1E2F5E', '#2C437C'], 12) +
      block(752, 246, 96, 240, ['#1E2F5E', '#2C437C'], 21) +
      block(866, 276, 90, 240, ['#1E2F5E', '#2C437C'], 19) +
      tank(262, 262, 0.9) +
      tank(800, 247, 1) +
      fill('M-60 352H975V530H-60Z', '#26304F') +
      fill('M-60 344H975V356H-60Z', '#5A6CA8') +
      fill('M-60 354H975V361H-60Z', '#141B33'),
    { box: ROOM },
  );

// What is left of his basket, in the air around the burst.
const splinter = (x, y, turn, length = 26) =>
  at(x, y, inked(`M${-length / 2} -5H${length / 2}L${length / 2 - 4} 5H${-length / 2}Z`, C.amber, 4.5), {
    turn,
  });
/**
 * The basket is drawn at 0.5, the same scale as the man who carried it. The pieces lie over the
 * burst because they are added after it.
 */
export const wreck = () =>
  burst(0, 0, 1.16) +
  at(-106, -26, at(0, 0, basket(), { size: 0.5, turn: -38 })) +
  splinter(86, -70, 30) +
  splinter(118, 0, -24, 20) +
  splinter(-62, -98, 70, 20) +
  splinter(30, -116, -60) +
  splinter(-128, 46, 20, 20);
