/*
 * These tests follow the contests on home: the player's own region on top and the list by day
 * below it. They change a contest, the clock or the network in the sandbox and then wait for home
 * to notice, often without a reload or a tap. Two stored values link them to the app: the contest
 * that the phone remembers having joined, and the last one whose end was shown. The first is
 * planted by `open`, the second is written by the app and read through `stored`.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { expectToStay, expectToStayAway } from './player.ts';

const own = (page: Page) => page.getByRole('region', { name: 'Your tournaments' });
/**
 * Returns the raw stored text, or null if nothing is there. Values are JSON, so a contest id comes
 * back with its quotes, as '"1019"'.
 */
const stored = (page: Page, key: string) =>
  page.evaluate((key) => localStorage.getItem(`preference ${key}`), key);

/** Opens home. `joined` is the contest that the phone remembers. */
async function open(page: Page, openAs: (phone: string, path?: string) => Promise<void>, joined?: string) {
  // The script runs again on each load, also on a reload. The mark in sessionStorage outlives the
  // reload and keeps the contest from being planted twice, which would undo what the app has
  // written since.
  await page.addInitScript((joined) => {
    if (joined && !sessionStorage.getItem('has joined')) {
      localStorage.setItem('preference joinedContestID', JSON.stringify(joined));
      sessionStorage.setItem('has joined', 'yes');
    }
  }, joined);
  await openAs(KABIR, '/home');
  // Callers may look at home right away, because this waits until the list has a card.
  await page
    .getByRole('button', { name: /^Open the tournament/ })
    .first()
    .waitFor();
}

test('home tells the end of the last contest until the player has seen it', async ({ page, openAs }) => {
  await open(page, openAs, '1019');
  await expect(own(page).getByText('FINISHED')).toBeVisible();
  // A player who leaves before the end has not been told.
  await own(page).getByRole('button').last().click();
  // Covers six seconds on the other page, so an announcement still running behind it would be
  // caught when it stored the id.
  await expectToStay(() => stored(page, 'latestCrownedContestID'), null, 6000);

  await page.goBack();
  await expect(own(page).getByText('Completed!')).toBeVisible();
  await expect.poll(() => stored(page, 'latestCrownedContestID')).toBe('"1019"');
  await expect(own(page).getByText('FINISHED')).toHaveCount(0);
  // Once the end has been told, the region moves on to the player's live contest, and the reload
  // below must not bring the finished one back.
  await expect(own(page).getByText('LIVE')).toBeVisible();
  await page.reload();
  await expect(own(page).getByText('LIVE')).toBeVisible();
  await expect(own(page).getByText('FINISHED')).toHaveCount(0);
});

test('who was thrown out is not congratulated on home, whatever was paid', async ({
  page,
  openAs,
  sandbox,
}) => {
  const disqualification = { banned: false, longReason: 'Smurfing', reasons: ['smurfing'] };
  // The contest is one that the player won, so there would be something to congratulate on. The
  // disqualification has to prevail.
  await sandbox.control('setPlayer', { contest: 'won', phone: KABIR, disqualification });
  await open(page, openAs, '1019');
  await expect(own(page).getByText('Disqualified')).toBeVisible();
  await expectToStayAway(own(page).getByText('Completed!'), 3000);
  // The end still counts as seen, so the card goes away just as after a win.
  await expect.poll(() => stored(page, 'latestCrownedContestID')).toBe('"1019"');
  await expect(own(page).getByText('Disqualified')).toHaveCount(0);
});

test('home draws its list only while no page covers it', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/tournament?id=1002');
  // A plain selector also counts elements that are not visible, which is needed here since home
  // lies behind the tournament's page.
  const cards = page.locator('[data-place=days] li');
  await expect(cards).toHaveCount(3);
  // The count must hold at 3 and not merely pass through it while the list is growing.
  await expectToStay(() => cards.count(), 3);
  await page.goBack();
  await expect.poll(() => cards.count()).toBeGreaterThan(20);
});

test('home keeps up with the contests while the player is elsewhere', async ({ page, sandbox, openAs }) => {
  await open(page, openAs);
  await page
    .getByRole('button', { name: /^Open the tournament/ })
    .first()
    .click();
  await expect(page).toHaveURL(/tournament\?id=/);
  // Changed while home is covered. Nothing is reloaded afterwards, so home has to have the news by
  // itself when the player returns.
  await sandbox.control('setPlayer', { contest: 'full', phone: KABIR });
  await page.goBack();
  await expect(own(page).getByText('Starts in')).toBeVisible();
});

test("a list that fails is there soon without a touch, and the player's contests stay", async ({
  page,
  sandbox,
  openAs,
}) => {
  // Only the first request fails. The list can then appear solely because the app asks again, as
  // the test taps nothing.
  await sandbox.control('failNext', { operation: 'getTimeSlottedContestGroup', error: 'Down', times: 1 });
  await openAs(KABIR, '/home');
  await expect(page.getByText('Failed to load contests')).toBeVisible();
  await expect(own(page).getByText('LIVE')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
});

test("home goes on asking until it knows that the player's contest has begun, and calls them into it once", async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setPlayer', { contest: 'full', phone: ISHAAN });
  await openAs(ISHAAN, '/home');
  await expect(own(page).getByText('Starts in')).toBeVisible();
  // For a while the phone's clock is ahead.
  await sandbox.control('setTimeError', { seconds: 20 * 60 });
  await expect(own(page).getByText('Starts in 0s')).toBeVisible();
  await sandbox.control('setTimeError', { seconds: 0 });
  await expect(own(page).getByText('Starts in 0s')).toBeHidden();
  // The next answer is cut off, so the app can learn of the start only by asking once more.
  await sandbox.control('failNext', { operation: 'homeScreenUserContest', cut: true });
  // 903 seconds: three past the quarter of an hour, which brings the contest beyond its start.
  await sandbox.control('moveClock', { seconds: 15 * 60 + 3 });
  await expect(own(page).getByText('LIVE')).toBeVisible();
  await expect(page.getByText('Start your game now!')).toBeVisible();
  const call = ['heavy', 'heavy', 'heavy', 'heavy'];
  await expect.poll(() => sandbox.sink('vibrations')).toEqual(call);
  await sandbox.comeBack();
  // Coming back to a contest already known to be live must not call again, so the four stay four.
  await expectToStay(() => sandbox.sink('vibrations'), call);
});

test('a tournament that can be joined makes room on home for the next one when it begins', async ({
  page,
  openAs,
  sandbox,
}) => {
  await openAs(ISHAAN, '/home');
  // Looked up anew at each check, so it means whichever card is first at that moment. That is how
  // the checks below can see one tournament give way to the next.
  const first = page.locator('[data-place=days]').getByRole('listitem').first();
  await expect(first).toContainText('Starts in');
  await sandbox.control('moveClock', { seconds: 45 });
  await expect(first).not.toContainText('Starts in');
  // Each phone waits up to 15 s before it asks.
  await expect(first).toContainText('Starts in', { timeout: 35_000 });
});

test('home loads its list once when the player comes back after a start', async ({
  page,
  openAs,
  sandbox,
}) => {
  await open(page, openAs);
  await sandbox.control('setPhone', { isInForeground: false });
  await sandbox.control('moveClock', { seconds: 45 });
  // The order matters: the load from the start is forgotten while the app is in the background, so
  // what is counted comes from the return alone.
  await sandbox.control('forgetRequests');
  await sandbox.control('setPhone', { isInForeground: true });
  const loads = async () => (await sandbox.requestsOf('getTimeSlottedContestGroup')).length;
  await expect.poll(loads).toBe(1);
  // A return and a start that fell due meanwhile could each cause a load. Five more seconds show
  // that they end up as one.
  await expectToStay(loads, 1, 5000);
});
