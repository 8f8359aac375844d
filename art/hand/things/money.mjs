// What a player pays with and is paid in.
import { at, C, dot, fill, inked, inkedDot, line, poly, tile } from '../draw.mjs';
import { kiteSign } from '../logo.mjs';

export const rupeeSign = (x, y, size, width) =>
  at(x, y, line('M-9 -12H9M-9 -4H9M-9 -12H-3Q6 -12 6 -4T-3 4H-8L5 15', C.white, width), { size });

export const starSign = (x, y, size) =>
  at(
    x,
    y,
    poly('0,-14 4.2,-4.2 14.8,-3.4 6.7,3.4 9.2,13.8 0,8.2 -9.2,13.8 -6.7,3.4 -14.8,-3.4 -4.2,-4.2', C.white),
    { size },
  );

export const coin = tile(
  () =>
    inkedDot(34, 35, 25, C.amberDeep) +
    inkedDot(31, 31, 25, C.amber) +
    dot(31, 31, 18.5, C.amberLo) +
    fill('M31 12.5A18.5 18.5 0 0 0 12.5 31H16A15.5 15.5 0 0 1 31 15.5Z', C.amberDeep) +
    rupeeSign(31, 30, 0.95, 5) +
    line('M11 24A21.5 21.5 0 0 1 24 10.5', C.white, 3.6),
);

export const bonus = tile(
  () =>
    inkedDot(34, 35, 25, '#0F5A30') +
    inkedDot(31, 31, 25, C.green) +
    dot(31, 31, 18.5, C.greenLo) +
    line('M11 24A21.5 21.5 0 0 1 24 10.5', C.white, 3.6) +
    starSign(31, 31, 0.95),
);

// The coin of the games, not of the wallet: it carries the kite and no rupee.
export const gameCoin = tile(
  () =>
    inkedDot(34, 35, 25, '#26275C') +
    inkedDot(31, 31, 25, C.indigoHi) +
    dot(31, 31, 18.5, C.indigoLo) +
    line('M11 24A21.5 21.5 0 0 1 24 10.5', C.white, 3.6) +
    kiteSign(31, 31, 1.2, C.indigoLo),
);

export const note = tile(
  () =>
    inked('M14 14L57 8L61 38L18 44Z', C.greenLo, 4) +
    inked('M3 22L49 18L52 48L6 52Z', C.green, 4) +
    fill('M9 27L44 24L46 43L11 46Z', C.greenHi) +
    dot(27.5, 35, 9.5, C.greenLo) +
    rupeeSign(27.5, 34.5, 0.5, 5.5) +
    dot(14, 31, 1.8, C.greenLo) +
    dot(41, 40, 1.8, C.greenLo),
);

export const pouch = tile(
  () =>
    inked('M20 22C4 32 2 58 14 60H50C62 58 60 32 44 22Z', C.indigo, 4) +
    fill('M44 25C56 34 58 56 49 58H36C46 50 48 36 40 24Z', C.indigoLo) +
    fill('M20 27C12 34 9 44 11 51C14 42 18 34 25 27Z', C.indigoHi) +
    inked('M19 20L13 8Q20 11 24 6Q30 11 34 6Q40 11 51 7L45 20Z', C.indigoHi, 4) +
    inked('M17 18H47V25H17Z', C.amber, 4) +
    inkedDot(32, 42, 10, C.amber, 3) +
    rupeeSign(32, 41.5, 0.5, 5.5),
);

export const wallet = tile(
  () =>
    inked('M12 18L46 6L52 22Z', C.green, 4) +
    line('M22 17L42 10', C.greenHi, 3) +
    inked('M5 20H55V58H11L5 52Z', C.indigo, 4) +
    fill('M46 22H53V56H38Q46 46 46 22Z', C.indigoLo) +
    fill('M7 22H42V26H11V48L7 50Z', C.indigoHi) +
    inked('M38 32H60V47H38L33 39.5Z', C.amber, 4) +
    fill('M52 34H58V45H46Q52 42 52 34Z', C.amberLo) +
    dot(43, 39.5, 3, C.white),
);

export const bank = tile(
  () =>
    inked('M4 24L32 6L60 24V30H4Z', C.blue, 4) +
    fill('M32 10L56 25V28H32Z', C.blueLo) +
    line('M10 25L30 12', C.blueHi, 3) +
    [10, 27, 44]
      .map(
        (x) =>
          inked(`M${x} 30H${x + 10}V50H${x}Z`, C.paper, 4) +
          fill(`M${x + 6} 32H${x + 8}V48H${x + 6}Z`, C.paperLo),
      )
      .join('') +
    inked('M5 49H59V59H5Z', C.blue, 4) +
    line('M10 52.5H30', C.blueHi, 3),
);

export const idCard = tile(() =>
  at(
    32,
    32,
    inked('M-28 -19H28V14L23 19H-28Z', C.blue, 4) +
      fill('M12 -17H26V13L22 17H0Q14 4 12 -17Z', C.blueLo) +
      inked('M-21 -11H-4V9H-21Z', C.paper, 3.5) +
      dot(-12.5, -4, 4, C.amberLo) +
      fill('M-19 7Q-18 1 -12.5 1T-6 7Z', C.amberLo) +
      line('M4 -8H19M4 0H19M4 8H13', C.white, 3.6),
    { turn: -6 },
  ),
);

// Money that travels to a phone.
export const payPhone = tile(
  () =>
    inked('M6 3H36L41 8V61H11L6 56Z', C.lift, 4) +
    fill('M11 9H36V53H11Z', C.blue) +
    fill('M11 9H30L11 34Z', C.blueHi) +
    line('M20 57H27', C.white, 3) +
    inkedDot(43, 36, 18, C.amber) +
    dot(43, 36, 12.5, C.amberLo) +
    rupeeSign(43, 35.5, 0.68, 5.6) +
    line('M28.5 31A15.5 15.5 0 0 1 36 22.5', C.white, 3),
);
