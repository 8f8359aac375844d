/*
 * Opens addresses through fake links and checks both the answer and whether the phone was asked to
 * open anything.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { openUrl } from './openUrl.ts';

// Parsing lowers the scheme's letters and drops leading spaces, so HTTPS passes while "
// javascript:" is still refused.
test.each([
  ['https://tarvelin.example/terms', true],
  ['mailto:help@tarvelin.example?subject=Hello', true],
  ['upi://pay?pa=a@b', true],
  ['HTTPS://tarvelin.example', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['data:text/html,hello', false],
  ['file:///sdcard/a', false],
  ['intent://scan/#Intent;end', false],
  ['no address', false],
])('%s opens: %s', async (url, opens) => {
  // The phone agrees to everything here, so a false can only come from the scheme.
  const links = { canOpen: async () => true, open: vi.fn(async () => {}) };
  const container = new Container([override(platformProvider, { links } as unknown as Platform)]);
  expect(await openUrl(container, url)).toBe(opens);
  expect(links.open).toHaveBeenCalledTimes(opens ? 1 : 0);
});
