/*
 * Checks that the game of recalled colours flashes its grid in full, even while the page is
 * blocked, and that a practice clock runs by then. nextGrid waits inside the page for the next
 * flash and reports which places lit up and how much of the flash was lost. It has to be called
 * before the touch that brings the new grid, so the tests keep its promise and await it later.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { keysInSight } from './puzzles.ts';

test.use({ viewport: { width: 640, height: 360 }, contextOptions: { reducedMotion: 'reduce' } });

/**
 * One frame at 60 per second, 16.7 ms rounded up.
 */
const FRAME_MS = 17;

/** The places whose colours flash up in the next grid. The page is busy just as they appear. */
const nextGrid = (page: Page, busyMs = 0) =>
  page.evaluate(
    (busyMs) =>
      new Promise<{ places: number[]; lostMs: number }>((resolve) => {
        const keys = () => [...document.querySelectorAll('main button[aria-label]')];
        // Zero means that no new grid has come yet. Once set, it keeps later changes from blocking
        // the page again.
        let freeAt = 0;
        const busy = new MutationObserver((changes) => {
          // Only a new grid takes something away.
          if (freeAt || !changes.some(({ removedNodes }) => removedNodes.length)) return;
          freeAt = performance.now() + busyMs;
          // The empty loop blocks the page's main thread on purpose.
          while (performance.now() < freeAt);
        });
        busy.observe(keys()[0]!.parentElement!, { childList: true, subtree: true });
        const look = async ({ animationName, target }: AnimationEvent) => {
          if (!animationName.includes('flash')) return;
          // Several keys flash together, and the first event is enough to answer for all of them.
          document.removeEventListener('animationstart', look);
          busy.disconnect();
          const names = keys().map((key) => key.getAttribute('aria-label')!);
          // An animation has a start time only once it is ready. It is on the same scale as
          // performance.now(), so a start at 1000 with the page free at 1300 means 300 ms lost.
          const { startTime } = await (target as Element).getAnimations()[0]!.ready;
          resolve({
            places: names.flatMap((name, place) => (name.includes(' ') ? [place] : [])),
            lostMs: freeAt - Number(startTime),
          });
        };
        document.addEventListener('animationstart', look);
      }),
    busyMs,
  );

test('colours are recalled for points, and flash up in full however busy the phone is', async ({
  page,
  address,
}) => {
  await page.goto(`${address}/gallery.html?frame=one&piece=GameRound&state=recallColors 4`);
  await keysInSight(page).first().waitFor();
  let grid = nextGrid(page);
  for (const points of [1, 3, 7, 14, 24, 23]) {
    const { places, lostMs } = await grid;
    expect(places).toHaveLength(3);
    expect(lostMs).toBeLessThan(FRAME_MS);
    // Not awaited here: the page must be watching before the last touch brings the next grid.
    grid = nextGrid(page, 300);
    // Touching all three places that flashed scores. For 23, the one of the four that stayed dark
    // is touched instead: with 0, 1 and 3 lit, that is 2.
    const touches = points === 23 ? [[0, 1, 2, 3].find((place) => !places.includes(place))!] : places;
    for (const place of touches)
      await keysInSight(page).nth(place).dispatchEvent('pointerdown', { button: 0 });
    await expect(page.getByLabel(`Score: ${points}`, { exact: true })).toBeVisible();
  }
  expect((await grid).places).toHaveLength(3);
});

test('in a practice the colours flash up once its time runs', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/gameHome/tryGamePage?miniGameId=recallColors&difficulty=1');
  await keysInSight(page).first().waitFor();
  await nextGrid(page);
  expect(await page.getByRole('time').last().innerText()).not.toBe('30');
});
