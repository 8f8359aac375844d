/*
 * Joins a show filled with bots, presses a key of the game six times and saves a browser trace of
 * those presses. `BOTS`, `GAME` and `CSS` in the environment change the number of bots, the game
 * and the page's extra styles.
 */
import { writeFileSync } from 'node:fs';
import { test } from '../e2e/app.ts';
test.use({ viewport: { width: 915, height: 412 } });
test('trace', async ({ page, browser, sandbox, openAs }) => {
  // With 99 bots the show needs 100 players, so it cannot start before this one joins.
  const bots = Number(process.env.BOTS ?? 99);
  await sandbox.control('openTwist', { bots, maxPlayers: bots + 1, minPlayersToStart: bots + 1, kickOffWaitTimeInSeconds: 1, entryFee: 1, gameIds: [process.env.GAME ?? 'colorClash'], rounds: [{ gameRevealTimeInSeconds: 2, playTimeInSeconds: 40, leaderboardTimeInSeconds: 1 }] });
  await openAs('+919000000001', '/home/gameHome');
  await page.getByRole('button', { name: 'Join for ₹1', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Join' }).click();
  await page.getByLabel('Score: 0').waitFor();
  await page.waitForTimeout(1000);
  // Applied before tracing starts, so adding the styles is not in the trace.
  if (process.env.CSS) await page.evaluate((css) => { const sheet = new CSSStyleSheet(); sheet.replaceSync(css); document.adoptedStyleSheets = [sheet]; }, process.env.CSS);
  await browser.startTracing(page, { categories: ['devtools.timeline', 'blink.user_timing', 'toplevel', 'disabled-by-default-devtools.timeline'] });
  await page.evaluate(async () => {
    for (let i = 0; i < 6; i++) {
      // Looked up anew for each press, as the game may have replaced its buttons. Those inside an
      // `inert` part are passed over.
      const key = [...document.querySelectorAll('main button')].filter((b) => !b.closest('[inert]')).at(-1)!;
      // Shows up in the trace through `blink.user_timing` and marks where each press begins.
      performance.mark('t0');
      key.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
      await new Promise((r) => setTimeout(r, 500));
    }
  });
  writeFileSync('/tmp/rounds/trace.json', await browser.stopTracing());
});
