/*
 * Checks the button around one second: 0.4 is cut to 0, so it is ready.
 */
import { expect, test } from 'vitest';
import { retryState } from './retryState.ts';

test.each([
  [30, 'Retry in 30 seconds', false],
  [1, 'Retry in 1 seconds', false],
  [0.4, 'Retry', true],
])('%d seconds before the next try', (left, label, isReady) => {
  expect(retryState(left)).toEqual({ label, isReady });
});
