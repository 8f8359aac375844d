/*
 * Checks the tutorial film of a contest page from the first tap to its end, with the network under
 * the test's control. One flag decides whether requests for the film get through, so the same page
 * first hangs and then plays. Playback is judged by the video's own clock, read in seconds.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { expectToStay } from './player.ts';

test('a film shows how to play; it waits for the network, and leads back when it is over', async ({
  page,
  openAs,
}) => {
  let isOffline = true;
  // While offline the handler returns without answering the route, so the request stays open
  // instead of failing. The flag is read at each request, which is why the one made after Retry
  // goes through.
  await page.route('**/how_to/*.mp4', (route) => (isOffline ? undefined : route.continue()));
  await openAs(KABIR, '/home/tournament?id=1002');
  await page.getByRole('button', { name: 'How to play' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Play', exact: true }).click();

  const film = page.locator('video');
  const time = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect(film).toBeVisible();
  expect(await time()).toBe(0);
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  isOffline = false;
  await retry.click();
  await expect.poll(time).toBeGreaterThan(0.5);

  // A long touch stops it, a short one at the right goes on.
  const on = page.getByRole('button', { name: 'Next step', exact: true });
  await on.hover();
  await page.mouse.down();
  const held = await time();
  // The 0.2 s of tolerance is for frames that still play between the press and the reading of the
  // clock.
  await expectToStay(async () => (await time()) < held + 0.2, true, 700);
  await page.mouse.up();
  await expect.poll(time).toBeGreaterThan(held + 0.3);
  await on.click();
  await expect(film).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Game Mode' })).toBeVisible();
});
