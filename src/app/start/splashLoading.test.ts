/*
 * Steps a fresh state through afterTick and checks the message and the rounded progress.
 */
import { expect, test } from 'vitest';
import { afterTick, SplashLoadingState } from './splashLoading.ts';

// Ten additions of 0.02 end just below 0.2, so tick 10 still shows message 1.
test.each([
  [1, 0, '2%'],
  [10, 1, '20%'],
  [11, 2, '22%'],
  [50, 10, '100%'],
  [60, 10, '100%'],
])('the splash at tick %i shows message %i', (ticks, message, progress) => {
  const messages = Array.from({ length: 29 }, (_, place) => `${place}`);
  let state = SplashLoadingState();
  for (let tick = 0; tick < ticks; tick += 1) state = afterTick(state, messages);
  expect(state.message).toBe(`${message}`);
  expect(`${Math.round(state.progress * 100)}%`).toBe(progress);
});
