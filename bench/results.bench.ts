/*
 * Measures the table of a running show while scores keep changing, and the way from a practice
 * card into its game. For the table, the test starts a show, finds out which players have a stored
 * result, and then overwrites random ones on a timer while frames are counted.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedWhile, row, slowDown, tapToPaint } from './measure.ts';
import { startShow } from './startShow.ts';

test.use({ viewport: { width: 915, height: 412 } });

const PLAYERS = 100;

/**
 * Kabir takes the remaining place, which makes 100 players.
 */
const SHOW = { games: ['colorClash'], bots: PLAYERS - 1, prize: { ranks: 25, amount: 20 } };

test('a table that changes', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  const { key: show } = await startShow(page, sandbox, { ...SHOW, seconds: [1, 2, 90] });
  await page.locator('li[aria-current]').waitFor({ timeout: 30_000 });
  // Tries the ids 1006 to 1105. A key without a document becomes an empty list, which flat() drops
  // below, so that changes go only to results that exist.
  const entries = await Promise.all(
    Array.from({ length: PLAYERS }, (_, place) => `${show}/leaderboard/round1/users/${1006 + place}`).map(
      async (key) => ((await sandbox.control('readDocument', { key })) ? [key] : []),
    ),
  );
  const keys = entries.flat();
  // At first the player's own result covers the table.
  await page.waitForTimeout(12_000);
  const change = () => {
    const key = keys[Math.floor(Math.random() * keys.length)]!;
    sandbox.control('mergeDocument', { key, data: { score: Math.floor(Math.random() * 60) } });
  };
  // One change every 50 ms makes the 20 a second that the row's name promises.
  const changes = setInterval(change, 50);
  await row('dropped frames while 20 of 100 players a second change places', () =>
    droppedWhile(page, () => page.waitForTimeout(4000)),
  );
  clearInterval(changes);
});

test('a practice', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/gameHome/practiceCenter');
  await slowDown(page);
  const card = 'button[aria-label="Practice Vovaz Ozire"]';
  await page.locator(card).waitFor();
  await page.waitForTimeout(2000);
  await row('tap on a practice card to the frame', async () => {
    const time = await tapToPaint(page, card, 'main time');
    await page.waitForTimeout(500);
    await page.goBack();
    await page.waitForTimeout(800);
    return time;
  });
});
