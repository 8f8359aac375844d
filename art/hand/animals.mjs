// The city's other players. The pigeon is wherever somebody should be and is not.
import { at, C, dot, fill, inked, inkedDot, line } from './draw.mjs';
import { WEARS } from './people/portraits.mjs';

/**
 * `face` fills the body, `low` its shaded underside and the strokes on the wing, `high` the wing
 * and the glint over the eye.
 */
const GREY = { face: '#8FA0C8', high: '#C5D1EC', low: '#5F6D98' };

// Stands on 0, 0 and looks to the right; about 130 wide and 105 high. `wears` lies on its head.
export const pigeon = ({ wears = '' } = {}) =>
  line('M-6 -14V-3M10 -14V-3M-12 -3H2M4 -3H18', C.ink, 9) +
  line('M-6 -14V-3M10 -14V-3M-12 -3H2M4 -3H18', C.red, 4) +
  inked(
    'M-64 -22L-34 -46Q-16 -64 8 -60Q20 -68 20 -84Q22 -104 42 -104Q62 -102 60 -80Q60 -54 48 -36Q32 -10 2 -10Q-20 -10 -32 -20L-62 -12Z',
    GREY.face,
  ) +
  fill('M52 -74Q56 -54 44 -38Q28 -14 2 -13Q-14 -13 -26 -20Q14 -20 30 -42Q42 -58 42 -72Z', GREY.low) +
  fill('M17 -72Q36 -62 57 -70Q56 -58 50 -46Q30 -48 13 -60Z', '#2FA886') +
  fill('M17 -72Q28 -66 38 -66L32 -52Q20 -54 13 -60Z', '#7FE3B6') +
  inked('M-52 -26Q-24 -58 12 -50Q18 -30 -4 -24Q-24 -18 -52 -26Z', GREY.high, 4) +
  line('M-30 -31L-18 -42M-14 -28L-2 -42', GREY.low, 5) +
  inked('M56 -90L76 -79L57 -74Z', C.amberHi, 4) +
  fill('M56 -89L64 -85L57 -81Z', C.white) +
  inkedDot(43, -86, 8, C.amber, 4) +
  dot(45, -86, 3.4, C.ink) +
  line('M27 -94Q30 -100 38 -100', GREY.high, 4) +
  wears;

/**
 * Placed in the pigeon's own coordinates, just above its eye at 43, -86, so it can be handed over
 * as `wears` without being moved. On another head it would need a shift.
 */
export const helmet = () =>
  at(
    43,
    -97,
    inked('M-25 0Q-24 -27 0 -27T24 -2L34 0L32 5L-27 4Z', C.amber, 4) +
      fill('M8 -23Q20 -18 20 -2H5Q12 -12 8 -23Z', C.amberLo) +
      line('M-17 -7Q-15 -18 -6 -20', C.white, 3.5),
    { turn: -8 },
  );

// A face from the front, centred between the eyes, about 170 wide. It has taken somebody's goggles, and chews.
export const goat = ({ chews = '' } = {}) => {
  // Drawn for the right side; the left one is the same art flipped about x = 0, so a change here
  // shows on both.
  const horn =
    inked('M12 -52Q22 -72 44 -74Q62 -88 56 -112Q82 -88 66 -62Q52 -42 30 -40Z', '#A58C72') +
    line('M42 -60L50 -50M54 -70L64 -64M60 -84L70 -84', '#6E5A4C', 4);
  // The pink inside lies within the outline and must follow it, or the outer ear would cover it.
  const ear =
    inked('M34 -30Q62 -46 88 -28Q78 -6 36 -12Z', '#E4D8C4') +
    fill('M44 -25Q62 -34 78 -25Q68 -14 44 -18Z', '#E6A29A');
  // Placed by its centre instead of flipped. For x = 20 the barred pupil runs from 13 to 27 and
  // the lid from 9 to 31. The lid comes last and cuts off the top of the eye.
  const eye = (x) =>
    inkedDot(x, -14, 11, C.amberHi, 4) +
    fill(`M${x - 7} -16H${x + 7}V-11H${x - 7}Z`, C.ink) +
    line(`M${x - 11} -22H${x + 11}`, C.ink, 5);
  // Painted from back to front. Horns, ears and beard come before the head, whose outline hides
  // their roots: the beard starts at 56, the chin ends at 62. The goggles need the eyes beneath
  // them, and `chews` goes last so that it lies on everything.
  return (
    at(0, 0, horn, { flip: true }) +
    horn +
    at(0, 0, ear, { flip: true }) +
    ear +
    inked('M-16 56Q-14 84 4 100Q18 84 18 56Z', C.paperLo) +
    line('M2 62V88', '#8E93A6', 4) +
    inked('M-40 -34Q-38 -62 0 -62T40 -34Q42 0 28 26Q30 62 0 62T-28 26Q-42 0 -40 -34Z', C.paper) +
    fill('M36 -34Q38 0 25 26Q27 58 0 58Q18 46 14 24Q28 -2 24 -52Q35 -46 36 -34Z', C.paperLo) +
    fill('M-8 20Q0 14 8 20Q4 30 0 31Q-4 30 -8 20Z', '#D98A86') +
    line('M0 31V39M-17 44Q0 34 17 42', C.ink, 4) +
    eye(-20) +
    eye(20) +
    at(-3, -14, WEARS.goggles(), { size: 0.84 }) +
    chews
  );
};

// Sits on 0, 0, wide awake at midnight; about 170 wide and 200 high.
export const owl = () => {
  // The right wing. The left is its mirror image, and both are laid on after the belly so that
  // they overlap the body's edge.
  const wing =
    inked('M62 -118Q94 -84 82 -30Q64 -34 56 -56Z', C.indigoLo) + line('M72 -84Q78 -66 76 -50', C.indigo, 5);
  // `pupil` is a radius, and the glint grows and moves with it: 8 gives a glint of 2.4, set 2.8
  // left and 3.2 up, while 20 gives one of 6, set 7 left and 8 up. The white sickle depends on x
  // alone.
  const eye = (x, pupil) =>
    inkedDot(x, -126, 33, C.amberHi, 6) +
    fill(`M${x - 26} -138A29 29 0 0 1 ${x - 2} -155V-147A21 21 0 0 0 ${x - 19} -135Z`, C.white) +
    dot(x, -125, pupil, C.ink) +
    dot(x - pupil * 0.35, -125 - pupil * 0.4, pupil * 0.3, C.white);
  // The eyes have a radius of 33 and stand 33 from the middle, so they meet at x = 0; the beak is
  // painted after them and covers their inner rims below that point. Brows come later still, to
  // cross the tops of the eyes. The feet are drawn twice, ink 13 wide and then amber 6 wide, which
  // leaves an ink edge around each toe.
  return (
    inked(
      'M-74 -186L-40 -172Q0 -184 40 -172L74 -186Q84 -150 72 -110Q86 -8 0 -8T-72 -110Q-84 -150 -74 -186Z',
      C.indigo,
      6,
    ) +
    fill('M68 -178Q78 -148 67 -110Q80 -13 4 -12Q48 -36 42 -104L54 -168Z', C.indigoLo) +
    fill('M-69 -178L-60 -174Q-66 -150 -60 -128L-66 -112Q-77 -146 -69 -178Z', C.indigoHi) +
    fill('M-42 -78Q0 -104 42 -78Q46 -20 0 -18T-42 -78Z', C.paper) +
    line('M-24 -70L-14 -60L-4 -70M4 -70L14 -60L24 -70M-12 -50L-2 -40L8 -50', C.indigoHi, 6) +
    at(0, 0, wing, { flip: true }) +
    wing +
    eye(-33, 8) +
    eye(33, 20) +
    inked('M0 -120L15 -102L0 -82L-15 -102Z', C.red, 5) +
    fill('M-1 -114L-9 -102L-1 -92Z', C.redHi) +
    line('M-62 -156L-16 -150M62 -164L18 -150', C.ink, 11) +
    line('M-30 -8V-2M-18 -8V-2M18 -8V-2M30 -8V-2', C.ink, 13) +
    line('M-30 -9V-3M-18 -9V-3M18 -9V-3M30 -9V-3', C.amber, 6)
  );
};
