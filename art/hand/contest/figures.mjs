// The player as the contest's pages need him: with a lens, between two lands, at a salute.
import { at, C, dot, fill, inked, inkedDot, line } from '../draw.mjs';
import { arm, figureArt } from '../people/figure.mjs';
import { POSES } from '../people/poses.mjs';
import { bell } from '../things.mjs';

const onHip = { joints: '98,162 56,200 88,226' };
const apart = [{ joints: '114,250 102,294 96,338', flip: true }, { joints: '148,250 166,292 168,338' }];
// One arm waits behind his back, to be drawn over his face.
const hidden = { joints: '150,170 140,200 140,214' };
Object.assign(POSES, {
  free: { mood: 'proud', tilt: 3, far: hidden, near: onHip, legs: apart },
  // On two feet that are 290 apart.
  split: {
    mood: 'shock',
    tilt: -5,
    far: { joints: '164,162 212,148 250,118', hand: 'open' },
    near: { joints: '98,162 50,148 12,118', hand: 'open', flip: true },
    legs: [
      { joints: '118,248 62,252 0,262', foot: -4, flip: true },
      { joints: '144,248 200,252 262,262', foot: 4 },
    ],
  },
});

// Behind the glass his eye is as large as his suspicion.
const lens = () =>
  line('M22 26L62 78', C.ink, 20) +
  line('M22 26L62 78', C.amber, 10) +
  inkedDot(0, 0, 37, C.indigoHi, 6) +
  inkedDot(0, 0, 28, '#E39F6C', 5) +
  fill('M25 -4A25.500 25.500 0 0 1 -6 24.500Q18 16 25 -4Z', '#C0764A') +
  inked('M-23 4Q0 -20 23 4Q12 19 0 19T-23 4Z', C.white, 4.5) +
  dot(1, 3, 11, '#1A1430') +
  dot(-3, -2, 4, C.white) +
  line('M-17 -16Q0 -27 17 -15', '#2B2854', 8) +
  line('M-30.500 -9A32 32 0 0 1 -9 -30.500', C.white, 4);

export const inspector = () =>
  figureArt('free', { mood: 'keen' }) +
  at(158, 89, lens(), { size: 0.94 }) +
  arm({ joints: '164,162 230,196 214,158' });

// Whoever sleeps now is himself to blame.
export const ringing = () =>
  figureArt('free', { mood: 'joy' }) +
  arm({ joints: '164,162 214,158 262,104' }) +
  at(274, 96, at(-32, -5, bell.art()), { size: 1.42, turn: -16 }) +
  line('M238 178Q238 194 250 206M222 188Q222 210 238 226M306 176Q312 190 306 206', C.amberHi, 7);

export const split = () => figureArt('split');
