// What a face does: eyes, brows, nose, moustache and mouth for each mood, centred on the bridge of the nose.
import { C, dot, fill, inked, line } from '../draw.mjs';

// `brow` lifts or lowers its inner and outer end; `gaze` lets the eyes sink.
export const MOODS = {
  calm: { brow: [0, 0], lip: 'even', mouth: 'smile' },
  proud: { brow: [3, -4], lip: 'up', mouth: 'smirk' },
  glad: { brow: [-3, 1], lip: 'up', mouth: 'grin' },
  joy: { brow: [-5, 1], lip: 'up', mouth: 'shout', shut: true },
  keen: { brow: [7, -4], lip: 'up', mouth: 'teeth' },
  busy: { brow: [3, 0], lip: 'even', mouth: 'smirk', gaze: 3 },
  sad: { brow: [-7, 5], lip: 'down', mouth: 'frown', gaze: 2 },
  shock: { brow: [-8, -4], lip: 'even', mouth: 'oh', wide: true },
};

/**
 * Built once, on loading. Each `mouth` in MOODS needs its key here, as a missing one would be
 * joined to the picture as the word "undefined". Inside a mouth, teeth and tongue follow the dark
 * opening to lie on it.
 */
const MOUTHS = {
  smile: line('M-9 38Q1 44 12 37', C.ink, 4),
  smirk: line('M-8 39Q6 42 14 34', C.ink, 4),
  grin:
    inked('M-14 34Q1 38 16 33Q14 49 1 49T-14 34Z', '#5B1F2B', 3) +
    fill('M-11 36.5Q1 40 13 35.5L12 40Q1 43 -9 40.5Z', C.white),
  shout:
    inked('M-16 33Q1 37 18 32Q18 55 1 55T-16 33Z', '#5B1F2B', 3) +
    fill('M-13 35.5Q1 39 15 34.5L14 40Q1 43 -12 40Z', C.white) +
    fill('M-8 50Q1 43 10 50Q1 56 -8 50Z', C.red),
  teeth: inked('M-14 34L16 32Q17 46 2 46T-14 34Z', C.white, 3) + line('M-11 40L15 38.5', C.paperLo, 2),
  frown: line('M-8 45Q2 38 11 44', C.ink, 4),
  oh: inked('M1 35Q9 35 9 43T1 51T-7 43T1 35Z', '#5B1F2B', 3),
};

/**
 * Each outline is mirrored about x = 0 and starts just under the nose. As y grows downwards, the
 * tips at y = 5 point up and those at y = 36 hang.
 */
const MOUSTACHES = {
  even: 'M0 17C-7 11 -17 14 -23 20C-28 25 -34 24 -38 19C-38 31 -28 36 -17 33C-8 32 -3 28 0 25C3 28 8 32 17 33C28 36 38 31 38 19C34 24 28 25 23 20C17 14 7 11 0 17Z',
  up: 'M0 17C-7 10 -17 14 -22 19C-28 24 -36 18 -34 5C-46 19 -39 36 -19 33C-8 32 -3 28 0 24C3 28 8 32 19 33C39 36 46 19 34 5C36 18 28 24 22 19C17 14 7 10 0 17Z',
  down: 'M0 16C-8 11 -19 16 -25 26C-28 32 -32 36 -37 36C-30 46 -18 41 -11 34C-7 30 -3 27 0 25C3 27 7 30 11 34C18 41 30 46 37 36C32 36 28 32 25 26C19 16 8 11 0 16Z',
};

/**
 * Painted lips show in the calm mood alone, as a red line just below the smile; in other moods
 * `painted` changes nothing.
 */
export const mouth = (mood, painted) =>
  MOUTHS[MOODS[mood].mouth] + (painted && mood === 'calm' ? line('M-7 40Q1 45 10 39', '#C2485A', 4) : '');

export const moustache = (mood, hair) =>
  inked(MOUSTACHES[MOODS[mood].lip], hair.face, 2) + line('M-19 23Q-10 19 -4 22', hair.high, 3);

/**
 * Reaches down to y = 20, past the top of the moustache, so it has to be drawn before the
 * moustache.
 */
export const nose = (skin) =>
  fill('M-1 -2Q4 6 9 13Q9 20 1 20T-8 15Q-2 13 -1 -2Z', skin.low) +
  fill('M-1 0L2 12Q-2 15 -6 14Q-2 12 -1 0Z', skin.high);

// `side` is -1 for the left and 1 for the right of the picture.
export const eye = (side, mood, lashes) => {
  const { shut, wide, gaze = 0 } = MOODS[mood];
  const x = side * 18;
  // A shut eye is one arc and ends here: gaze, width and lashes have no effect on it.
  if (shut) return line(`M${x - 9} 2Q${x} -9 ${x + 9} 2`, C.ink, 4.5);
  // This is the control point of a curve, not its peak. From ends at -1 the lid rises to -6.5 with
  // -12, and to -8 with -15.
  const top = wide ? -15 : -12;
  // Both pupils sit 2 to the right of their eye's middle, whatever the side, so the two eyes look
  // the same way.
  return (
    fill(`M${x - 9} -1Q${x} ${top} ${x + 9} -1Q${x + 7} 8 ${x} 8T${x - 9} -1Z`, C.white) +
    dot(x + 2, gaze, 5, '#1A1430') +
    dot(x + 0.4, gaze - 2, 1.7, C.white) +
    line(`M${x - 10} 0Q${x} ${top - 1} ${x + 10} 0`, C.ink, 4) +
    (lashes ? line(`M${x + side * 9} -1l${side * 5} -4`, C.ink, 3.4) : '')
  );
};

export const brow = (side, mood, hair, width) => {
  const [inner, outer] = MOODS[mood].brow;
  const x = side * 18;
  // Every sideways step is multiplied by `side`, so one formula serves both brows. For keen on the
  // right, 7 and -4 give M9 -8Q20 -20 30 -18: low at the nose and high outside, a scowl.
  return line(
    `M${x - side * 9} ${inner - 15}Q${x + side * 2} ${(inner + outer) / 3 - 21} ${x + side * 12} ${outer - 14}`,
    hair.face,
    width,
  );
};
