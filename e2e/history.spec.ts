import { expect, type Page, test } from './app.ts';

const PHONE = '+919000000001';
const HISTORY = '/home/cashTransactions?homeScreenTab=wallet';

const card = (page: Page, name: string) =>
  page
    .getByRole('tabpanel', { name: 'All Transactions' })
    .locator('section')
    .filter({ has: page.getByRole('button', { name }) });
const openHistory = (page: Page) => page.getByRole('button', { name: 'Transaction History' }).click();

test('a withdrawal is one card, on its way and after it came back', async ({ page, openAs, sandbox }) => {
  await openAs(PHONE, '/home?homeScreenTab=wallet');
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
  await expect(placed).toContainText('Winnings Cash₹ 210TDS₹ 90Transaction ID');
  await placed.getByRole('button', { name: 'Transaction ID' }).click();
  await expect(page.getByText('Transaction ID copied')).toBeVisible();

  await sandbox.control('moveClock', { seconds: 10 });
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/homeScreenTab=wallet/);
  await openHistory(page);
  const returned = card(page, 'Refund from Withdrawal').first();
  await expect(returned).toContainText('+ ₹ 0');
  await page.reload();
  await expect(returned).toContainText('+ ₹ 0');
});

test('a page that fails takes nothing away', async ({ page, openAs, sandbox }) => {
  await openAs(PHONE, HISTORY);
  const newest = card(page, 'Won from Tournament').first();
  await expect(newest).toBeVisible();
  await sandbox.control('failNext', { operation: 'rmgWalletTransactions', error: 'Not now', times: 20 });
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(async () => {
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
  await page.mouse.wheel(0, -100_000);
  await expect(newest).toBeInViewport();

  await page.getByRole('tab', { name: 'Deposits' }).click();
  await expect(page.getByRole('button', { name: 'Deposit Pending' }).first()).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Deposit Failed' }).first()).toBeDisabled();
});

test("an organiser's history has the earnings alone", async ({ page, openAs, sandbox }) => {
  await openAs('+919000000003', '/home/cashTransactions?creatorTransaction=true');
  await expect(page.getByText('+ ₹ 1200')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  const sent = await sandbox.control<{ operation: string; variables: object }[]>('requests');
  expect(sent.filter(({ operation }) => operation === 'rmgWalletTransactions')).toMatchObject([
    { variables: { page: { first: 15 }, walletTypes: ['earnings'] } },
  ]);
});
