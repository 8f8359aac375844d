import { expect, test } from 'vitest';
import { isNewerVersion } from './isNewerVersion.ts';
import { updateFor } from './updateFor.ts';

test.each([
  { build: '6', latest: 7, minimum: undefined, update: 'offered' },
  { build: '7', latest: 7, minimum: undefined, update: 'none' },
  { build: '8', latest: 7, minimum: undefined, update: 'none' },
  { build: 'abc', latest: 7, minimum: undefined, update: 'none' },
  { build: '6', latest: undefined, minimum: undefined, update: 'none' },
  { build: '6', latest: undefined, minimum: 7, update: 'needed' },
  { build: '6', latest: 7, minimum: 5, update: 'offered' },
  // Refused without a number, or without one of its own: nothing else helps.
  { build: '6', latest: 7, minimum: Number.POSITIVE_INFINITY, update: 'needed' },
  { build: 'abc', latest: 7, minimum: 7, update: 'needed' },
])('build $build, latest $latest, minimum $minimum: $update', ({ build, latest, minimum, update }) => {
  expect(updateFor(build, latest, minimum)).toBe(update);
});

test.each([
  ['2.0', '1.9.9', true],
  ['1.9.9', '2.0', false],
  ['1.10.0', '1.9.0', true],
  ['1.0', '1.0.0', false],
  ['1.0.1', '1.0', true],
])('%s after %s is newer: %s', (version, before, isNewer) => {
  expect(isNewerVersion(version, before)).toBe(isNewer);
});
