// A hand that shows where to touch. Its finger's tip is at 0, 0.
import { C, fill, inked, line } from './draw.mjs';

export const finger =
  inked('M2 60H28V112H2Z', C.amber, 6) +
  fill('M18 70H25V112H18Z', C.amberLo) +
  inked('M-3 58H33V72H-3Z', C.indigo, 6) +
  inked(
    'M-9 8Q-9 -3 0 -3T9 8V28Q16 22 21 29Q28 25 31 33Q38 31 39 40V52Q38 64 27 66H3Q-9 64 -15 52L-25 40Q-28 31 -21 29Q-15 29 -9 38Z',
    '#C0764A',
    6,
  ) +
  line('M9 30V42M21 32V43M31 36V44', '#96522F', 3.6) +
  line('M-3 7V26', '#E39F6C', 4);
