/*
 * Checks that the key counts whole seconds and is ready below one: 0.4 is cut to 0.
 */
import { expect, test } from 'vitest';
import { retryState } from './retryState.ts';

test.each([
  [30, ['guard.retryIn', 30], false],
  [1, ['guard.retryIn', 1], false],
  [0.4, ['kit.retry'], true],
])('%d seconds before the next try', (left, label, isReady) => {
  expect(retryState(left)).toEqual({ label, isReady });
});
