// The sign of the house, its name, and the paper that flies when something is won.
import { at, C, dice, fill, line, poly, round } from '../hand/draw.mjs';
import { lettering } from '../hand/lettering.mjs';
import { colouredMark, silhouette } from '../hand/logo.mjs';
import { picture } from '../hand/picture.mjs';

// Sixteen rays that end exactly at the edge of their square.
const rays = () => {
  const edge = (turn) => {
    const [x, y] = [Math.cos((turn * Math.PI) / 16), Math.sin((turn * Math.PI) / 16)];
    const reach = 540 / Math.max(Math.abs(x), Math.abs(y));
    return `${round(540 + x * reach)} ${round(540 + y * reach)}`;
  };
  return fill(
    Array.from({ length: 16 }, (_, i) => `M540 540L${edge(i * 2)}L${edge(i * 2 + 1)}Z`).join(''),
    C.white,
  );
};

// Strips, scraps and small kites leave the middle free for what was won.
const PAPER = [C.red, C.amber, C.green, C.blue, C.indigoHi, C.amberHi];
const SCRAPS = [
  (colour) => line('M-26 8Q-13 -16 0 0T26 -8', colour, 9),
  (colour) => poly('-13,-9 13,-9 9,9 -17,9', colour),
  (colour) => poly('0,-22 20,0 0,22 -20,0', colour) + poly('0,-22 0,22 -20,0', C.white, 'opacity=".3"'),
  (colour) => poly('-10,10 0,-12 12,8', colour),
];
const confetti = () => {
  const roll = dice(41);
  return Array.from({ length: 88 }, (_, i) => {
    // Two steps that never meet spread the scraps evenly.
    const angle = i * 0.7549 * 2 * Math.PI;
    const reach = 120 + 265 * ((i * 0.5698) % 1) ** 0.75;
    return at(
      405 + Math.cos(angle) * reach,
      405 + Math.sin(angle) * reach,
      SCRAPS[Math.floor(roll() * 4)](PAPER[Math.floor(roll() * 6)]),
      {
        turn: Math.round(roll() * 360),
        size: round(0.5 + reach / 330),
      },
    );
  }).join('');
};

const lockup = () => silhouette() + lettering('Tarvelin', 100, { x: 112, y: 86 });

export default [
  picture('svgs/logo.svg', 300, [2, 2, 92, 100], colouredMark),
  // For the browser's tab, which asks for it again at every page.
  picture('logo/icon.webp', 64, [-2, 2, 100, 100], colouredMark),
  picture('svgs/white_logomark.svg', 300, [2, 2, 92, 100], silhouette),
  picture('svgs/logo_name.svg', 640, [7.5, -5.5, 429, 96], () =>
    lettering('Tarvelin', 100, { x: 8, y: 84, ink: 6 }),
  ),
  picture('logo/logo_white.svg', 480, [2, 2, 532.5, 100], lockup),
  picture('svgs/rays.svg', 1080, [0, 0, 1080, 1080], rays),
  picture('svgs/confetti.svg', 810, [20, 22, 804, 793.5], confetti),
];
