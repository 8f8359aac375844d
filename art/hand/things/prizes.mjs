// What there is to win, and what shows who has won.
import { at, C, digits, dot, fill, inked, inkedDot, line, tile } from '../draw.mjs';
import { starSign } from './money.mjs';

export const cup = tile(
  () =>
    line('M16 16H6Q5 34 20 34M48 16H58Q59 34 44 34', C.ink, 11) +
    line('M16 16H6Q5 34 20 34M48 16H58Q59 34 44 34', C.amberLo, 4.5) +
    inked('M27 38H37L39 50H25Z', C.amberLo, 4) +
    inked('M18 49H46L49 60H15Z', C.indigo, 4) +
    line('M21 53H29', C.indigoHi, 3) +
    inked('M13 6H51C52 28 46 42 32 42S12 28 13 6Z', C.amber, 4) +
    fill('M40 8H49C50 26 44 38 33 40C42 32 42 20 40 8Z', C.amberLo) +
    fill('M16.5 9H24C23 20 25 28 28 34C19 30 16 20 16.5 9Z', C.amberHi) +
    starSign(32, 22.5, 0.68),
);

export const crown = tile(
  () =>
    inked('M6 20L20 30L32 9L44 30L58 20L52 52H12Z', C.amber, 4) +
    fill('M32 13L43 33L54 25L49 49H34Z', C.amberLo) +
    fill('M10 26L20 33L16 42H13Z', C.amberHi) +
    inked('M11 44H53L51 55H13Z', C.amberHi, 4) +
    dot(32, 49.5, 3.2, C.red) +
    dot(21, 49.5, 2.4, C.blue) +
    dot(43, 49.5, 2.4, C.blue) +
    inkedDot(6, 18, 4.5, C.white, 3) +
    inkedDot(32, 8, 4.5, C.white, 3) +
    inkedDot(58, 18, 4.5, C.white, 3),
);

const METAL = {
  1: [C.amber, C.amberHi, C.amberLo],
  2: [C.steel, C.white, C.steelLo],
  3: ['#E08A55', '#FFBE8F', '#A65428'],
};

// Gold, silver and bronze kites; from the fourth place on a rank is plain text.
export const medal = tile((rank) => {
  const [face, high, low] = METAL[rank];
  return (
    inked('M18 2H30L36 26H24ZM46 2H34L28 26H40Z', C.red, 3) +
    inked('M32 12L57 37L32 62L7 37Z', face, 4) +
    fill('M32 16L53 37L32 58Z', low) +
    fill('M32 16L11 37H17L32 22Z', high) +
    digits(rank, 32, 37, 1.45, C.ink, 7) +
    digits(rank, 32, 37, 1.45, C.white, 3.4)
  );
});

export const podium = tile(
  () =>
    inked('M3 36H23V60H3Z', C.steel, 4) +
    fill('M15 38H21V58H12Z', C.steelLo) +
    inked('M41 42H61V55L56 60H41Z', '#E08A55', 4) +
    fill('M52 44H59V54L55 58H49Z', '#A65428') +
    inked('M21 24H43V60H21Z', C.amber, 4) +
    fill('M35 26H41V58H31Z', C.amberLo) +
    line('M25 29H33', C.amberHi, 3) +
    digits(1, 31.5, 44, 1.3, C.ink, 7) +
    digits(1, 31.5, 44, 1.3, C.white, 3.6) +
    inked(
      'M32 1L35.4 8.6L43.6 9.4L37.4 14.8L39.2 23L32 18.8L24.8 23L26.6 14.8L20.4 9.4L28.6 8.6Z',
      C.amberHi,
      3.6,
    ),
);

export const points = tile(
  () =>
    inked('M32 3L41 22L62 25L46.5 39L50.5 60L32 50L13.5 60L17.5 39L2 25L23 22Z', C.amber, 4.4) +
    fill('M32 8L32 34L57 27L44 38.5L47.5 55.5L32 47Z', C.amberLo) +
    fill('M32 8L26 24L8 27L19 36.5L32 34Z', C.amberHi),
);

export const gift = tile(
  () =>
    inked('M9 28H55V59H9Z', C.indigo, 4) +
    fill('M42 30H53V57H42Z', C.indigoLo) +
    inked('M26 28H38V59H26Z', C.amber, 3.6) +
    inked('M5 18H59V31H5Z', C.indigoHi, 4) +
    inked('M25 18H39V31H25Z', C.amberHi, 3.6) +
    inked('M32 18Q12 20 14 9Q18 0 32 18Q46 0 50 9Q52 20 32 18Z', C.amber, 4),
);

export const ticket = tile(() =>
  at(
    32,
    32,
    inked('M-28 -16H28V-6Q20 -6 20 0T28 6V16H-28V6Q-20 6 -20 0T-28 -6Z', C.red, 4) +
      fill('M8 -14H26V-7Q18 -6 18 0T26 7V14H8Z', C.redLo) +
      line('M8 -12V12', C.ink, 2.6, 'stroke-dasharray="1 5"') +
      fill('M-26 -14H4V-10H-26Z', C.redHi) +
      starSign(-7, 1, 0.62),
    { turn: -14 },
  ),
);
