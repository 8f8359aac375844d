/*
 * Feeds three kinds of failed reply through a fake port and checks what `call` rejects with, and
 * that a method without arguments sends null under its channel name.
 */
import { expect, test, vi } from 'vitest';
import { createAndroidUtilsAPI } from './native.ts';

test.each([
  [
    null,
    {
      code: 'channel-error',
      message: expect.stringMatching(/channel: ".+app\.AndroidUtilsAPI\.isTablet"\.$/),
    },
  ],
  [[null], { code: 'null-error' }],
  [['E1', 'bad', null], { code: 'E1', message: 'bad' }],
])('the reply %j is an error', async (reply, error) => {
  const send = vi.fn(async () => reply);
  await expect(createAndroidUtilsAPI({ send }).isTablet()).rejects.toMatchObject(error);
  expect(send).toHaveBeenCalledWith(expect.stringContaining('isTablet'), null);
});
