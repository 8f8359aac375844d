import { expect, test } from 'vitest';
import { templatesIn } from '../../services/language/localization.ts';
import { timeLeft } from './timeLeft.ts';

const HOUR = 3_600_000;

test.each([
  [48, 'Valid for 2 days'],
  [36, 'Valid for 1 day'],
  [5, 'Valid for 5h 0m'],
  [0, 'Valid for 0s'],
  [-1, undefined],
])('%d hours before the end', (hours, text) => {
  const left = timeLeft(hours * HOUR, 0, 'd,h,m,s');
  expect(left && templatesIn('en-US')(...left.text).replace('~1~', left.count)).toBe(text);
});
