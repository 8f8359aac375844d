import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { expectRows, row, slowDown, tapToPaint } from './measure.ts';

const CARD = '[role=tabpanel] section';
const ROWS = 2000;

/** Answers with the first page of the history repeated to 2,000 rows. */
const lengthen = (page: Page) =>
  page.route('**/query', async (route) => {
    if (route.request().postDataJSON()?.operationName !== 'rmgWalletTransactions') return route.fallback();
    const answer = await route.fetch();
    const { data } = await answer.json();
    const { edges } = data.me.rmgWalletTransactions;
    data.me.rmgWalletTransactions.edges = Array.from({ length: ROWS }, (_, place) => {
      const { cursor, node } = edges[place % edges.length];
      const turn = Math.floor(place / edges.length);
      const { cashBattleID, ...others } = node.data;
      const ids = cashBattleID ? { ...others, cashBattleID: `${cashBattleID}-${turn}` } : others;
      return { cursor, node: { ...node, id: `${node.id}-${turn}`, data: ids } };
    });
    return route.fulfill({ response: answer, json: { data } });
  });

/** Flings the list for three seconds and gives the longest time for which the page could not answer. */
const longestTask = (page: Page) =>
  page.evaluate(
    (card) =>
      new Promise<number>((resolve) => {
        let longest = 0;
        const observer = new PerformanceObserver((tasks) => {
          for (const { duration } of tasks.getEntries()) longest = Math.max(longest, duration);
        });
        observer.observe({ type: 'longtask' });
        let view = document.querySelector(card)?.parentElement;
        while (view && getComputedStyle(view).overflowY !== 'auto') view = view.parentElement;
        const begun = performance.now();
        const fling = () => {
          view?.scrollBy(0, 120);
          if (performance.now() - begun < 3000) return requestAnimationFrame(fling);
          return setTimeout(() => {
            observer.disconnect();
            resolve(longest);
          }, 100);
        };
        fling();
      }),
    CARD,
  );

test('history', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home?homeScreenTab=wallet');
  const entry = page.getByRole('button', { name: 'Transaction History' });
  await entry.waitFor();
  await page.waitForLoadState('networkidle');
  await row('opening the history', async () => {
    const time = await tapToPaint(page, entry, CARD);
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: 'Back' }).tap();
    await page.locator(CARD).first().waitFor({ state: 'detached' });
    await page.waitForTimeout(1000);
    return time;
  });

  await lengthen(page);
  await page.goto('/home/cashTransactions');
  await expectRows(page, CARD, ROWS);
  await row('longest task while 2,000 rows are flung', () => longestTask(page));
});
