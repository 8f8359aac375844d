/*
 * These browser tests drive the wallet's transaction history as a player and as an organiser. Most
 * of them set up balances or failures through the sandbox before or during the visit, open the app
 * with `openAs`, and compare what the cards show with the sums expected. The later ones watch the
 * long list itself: how many pages it asks for, whether it recovers when a page fails, and whether
 * its lines keep their place. Requests are read back from the sandbox, so a test sees what was
 * sent as well as what was drawn.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, scrollDownTo, test } from './app.ts';
import { checkout, expectToStay, key, topPage } from './player.ts';

const HISTORY = '/home/cashTransactions?homeScreenTab=wallet';

/**
 * Finds cards by the button inside them, since a section has no name of its own here. The name
 * matches as a part of the text, and several cards can share it, hence the `first()` at many
 * calls.
 */
const card = (page: Page, name: string) =>
  page
    .getByRole('tabpanel', { name: 'All Transactions' })
    .locator('section')
    .filter({ has: page.getByRole('button', { name }) });
const openHistory = (page: Page) => page.getByRole('button', { name: 'Transaction History' }).click();

test('a withdrawal is one card, on its way and after it came back', async ({ page, openAs, sandbox }) => {
  await openAs(KABIR, '/home?homeScreenTab=wallet');
  // `exact` is needed because names match by substring, so a longer name that contains this word
  // would match too.
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click();
  await page.getByLabel('Withdrawal Amount').fill('300');
  await page.getByLabel('Enter UPI ID').fill('fail@test');
  await page.getByLabel('Enter name on UPI').fill('Asha Rao');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: 'Close' }).last().click();

  await openHistory(page);
  const placed = card(page, 'Withdrawn from Wallet').first();
  await expect(placed).toContainText('In Progress- ₹ 300');
  await placed.getByRole('button').click();
  // The ₹ 300 is split in two: 210 to the player and 90, which is 30%, as TDS. The texts run
  // together because the text of neighbouring elements is joined without spaces.
  await expect(placed).toContainText('Winnings Cash₹ 210TDS₹ 90Transaction ID');
  await placed.getByRole('button', { name: 'Transaction ID' }).click();
  await expect(page.getByText('Transaction ID copied')).toBeVisible();

  // The withdrawal gets its result only as the sandbox's clock moves on. The test then leaves the
  // history and opens it again to read the new state.
  await sandbox.control('moveClock', { seconds: 10 });
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/homeScreenTab=wallet/);
  await openHistory(page);
  const returned = card(page, 'Withdrawal Failed').first();
  await expect(returned).toContainText('+ ₹ 0');
  await expect(page).toHaveURL(/cashTransactions/);
  await page.reload();
  // A locator is looked up anew at each use, so `returned` also works on the reloaded page. This
  // shows that the failed state comes from stored data and not from what the page still held.
  await expect(returned).toContainText('+ ₹ 0');
});

test('a player who adds ₹1,000 reads the same sums in account, history, menu and live shows', async ({
  page,
  openAs,
  sandbox,
}) => {
  // The sums below follow from these. The ₹1,000 joins winnings of 300, and the bonus of 5 grows
  // by 50 to 55. The earnings of 1,200 must show up in none of the totals.
  const others = { bonus: 5, deposit_bonus: 0, deposit: 0, winnings: 300, earnings: 1200 };
  await sandbox.control('setBalances', { phone: KABIR, ...others });
  await openAs(KABIR, '/home/addCash?homeScreenTab=wallet');
  await page.getByRole('button', { name: '₹1,000' }).click();
  await page.getByRole('main').getByRole('button', { name: /^Pay/ }).click();
  await key(checkout(page), 'Pay').click();
  await key(page, 'Continue').click();
  await expect(topPage(page)).toContainText(/Unutilised Amount₹1,000.*Winnings Cash₹300.*Bonus Cash55/);

  await openHistory(page);
  const deposit = card(page, 'Added cash to Wallet').first();
  await expect(deposit).toContainText('+ ₹ 1,000');
  await deposit.getByRole('button').click();
  // The payment is split into 781.25 and 218.75, which make 1,000 again. The bonus of 50 comes on
  // top of it.
  await expect(deposit).toContainText('Deposit Cash₹ 781.25Deposit Bonus₹ 218.75Bonus Cash+ ₹ 50');
  // A full load, so the menu's sum is fetched afresh and not left over from the payment.
  await page.goto('/home');
  await key(page, 'Menu').click();
  // 1,000 + 300 + 55 = 1,355: here the bonus counts.
  await expect(page.getByRole('dialog', { name: 'Menu' })).toContainText('Cash and bonus₹1,355');
  await page.goto('/home/gameHome/quickTwistTournaments');
  // 1,000 + 300 = 1,300: here the bonus is left out. `exact` keeps a longer text with the same
  // digits from passing.
  await expect(topPage(page).getByText('₹1,300', { exact: true })).toBeVisible();
});

test('a page of the list that fails leaves the others in place', async ({ page, openAs, sandbox }) => {
  await openAs(KABIR, HISTORY);
  const newest = card(page, 'Won from Tournament').first();
  await expect(newest).toBeVisible();
  // Set only after the first page is drawn, so that the failure hits a later one. The number is
  // high so that attempts the app makes by itself fail as well, until `stopFailing`.
  await sandbox.control('failNext', { operation: 'rmgWalletTransactions', error: 'Not now', times: 20 });
  const retry = page.getByRole('button', { name: 'Retry' });
  // One turn of the wheel may end before the list has grown, so the scrolling is repeated until
  // the key is seen. The short timeout inside lets the next turn come soon.
  await expect(async () => {
    // Wheel events go to whatever lies under the mouse, so it must be over the list first.
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, 2000);
    await expect(retry).toBeInViewport({ timeout: 500 });
  }).toPass();
  await sandbox.control('stopFailing');
  await retry.click();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(card(page, 'Sign up bonus')).toBeInViewport({ timeout: 500 });
  }).toPass();
  // Far more than the list is long; scrolling stops at the top. The newest card must still be
  // there after the failure.
  await page.mouse.wheel(0, -100_000);
  await expect(newest).toBeInViewport();

  await page.getByRole('tab', { name: 'Deposits' }).click();
  await expect(page.getByRole('button', { name: 'Deposit Pending' }).first()).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Deposit Failed' }).first()).toBeDisabled();
});

test("an organiser's history has only the earnings", async ({ page, openAs, sandbox }) => {
  await openAs(ISHAAN, '/home/cashTransactions?creatorTransaction=true');
  await expect(page.getByText('+ ₹ 1,200')).toBeVisible();
  // A count of 0 would also hold on an empty page, which is why the sum is awaited first.
  await expect(page.getByRole('tab')).toHaveCount(0);
  // The array must match in length too, so this proves a single request, limited to the earnings.
  expect(await sandbox.requestsOf('rmgWalletTransactions')).toMatchObject([
    { page: { first: 15 }, walletTypes: ['earnings'] },
  ]);
});

test('a list of 300 lines loads page by page, and does not jump when it is flung to its end and back', async ({
  page,
  openAs,
  sandbox,
}) => {
  // Each call raises the deposit by one rupee over the last, which adds a line of ₹ 1. The calls
  // are awaited in turn, since their order decides the sums.
  for (let rupees = 1; rupees <= 250; rupees += 1) {
    await sandbox.control('setBalances', { phone: KABIR, deposit: rupees });
  }
  await openAs(KABIR, HISTORY);
  const cards = page.getByRole('tabpanel', { name: 'All Transactions' }).locator('section');
  await expect(cards.first()).toBeVisible();
  const pagesAsked = async () => (await sandbox.requestsOf('rmgWalletTransactions')).length;

  /** Moves by this much in every second frame until the end. Gives the longest way that the list went by itself. */
  const fling = (step: number) =>
    cards.first().evaluate(async (card, step) => {
      // Climbs from the card to the element that really scrolls. This runs inside the page, so
      // `step` has to be handed in as an argument.
      let list = card.parentElement!;
      while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
      const nextFrame = () => new Promise(requestAnimationFrame);
      let leap = 0;
      // Ends after about 30 rounds in a row without movement. At either end `scrollTop` is
      // clamped, so `place` equals `before` and the count can run on.
      for (let still = 0; still < 30; still += 1) {
        const before = list.scrollTop;
        list.scrollTop += step;
        const place = list.scrollTop;
        // A busy machine may take long to bring the next page.
        if (place !== before || list.querySelector('[aria-busy=true]')) still = 0;
        await nextFrame();
        await nextFrame();
        // Compares the place just set with the one two frames later. If 1200 was set and 1260 is
        // found, the list leapt by 60 and the test fails; under 2 pixels is allowed.
        leap = Math.max(leap, Math.abs(list.scrollTop - place));
      }
      return leap;
    }, step);

  expect(await pagesAsked()).toBe(1);
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 3000);
  await expect.poll(pagesAsked).toBe(2);
  // One turn of the wheel may bring one more page, but must not set off a chain of loads.
  await expectToStay(pagesAsked, 2, 500);

  expect(await fling(120)).toBeLessThan(2);
  await expect(page.getByText('Sign up bonus')).toBeInViewport();
  expect(await pagesAsked()).toBe(21);
  expect(await fling(-400)).toBeLessThan(2);
  await expect(cards.first()).toContainText('₹ 1');
  // The way back up must use the pages already loaded, so the count is still 21.
  expect(await pagesAsked()).toBe(21);
});

test('a line that comes on top moves none of those that are read', async ({ page, openAs, sandbox }) => {
  // Starting from 0 makes the later change exactly + ₹ 7, which the last check looks for.
  await sandbox.control('setBalances', { phone: KABIR, deposit: 0 });
  await openAs(KABIR, HISTORY);
  const line = page.getByText('Sign up bonus');
  await scrollDownTo(line);
  const top = async () => (await line.boundingBox())!.y;
  // The scroll view still moves.
  await page.waitForTimeout(500);
  const before = await top();
  await sandbox.control('setBalances', { phone: KABIR, deposit: 7 });
  await sandbox.comeBack();
  // Compares a yes or no instead of the position, so that a shift of less than 3 pixels passes.
  await expectToStay(async () => Math.abs((await top()) - before) < 3, true);
  await page.mouse.wheel(0, -9000);
  await expect(page.getByText('+ ₹ 7')).toBeInViewport();
});
