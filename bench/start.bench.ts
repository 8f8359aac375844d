/*
 * Measures what home costs a player who is already signed in: the longest task on the way there,
 * and the memory in use once it is open. Both rows go through `home`, which prepares a new page,
 * opens the app and returns when the greeting is visible.
 */
import type { Page } from '@playwright/test';
import { signIn, test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { newPhone, row } from './measure.ts';

/** Runs in the page and notes the length of each long task in `window.tasks`. */
function watchTasks(): void {
  const tasks: number[] = [];
  Object.assign(window, { tasks });
  // `buffered` also delivers long tasks from before the observer began.
  new PerformanceObserver((list) => tasks.push(...list.getEntries().map(({ duration }) => duration))).observe(
    {
      type: 'longtask',
      buffered: true,
    },
  );
}

/**
 * The 0 is for a run without long tasks, as `Math.max()` of nothing is -Infinity.
 */
const longestTask = (page: Page) =>
  page.evaluate(() => Math.max(0, ...(window as unknown as { tasks: number[] }).tasks));

test('weight of home', async ({ browser, address, sandbox }) => {
  const home = async () => {
    const page = await newPhone(browser);
    // Init scripts run before the page's own, so loading is watched from its start.
    await page.addInitScript(watchTasks);
    await signIn(page, sandbox, KABIR);
    await page.goto(address);
    await page.getByRole('heading', { name: 'Hey Kabir!' }).waitFor();
    return page;
  };

  await row('longest task on the way to home', async () => {
    const page = await home();
    const longest = await longestTask(page);
    await page.context().close();
    return longest;
  });

  await row('memory of home', async () => {
    const page = await home();
    const devTools = await page.context().newCDPSession(page);
    await page.waitForTimeout(2000);
    // Without this, garbage not yet collected would count as memory of home.
    await devTools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devTools.send('Runtime.getHeapUsage');
    await page.context().close();
    return usedSize / 1e6;
  });
});
