// Three ways to cheat, each on a tile 120 wide.
import { at, C, cutPath, digits, dot, fill, inked, inkedDot, line, poly, svg } from '../draw.mjs';
import { moustache } from '../people/face.mjs';
import { head } from '../people/portraits.mjs';

/**
 * Background, art and a pale edge along the top and left are all clipped to one shape, so art may
 * run past the 120 square. The edge comes last, or the art would hide it. The clip takes nothing
 * from the arguments, so tiles that share the id `cheat` share the same outline too.
 */
const tile = (colour, art) =>
  svg(
    120,
    120,
    `<clipPath id="cheat"><path d="${cutPath(120, 120, 16)}"/></clipPath><g clip-path="url(#cheat)">${fill('M0 0H120V120H0Z', colour)}${art}${fill('M0 0H120V4H18L4 18V120H0Z', C.white, 'opacity=".45"')}</g>`,
    { name: 'cheat' },
  );

/* ---- he sees through walls ---- */

const bricks = () => {
  // Six rows, 21 apart, reach from -2 to 121 and so cover the full height.
  const rows = [0, 1, 2, 3, 4, 5].map((row) =>
    [0, 1, 2, 3, 4].map((i) => {
      // Odd rows shift left by half of the 32 step. That is why there are five bricks: in an odd
      // row the fifth spans 106 to 135 and fills the right edge, while in an even row it starts at
      // 122, outside the tile.
      const x = i * 32 - (row % 2 ? 16 : 0) - 6;
      // A brick is 18 high, so 3 units of the dark ground show between rows, as they do between
      // bricks 29 wide at steps of 32.
      const y = row * 21 - 2;
      // The lighter strip, 3 thick, runs along the top and left of the brick and has to be painted
      // over it.
      return fill(`M${x} ${y}h29v18h-29z`, '#C25A48') + fill(`M${x} ${y}h29v3h-26v15h-3z`, '#EE8F78');
    }),
  );
  return fill('M0 0H120V120H0Z', '#7A2F38') + rows.flat().join('');
};
/**
 * The head stands in a blue window cut into the bricks. A blue sheet at 22% goes over him, so that
 * he looks seen through the glass; painted before him it would tint just the window. The corner
 * marks are drawn twice, ink 11 wide under white 5 wide, which leaves 3 of ink on each side.
 */
export const wallhack = () =>
  tile(
    '#7A2F38',
    bricks() +
      inked('M26 18H102V102H26Z', '#0B4A8C', 6) +
      fill('M29 21H99V60L60 99H29Z', '#0E62B4') +
      at(64, 72, head('dev', { mood: 'shock' }), { size: 0.42 }) +
      fill('M29 21H99V99H29Z', C.blue, 'opacity=".22"') +
      line('M20 30V12H40M108 30V12H88M20 90V108H40M108 90V108H88', C.ink, 11) +
      line('M20 30V12H40M108 30V12H88M20 90V108H40M108 90V108H88', C.white, 5),
  );

/* ---- he was 87th, until somebody lent him a sticker ---- */

export const fakeResult = () =>
  tile(
    '#B9770E',
    dot(60, 62, 50, '#E0A02E') +
      at(
        52,
        58,
        inked('M-38 -44H38V46H-38Z', C.paper, 5) +
          fill('M-31 -37H31V22H-31Z', '#24507E') +
          fill('M-31 -37H31V-20L-14 22H-31Z', '#2F6AA6') +
          digits(87, 0, -8, 2.2, C.ink, 5.6) +
          digits(87, 0, -8, 2.2, C.white, 2.6) +
          line('M-26 34H10', C.steelLo, 5),
        { turn: -7 },
      ) +
      at(
        86,
        74,
        inked('M-19 -23H19V24H-19Z', C.amberHi, 5) +
          fill('M-16 -20H16V-15H-11V21H-16Z', C.white) +
          digits(1, 1, 2, 2.1, C.ink, 3.6),
        {
          turn: 14,
        },
      ) +
      at(92, 51, poly('-14,-6 14,-6 12,6 -12,6', '#E8F2FF', 'opacity=".85"'), { turn: 14 }),
  );

/* ---- somebody else does the aiming ---- */

const hair = { face: '#2B2854', high: '#5654A6' };
/**
 * The antenna and ears come before the head, so its box covers their inner ends. The left eye is a
 * plain lamp, the right one a sight: a red ring of radius 12 around 77, 56, with four ticks that
 * stop 6 short of the centre and leave room for the white dot. The moustache comes last and lies
 * over the face.
 */
export const aimbot = () =>
  tile(
    '#3E3F8E',
    dot(60, 62, 50, C.indigo) +
      line('M60 26V10', C.ink, 10) +
      line('M60 26V12', C.steel, 4) +
      inkedDot(60, 10, 6, C.red, 4) +
      inked('M10 54H22V80H10ZM98 54H110V80H98Z', C.steelLo, 4.5) +
      inked('M32 26H100V98L90 108H20V38Z', C.steel, 5) +
      fill('M88 30H97V97L89 105H70Q90 80 88 30Z', C.steelLo) +
      fill('M33 29H66L62 34H36L26 44V70H23V39Z', C.white) +
      inkedDot(42, 56, 11, C.ink, 2) +
      dot(42, 56, 5, C.amberHi) +
      `<circle cx="77" cy="56" r="15" fill="${C.ink}" stroke="${C.ink}" stroke-width="5"/><circle cx="77" cy="56" r="12" fill="none" stroke="${C.red}" stroke-width="4"/>` +
      line('M77 40V50M77 62V72M61 56H71M83 56H93', C.red, 4) +
      dot(77, 56, 2.6, C.white) +
      at(60, 70, moustache('proud', hair), { size: 0.86 }),
  );

// The glass that glides over them: what lies below stays to be seen.
export const glass = () =>
  svg(
    64,
    64,
    line('M43 43L57 57', C.ink, 14) +
      line('M43 43L57 57', C.amber, 7) +
      `<circle cx="27" cy="27" r="21" fill="${C.blueHi}" fill-opacity=".2" stroke="${C.ink}" stroke-width="9"/><circle cx="27" cy="27" r="21" fill="none" stroke="${C.indigoHi}" stroke-width="4.500"/>` +
      line('M14.500 25A13 13 0 0 1 25 14.500', C.white, 3.5),
    { name: 'glass' },
  );
