// Where a game is played: the place its cover promises, as wide as a phone held across. Flat, without ink, and quieter than the game.

import { GAMES } from '../covers.mjs';
import { at, C, cutPath, dice, dot, fill, line, round, svg } from '../draw.mjs';
import { cloud, stars } from '../places/sky.mjs';

const FLOOR = 332;
// Phones are longer or higher than the 915 x 412 for which a game is drawn.
export const ROOM = '-60 -90 1035 620';
const many = (list, draw) => list.map((item, i) => draw(...[item].flat(), i)).join('');

/* ---- what hangs or stands at each wall. The player's own things cover its left and right, so nothing there ends by itself ---- */

export const paintShop = (light) =>
  fill(
    'M-60 -90H975V26Q962 40 950 26Q940 14 930 26V84Q917 100 904 84V40Q894 26 884 40V62Q872 76 860 62V30Q846 12 800 16H744Q730 18 730 30V62Q718 76 706 62V26Q700 14 684 14H330Q314 16 314 28V58Q302 72 290 58V34Q282 22 274 34V108Q260 126 246 108V38Q238 22 226 22H-60Z',
    light,
    'opacity=".26"',
  );

export const store = (light) =>
  many(
    [
      [850, 246, 86],
      [872, 176, 70],
    ],
    (x, y, size) =>
      fill(cutPath(size, size, 8, x, y), C.ink, 'opacity=".2"') +
      line(
        `M${x + 5} ${y + size - 8}V${y + 12}L${x + 12} ${y + 5}H${x + size - 8}`,
        light,
        3,
        'opacity=".28"',
      ),
  );

// A plain wall, so that only what hangs there is looked at.
export const gallery = (light) =>
  fill('M-60 250H975V256H-60ZM-60 264H975V267H-60Z', light, 'opacity=".3"') +
  fill('M-60 267H975V332H-60Z', C.ink, 'opacity=".12"');

export const school = (light) =>
  line('M-20 6Q220 44 457 22T935 6', light, 3, 'opacity=".4"') +
  many(
    Array.from({ length: 23 }, (_, i) => [i * 42 - 10]),
    (x, i) => {
      const y = 20 + 9 * Math.sin(x / 150);
      return fill(
        `M${x - 15} ${round(y)}H${x + 15}L${x} ${round(y + 30)}Z`,
        light,
        `opacity="${i % 2 ? 0.2 : 0.36}"`,
      );
    },
  ) +
  fill('M-60 262H975V268H-60Z', light, 'opacity=".25"');

// Whoever is suspected of something is measured first.
export const lineUp = (light, dark) =>
  many([0, 1, 2, 3, 4, 5, 6], (i) =>
    fill(`M-60 ${28 + i * 44}H975V${31 + i * 44}H-60Z`, light, `opacity="${i % 2 ? 0.16 : 0.4}"`),
  ) + fill('M-60 318H975V332H-60Z', dark, 'opacity=".5"');

export const county = (light, dark) => {
  const S = 34;
  const block = (x, y) =>
    at(
      x,
      y,
      fill(`M0 ${-S}L${S * 0.87} ${-S / 2}L0 0L${-S * 0.87} ${-S / 2}Z`, light, 'opacity=".34"') +
        fill(`M0 0L${round(S * 0.87)} ${-S / 2}V${S / 2}L0 ${S}Z`, dark, 'opacity=".7"') +
        fill(`M0 0L${round(-S * 0.87)} ${-S / 2}V${S / 2}L0 ${S}Z`, dark, 'opacity=".42"'),
    );
  const town = (x, heights) =>
    many(heights, (h, i) =>
      Array.from({ length: h }, (_, level) =>
        block(x + i * S * 0.87 * 2 * 0.5, 318 - (i % 2) * (S / 2) - level * S),
      ).join(''),
    );
  return town(-6, [5, 3, 4, 2, 3, 1]) + town(770, [1, 3, 2, 4, 3, 6]);
};

export const bubbles = (light) => {
  const d = dice(21);
  return Array.from({ length: 26 }, (_, i) => {
    const x = i % 2 ? d() * 230 - 20 : 690 + d() * 240;
    const y = d() * 330;
    const r = 8 + d() * 26;
    return (
      dot(x, y, r, light, 'opacity=".2"') +
      line(
        `M${round(x - r * 0.6)} ${round(y)}Q${round(x - r * 0.55)} ${round(y - r * 0.55)} ${round(x)} ${round(y - r * 0.6)}`,
        light,
        3,
        'opacity=".4"',
      )
    );
  }).join('');
};

export const darkroom = (light, dark) => {
  const hang = (x, y, turn) =>
    at(
      x,
      y,
      fill('M-24 4H24V66H-24Z', light, 'opacity=".5"') +
        fill('M-18 10H18V48H-18Z', dark) +
        fill('M-4 -6H4V12H-4Z', light),
      { turn },
    );
  return line('M-20 10Q230 44 457 30T935 4', light, 3, 'opacity=".6"') + hang(700, 26, -4) + hang(772, 22, 5);
};

export const night = (light, dark) =>
  stars(9, 60, 320, light) +
  at(300, 0, stars(4, 60, 320, light)) +
  dot(150, 66, 26, light, 'opacity=".8"') +
  dot(161, 58, 23, dark) +
  cloud(60, 232, 1.5, light) +
  cloud(850, 286, 1.3, light);

// `wall` is one of those above; `x` is the middle of the play; `more` stands on the floor.
export const room = (game, wall, { x = 455, y = 190, more = '' } = {}) => {
  const [low, mid, high] = GAMES[game].tones;
  return svg(
    915,
    412,
    fill('M-60 -90H975V530H-60Z', low) +
      dot(x, y, 270, mid, 'opacity=".45"') +
      dot(x, y, 200, mid) +
      wall(high, low) +
      fill(`M-60 ${FLOOR}H975V530H-60Z`, low) +
      fill(`M-60 ${FLOOR}H975V530H-60Z`, C.ink, 'opacity=".34"') +
      `<ellipse cx="${x}" cy="${FLOOR + 40}" rx="250" ry="25" fill="${high}"/>` +
      more,
    { box: ROOM },
  );
};
