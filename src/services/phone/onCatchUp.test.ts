/*
 * Drives a test phone through background and network changes and counts how often the work runs.
 */
import { expect, test } from 'vitest';
import { TestPhone } from '../../testing/phone.ts';
import { onCatchUp } from './onCatchUp.ts';

test('the app catches up after a time in the background and after one without network', () => {
  const phone = new TestPhone();
  let times = 0;
  const stop = onCatchUp(phone.container, () => (times += 1));
  // The listeners take the phone to be online at first, so this is no change.
  phone.setNetwork(true);
  phone.setForeground(false);
  expect(times).toBe(0);
  phone.setForeground(true);
  expect(times).toBe(1);
  phone.setNetwork(false);
  phone.setNetwork(true);
  expect(times).toBe(2);
  stop();
  phone.setForeground(true);
  expect(times).toBe(2);
});
