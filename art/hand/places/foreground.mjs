// What stands right before us in a landscape: near, dark and quiet, so that words can lie on it.
// Drawn for a floor at y = 240; `lo` is the body, `hi` its lit edge.
import { at, dice, fill, line, round } from '../draw.mjs';
import { cactus, palm, pine } from './country.mjs';

/**
 * The same outline twice, the second 4 lower: the lighter one has to come first, and a rim of it 4
 * high stays in sight.
 */
const bank = (lo, hi) =>
  fill('M-220 196Q-60 184 60 206Q170 226 262 216Q360 204 480 222V440H-220Z', hi) +
  fill('M-220 200Q-60 188 60 210Q170 230 262 220Q360 208 480 226V440H-220Z', lo);

const blades = (x, y, count, [lo, hi], seed) => {
  const d = dice(seed);
  return Array.from({ length: count }, (_, i) => {
    // Feet are 7 wide and 7 apart, so they join without a gap: 20 blades from 300 end at 440.
    // Rolls of 0.5 give a blade 27 high with no lean.
    const [from, lean, high] = [x + i * 7, d() * 30 - 15, 16 + d() * 22];
    return fill(
      `M${from} ${y}Q${round(from + lean * 0.2)} ${round(y - high * 0.7)} ${round(from + lean)} ${round(y - high)}Q${round(from + 5 + lean * 0.4)} ${round(y - high * 0.5)} ${from + 7} ${y}Z`,
      i % 3 ? lo : hi,
    );
  }).join('');
};

/**
 * The swaps run one after the other over the whole string, so a new colour must not be the key of
 * a later swap, or it is changed twice.
 */
const dark = (art, colours) =>
  Object.entries(colours).reduce((all, [from, to]) => all.replaceAll(from, to), art);

export const jungle = () =>
  palm(-58, 214, 1.5, { flip: true, leaf: '#0F4A4C', lo: '#0A3440', trunk: '#0A3440', tLo: '#082A36' }) +
  bank('#08293A', '#0E4450') +
  blades(-110, 204, 14, ['#08293A', '#0E4450'], 5) +
  blades(300, 222, 20, ['#08293A', '#0E4450'], 9);

/**
 * The last pine stands in front of the bank and so comes after it; the other three come before and
 * are covered from the bank's edge down.
 */
export const snowfield = () =>
  pine(-44, 214, 2.3, '#1F3470', '#182758', '#3C57A4') +
  pine(-88, 220, 1.8, '#1F3470', '#182758', '#3C57A4') +
  pine(6, 216, 1.2, '#1F3470', '#182758', '#3C57A4') +
  bank('#162350', '#30478F') +
  pine(428, 236, 1.5, '#1F3470', '#182758', '#3C57A4');

export const dunes = () =>
  bank('#2C1130', '#5E2039') +
  at(
    0,
    0,
    dark(cactus(-52, 212, 1.7) + cactus(-14, 214, 0.9) + cactus(440, 232, 1.5), {
      '#12463F': '#2C1130',
      '#1E7D5B': '#3E1838',
      '#4FC07D': '#6B2143',
    }),
  ) +
  line('M20 214Q90 226 170 228', '#5E2039', 3);
