import type { Browser } from '@playwright/test';
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { moveShow } from './moveShow.ts';
import { checkout, expectToStayAway, joinDrawer, joinShow, key, tapAgain, topPage } from './player.ts';
import { secondPhone } from './secondPhone.ts';

test.use({ viewport: { width: 915, height: 412 } });

const QUICK = '/home/gameHome/quickTwistTournaments';
const nothing = { bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 };

const card = (page: Page, fee: string) => topPage(page).getByRole('article').filter({ hasText: fee });

const openTwist = (sandbox: Sandbox, config: object = {}) =>
  sandbox.control<{ id: string }>('openTwist', {
    bots: 2,
    entryFee: 21,
    minPlayersToStart: 4,
    maxPlayers: 10,
    kickOffWaitTimeInSeconds: 15,
    ...config,
  });

async function joinElsewhere(browser: Browser, sandbox: Sandbox, fee: number) {
  const other = await secondPhone(browser, sandbox, ISHAAN);
  await other.goto(QUICK);
  await joinShow(other, fee);
  await other.context().close();
}

test('a player joins a live show from home, and it starts by itself', async ({
  page,
  browser,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...nothing, deposit: 100 });
  await sandbox.control('setBalances', { phone: ISHAAN, ...nothing, deposit: 100 });
  const { id } = await openTwist(sandbox, { kickOffWaitTimeInSeconds: 50 });
  await openAs(KABIR, '/home');
  await page.getByRole('button', { name: /Live tournaments/ }).click();
  await key(page, /^QUICK/).click();
  await expect(card(page, '₹21')).toContainText(/2 \/ 4.*₹75.*Waiting for 2 players/);
  await expect(topPage(page).getByText('₹100', { exact: true })).toBeVisible();
  await joinShow(page, 21);
  await expect(topPage(page)).toContainText('3 of 10 players');
  await joinElsewhere(browser, sandbox, 21);
  await expect(topPage(page)).toContainText('4 of 10 players');
  await expect(topPage(page)).toContainText(/Starts in.*\d+s/);
  await key(page, 'Leave').click();
  await expect(page.getByText("You can't leave this tournament")).toBeVisible();
  await key(page, 'Help').click();
  await key(page, 'Read aloud').click();
  await expect(key(page, 'Stop reading')).toBeVisible();
  await moveShow(sandbox, id, -3);

  await expect(page.getByRole('heading', { name: /^Round 1/ })).toBeVisible();
  await expect(key(page, 'Stop reading')).toHaveCount(0);
  expect(await sandbox.requestsOf('joinTwistTournament')).toHaveLength(2);
  await page.goBack();
  await expect(topPage(page).getByText('₹79', { exact: true })).toBeVisible();
  await expect(card(page, '₹21').or(topPage(page).getByRole('article').first())).toContainText('View');
});

test('what is missing is paid in the same drawer, and leaving gives each wallet back what it paid', async ({
  page,
  sandbox,
  openAs,
}) => {
  const purse = { ...nothing, bonus: 5, deposit: 18 };
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openTwist(sandbox, { entryFee: 50, bonusUsagePercentage: 0.1, maxPlayers: 9 });
  await openAs(KABIR, QUICK);
  const fee = card(page, '/ 4').getByRole('button', { name: 'Join for ₹50' });
  await fee.click();
  await expect(joinDrawer(page)).toContainText('Need ₹27 more');
  await expect(joinDrawer(page)).not.toContainText('% OFF');
  await key(page, 'Pay ₹27').click();
  await checkout(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(joinDrawer(page)).toContainText('Payment was cancelled');
  await expect(key(page, 'Pay ₹27')).toBeEnabled();
  await expect(joinDrawer(page).getByRole('alert')).toBeInViewport({ ratio: 1 });
  await expect
    .poll(async () => JSON.stringify(await sandbox.sink('native')))
    .toContain('"add_cash_with_join_contest",{"state":"cancelled","amount":27,"provider":"juspay"}');

  await tapAgain(key(page, 'Pay ₹27'));
  await key(checkout(page), 'Pay').click();
  await expect(key(page, 'Leave')).toBeVisible();
  expect(await sandbox.requestsOf('joinTwistTournament')).toHaveLength(1);
  await key(page, 'Leave').click();
  await key(page, 'No').click();
  expect(await sandbox.requestsOf('leaveTwistTournament')).toHaveLength(0);
  await tapAgain(key(page, 'Leave'));
  await tapAgain(key(page, 'Yes'));
  await expect(fee).toBeVisible();
  await expect(page.getByText('₹50 is back in your wallet')).toBeVisible();
  await page.goto('/home?homeScreenTab=wallet');
  await expect(topPage(page)).toContainText('Bonus Cash5');
  await expect(topPage(page)).toContainText('Unutilised Amount₹45');
});

test('a deposit on its way is known after a restart, and the drawer says Join once it has come', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setBalances', { phone: KABIR, ...nothing });
  await openTwist(sandbox, { entryFee: 50 });
  await openAs(KABIR, QUICK);
  const fee = card(page, '/ 4').getByRole('button', { name: 'Join for ₹50' });
  await fee.click();
  await key(page, 'Pay ₹50').click();
  await key(checkout(page), 'Pay, late').click();
  await expect(joinDrawer(page)).toContainText('We are processing your payment');
  await page.reload();
  await fee.click();
  await expect(joinDrawer(page)).toContainText('Your deposit of ₹50 is not confirmed yet');
  await sandbox.control('moveClock', { seconds: 30 });
  await sandbox.comeBack();
  await expect(joinDrawer(page)).toContainText('Your deposit of ₹50 was successful');
  await key(joinDrawer(page), 'Join').click();
  await expect(page).toHaveURL(/tournamentPage\?id=/);
  expect(await sandbox.requestsOf('createJuspayOrderForRMG')).toHaveLength(1);
});

test('a card that moves up under the finger does not take the tap that was meant for another', async ({
  page,
  sandbox,
  openAs,
}) => {
  const first = await openTwist(sandbox, { entryFee: 31 });
  await openTwist(sandbox, { entryFee: 32 });
  await openAs(KABIR, QUICK);
  const above = key(page, 'Join for ₹31');
  const below = key(page, 'Join for ₹32');
  await above.scrollIntoViewIfNeeded();
  await expect(below).toBeAttached();
  const former = (await above.elementHandle())!;
  await below.evaluate(
    (key, former) =>
      new MutationObserver((_, changes) => {
        if (former.isConnected) return;
        changes.disconnect();
        key.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
      }).observe(document, { childList: true, subtree: true }),
    former,
  );
  await sandbox.control('mergeDocument', {
    key: `twist/tournaments/${first.id}`,
    data: { startsAt: new Date().toISOString() },
  });
  await expect(above).toHaveCount(0);
  await expectToStayAway(joinDrawer(page), 500);
  await below.click();
  await expect(joinDrawer(page)).toBeVisible();
});

test('four kinds of games can be chosen, two quick taps both count, and a fifth is refused', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openTwist(sandbox);
  await openAs(KABIR, QUICK);
  await joinShow(page, 21);
  await expect(topPage(page)).toContainText('What interests you?');
  await topPage(page).evaluate((main) => {
    for (const kind of ['Math', 'Numbers'])
      [...main.querySelectorAll('button')].find(({ textContent }) => textContent === kind)!.click();
  });
  await expect(topPage(page)).toContainText('2/4');
  await expect(topPage(page).locator('li h2').first()).toHaveText('Zorad Iviv');
  await key(page, 'Sports').click();
  await key(page, 'Cricket').click();
  await key(page, 'Memory').click();
  await expect(topPage(page)).toContainText('4/4');
  await expect(key(page, 'Memory')).toHaveAttribute('aria-pressed', 'false');
  expect(await sandbox.control('readDocument', { key: 'twist/users/1001' })).toMatchObject({
    gamePreferences: ['math', 'numbers', 'sports', 'cricket'],
  });
});

test('lists that failed to load can be loaded again', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setPhone', { faults: { documents: 'fail' } });
  await openAs(KABIR, QUICK);
  await expect(page.getByText('Unable to load Quick Tournaments')).toBeVisible();
  await sandbox.control('setPhone', { faults: {} });
  await key(page, 'Retry').click();
  await expect(key(page, 'Join for ₹10').first()).toBeVisible();
});

test('a link opens the list of shows, and a player who is taken out of a show comes back to it', async ({
  page,
  sandbox,
  openAs,
}) => {
  const { id } = await openTwist(sandbox);
  await openAs(KABIR);
  await key(page, 'Menu').waitFor();
  await sandbox.control('tellPhone', {
    event: 'link',
    data: 'https://tarvelin.example/quickTwistTournaments',
  });
  await expect(page.getByRole('tab', { name: 'QUICK' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: 'PRACTICE' }).click();
  await page.goBack();
  await expect(key(page, /^MEGA/)).toBeVisible();
  await key(page, /^QUICK/).click();
  await joinShow(page, 21);
  // While the own show waits, a dot on the home of shows says so.
  await page.goBack();
  await page.goBack();
  await expect(key(page, /^QUICK/).getByRole('img', { name: 'You are in a tournament' })).toBeVisible();
  await key(page, /^QUICK/).click();
  await key(page, 'View').click();
  await expect(key(page, 'Leave')).toBeVisible();
  await sandbox.control('mergeDocument', { key: 'twist/users/1001', data: { instantTournamentId: null } });
  await expect(topPage(page)).toContainText('You are no longer in this tournament');
  await key(page, 'To the tournaments').click();
  await expect(key(page, 'Join for ₹21')).toBeVisible();
  expect(id).toBeTruthy();
});
