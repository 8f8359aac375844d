/*
 * Takes players through the daily reward: a newcomer's first two days, the celebration after two
 * weeks, and a claim that fails. The sandbox sets the day, moves the clock and makes requests
 * fail, while the page is used as a player would use it. Besides what is on the screen, the tests
 * count claims and ledger entries, so a reward given twice would be noticed.
 */
import { KABIR, NEWCOMER } from '../sandbox/accounts/players.ts';
import { expect, type Page, test, wentBackTo } from './app.ts';
import { expectToStay, expectToStayAway, key, tapAgain } from './player.ts';
import { signInByHand } from './signInByHand.ts';

const tab = (page: Page, name: string) => page.getByRole('navigation').last().getByRole('button', { name });
const dialog = (page: Page) => page.getByRole('dialog', { name: 'Daily Rewards' });
const collect = (page: Page) => key(page, 'COLLECT');

/** The account of somebody who has just signed up and chosen a name. */
async function signUp(page: Page) {
  // Signing up passes through three steps in a fixed order: the phone number, the name and the
  // choice of language. The daily reward is left open for the caller to deal with.
  await page.goto('/');
  await signInByHand(page, NEWCOMER);
  await page.getByPlaceholder('Enter your username').fill('ravi12');
  await page.getByRole('button', { name: 'Confirm' }).click();
  const languages = page.getByRole('dialog').filter({ hasText: 'हिन्दी' });
  await languages.getByRole('button', { name: 'Continue' }).click();
}

test('a new player collects a reward on each of the first days', async ({ page, sandbox }) => {
  test.slow();
  await signUp(page);
  await dialog(page).getByRole('button', { name: 'Close' }).click();
  await tab(page, 'Earn').click();
  await dialog(page).getByRole('button', { name: "Let's GO" }).click();
  await expect(page.getByText('Every day holds a reward!', { exact: true })).toBeVisible();
  // Pictures requested from here on are late: those of the next day's section should have been
  // fetched before the reward is collected.
  const late: string[] = [];
  page.on('request', (request) => request.resourceType() === 'image' && late.push(request.url()));
  await collect(page).click();
  await expect(page.getByText('COLLECTED!')).toBeVisible();
  // The page closes by itself.
  await expect(page.getByText('till the next reward.')).toBeVisible();
  const nextDay = page.locator('section').filter({ hasText: 'Collect tomorrow!' });
  const shown = await nextDay
    .locator('img')
    .evaluateAll((pictures) => pictures.map((one) => (one as HTMLImageElement).currentSrc));
  // An empty list would let the next check pass without comparing anything.
  expect(shown).not.toEqual([]);
  expect(late.filter((picture) => shown.includes(picture))).toEqual([]);
  // One tap makes one claim, even though the page celebrates and closes afterwards.
  expect(await sandbox.requestsOf('claimReward')).toHaveLength(1);

  await tab(page, 'Account').click();
  await expect(page.locator('section').filter({ hasText: 'Bonus Cash' }).last()).toContainText('5');
  await page.getByRole('button', { name: 'Transaction History' }).click();
  await expect(page.getByText('Daily Reward - Bonus Cash')).toBeVisible();

  // Opened afresh on the same day, the page counts down to the next reward, and no dialog may
  // offer it again.
  await page.goto('/home?homeScreenTab=dailyRewards');
  await expect(page.getByText(/^\d\d:\d\d:\d\d$/).first()).toBeVisible();
  await expectToStayAway(page.getByRole('dialog'));

  // Left open overnight.
  await tab(page, 'Home').click();
  // The clock moves by 86,400 seconds, one whole day, while the app is in the background. Coming
  // to the front has to reveal the new day without a reload.
  await sandbox.control('setPhone', { isInForeground: false });
  await sandbox.control('moveClock', { seconds: 86_400 });
  await sandbox.control('setPhone', { isInForeground: true });
  await expect(dialog(page).getByText('DAY 2')).toBeVisible();
  await collect(page).click();
  await expect(dialog(page).getByText('Come back tomorrow for more!')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Close' }).click();
  await wentBackTo(page, 0);
  await page.reload();
  await expect(page.getByText('Hey ravi12!')).toBeVisible();
  await expectToStayAway(page.getByRole('dialog'));
  // Two days were collected, so the ledger holds exactly two entries in spite of the reloads.
  expect((await sandbox.control<unknown[]>('readLedger', { phone: NEWCOMER })).length).toBe(2);
});

test('two weeks of rewards are celebrated on a page that closes itself, and no other', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setDailyRewards', { phone: KABIR, day: 14 });
  // A newcomer has to get past a dialog for the language, as in signUp. The flag is set beforehand
  // because this test does not deal with one.
  await sandbox.control('setAccount', { phone: KABIR, flags: { hasSeenLanguageSelector: true } });
  await openAs(KABIR, '/home');
  await collect(page).click();
  await expect(page.getByText("Two weeks' bonus collected!")).toBeVisible();
  // The player leaves the celebration before it closes by itself. Whatever it had planned for its
  // end must not close the page opened next.
  await page.goBack();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  const settings = page.getByRole('heading', { name: 'Settings' });
  await expect(settings).toBeVisible();
  // Settings is watched for 4.5 seconds, to give a belated closing time to show itself.
  await expectToStay(() => settings.isVisible(), true, 4500);
});

test('a reward that failed is not celebrated, and can be collected again', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setAccount', { phone: KABIR, flags: { hasSeenLanguageSelector: true } });
  // Home's carousel data is held back for three seconds, so the claim and its failure can happen
  // while home is still loading.
  await sandbox.control('failNext', { operation: 'GetHomeCarouselData', delay: 3000 });
  await sandbox.control('failNext', { operation: 'claimReward', error: 'Not today' });
  await openAs(KABIR, '/home');
  await collect(page).click();
  await expect(page.getByText('Something went wrong claiming Day 10 reward')).toBeVisible();
  await expect(dialog(page).getByText('Just for you')).toBeVisible();
  // The prepared error is used up by the first claim, so the second one goes through.
  await tapAgain(collect(page));
  await expect(dialog(page).getByText('COLLECTED!')).toBeVisible();
  // Closed in the middle of the celebration, nothing is lost.
  await dialog(page).getByRole('button', { name: 'Close' }).click();
  // The reward was claimed before the dialog closed, so day 10 has to be listed even though the
  // celebration was cut short.
  await tab(page, 'Earn').click();
  await expect(page.getByRole('listitem').filter({ hasText: 'DAY 10' })).toBeVisible();
});
