/*
 * These tests cover tournaments hosted by a player: the host's page with its earnings, a
 * cancellation, paying the earnings out, and friends who come through an invitation. Each begins
 * by looking up a hosted contest in the sandbox, because the address needs its id and changes to
 * it need its plan. The host and a friend are both played here, the absent one through
 * `setPlayer`, `setContest` or `setBalances`.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Sandbox, test, wentBackTo } from './app.ts';
import { checkout, expectToStayAway, joinContest, key, tapAgain } from './player.ts';
import { signInByHand } from './signInByHand.ts';

async function hostedContest(sandbox: Sandbox, place: number) {
  const contests = await sandbox.control<{ id: string; plan: string }[]>('listContests');
  // `place` counts from 0 among the hosted contests, while their titles count from 1: place 2 is
  // 'Ishaans cup 3' and 26 is 'Ishaans cup 27'. The test relies on the order of the list, and with
  // too few contests the result would be undefined in spite of its type.
  return contests.filter(({ plan }) => plan.startsWith('hosted'))[place]!;
}

test("a friend who joins appears on the host's open page, and adds to the earnings", async ({
  page,
  openAs,
  sandbox,
}) => {
  const { id, plan } = await hostedContest(sandbox, 2);
  await openAs(ISHAAN, `/home/tournament?id=${id}`);
  await expect(page.getByRole('tab', { name: 'Players joined 2' })).toBeVisible();
  // Two players bring 1.40, so 0.70 each. The third one makes it 2.10.
  await expect(page.getByText('You get ₹1.40')).toBeVisible();
  await sandbox.control('setPlayer', { contest: plan, phone: KABIR });
  // The page is neither reloaded nor left, so the friend has to appear through the app's own
  // updates.
  await expect(page.getByText('Kabir', { exact: true })).toBeVisible();
  await expect(page.getByText('You get ₹2.10')).toBeVisible();

  await page.getByRole('button', { name: 'Invite Players' }).click();
  await page.getByRole('button', { name: 'Share', exact: true }).click();
  await expect
    .poll(async () => JSON.stringify(await sandbox.sink('shared')))
    .toContain(`id:${id},privateCode:CUPA37`);
});

test('a host learns once why the tournament was cancelled', async ({ page, openAs, sandbox }) => {
  const { id, plan } = await hostedContest(sandbox, 2);
  // Cancelled before the host arrives, so the reason has to be given on opening and not only to
  // someone watching.
  await sandbox.control('setContest', {
    contest: plan,
    state: 'cancelled',
    cancellationReason: 'Too few players joined',
  });
  await openAs(ISHAAN, `/home/tournament?id=${id}`);
  const popup = page.getByRole('dialog');
  await expect(popup.getByText('Too few players joined')).toBeVisible();
  await popup.getByRole('button', { name: 'Okay' }).click();
  await wentBackTo(page, 1);
  await page.reload();
  // Waits for the page to be drawn, since a popup would naturally be missing before that.
  await expect(page.getByRole('heading', { name: 'Ishaans cup 3' })).toBeVisible();
  await expectToStayAway(popup);
});

test('a host verifies an identity and withdraws the earnings, not the prizes', async ({
  page,
  openAs,
  sandbox,
}) => {
  const { id, plan } = await hostedContest(sandbox, 2);
  // As in the test above, the third player raises the earnings to 2.10, the sum that is followed
  // through the wallet below.
  await sandbox.control('setPlayer', { contest: plan, phone: KABIR });
  // Without the number the identity counts as unverified, so the app offers the check before the
  // withdrawal.
  await sandbox.control('setAccount', { phone: ISHAAN, panNumber: null });
  await openAs(ISHAAN, `/home/tournament?id=${id}`);
  await expect(page.getByText('You get ₹2.10')).toBeVisible();
  await sandbox.control('setContest', { contest: plan, state: 'done' });
  await expect(page.getByText('Your Tarvelin Earnings₹2.10')).toBeVisible();
  await page.goto('/home?homeScreenTab=wallet');
  // The earnings of 1,200 that this account starts with, plus 2.10 from the finished contest.
  await expect(page.getByText('Organiser Earnings₹1,202.10')).toBeVisible();
  await page.getByRole('button', { name: 'View details' }).click();
  await expect(page.getByText('Your Total Earnings₹1,202.10')).toBeVisible();
  await expect(page.getByText('+ ₹ 2.10')).toBeVisible();
  // The wallet's own key may still be on its way out.
  await page.getByRole('button', { name: 'Verify KYC' }).last().click();
  await page.getByLabel('Full Name').fill('Ishaan');
  await page.getByLabel('PAN Number').fill('ASDFG1234H');
  await page.getByText('I accept the').click({ position: { x: 5, y: 5 } });
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('heading', { name: 'Your identity is verified' })).toBeVisible();
  await tapAgain(key(page, 'Withdraw').last());
  await expect(page).toHaveURL(/withdrawal\?creatorWithdrawal=true/);
  // The choice of earnings is carried in the address, so it must outlast a reload. If it were kept
  // only in memory, the form would fall back to another balance.
  await page.reload();
  await page.getByLabel('Withdrawal Amount').fill('100');
  await page.getByLabel('Enter UPI ID').fill('ishaan@upi');
  await page.getByLabel('Enter name on UPI').fill('Ishaan');
  await page.getByRole('button', { name: 'Confirm' }).click();
  const sent = () => sandbox.requestsOf('createWithdrawalWithUPI');
  // Polled because the request goes out some time after the tap. It has to name the earnings as
  // the source.
  await expect.poll(async () => JSON.stringify(await sent())).toContain('earnings');
});

test('an invited friend signs in and joins without typing the code', async ({ page, sandbox }) => {
  const { id } = await hostedContest(sandbox, 2);
  // Opened directly and not through `openAs`, as this visitor has no session yet. The address,
  // with its code, has to survive the sign-in that comes in between.
  await page.goto(`/home/tournament?id=${id}&privateCode=CUPA37`);
  await signInByHand(page, KABIR);
  await expect(page.getByRole('heading', { name: 'Ishaans cup 3' })).toBeVisible();
  await joinContest(page);
});

test('a link that comes while the app runs opens the tournament, and joining pays what is missing', async ({
  page,
  openAs,
  sandbox,
}) => {
  const { id } = await hostedContest(sandbox, 26);
  // Only ₹5 is left and every other purse is empty, so the entry cannot be covered and the app
  // must ask for the rest.
  const purse = { bonus: 0, deposit_bonus: 0, winnings: 0, deposit: 5 };
  await sandbox.control('setBalances', { phone: KABIR, ...purse });
  await openAs(KABIR, '/home/settings');
  // The link is sent as an event to a running app, so the app has to be up before it comes.
  await page.getByRole('heading', { name: 'Settings' }).waitFor();
  // Id and code travel together in one parameter, written as pairs with a colon and parted by a
  // comma. The app has to take them apart itself.
  const data = `https://tarvelin.example/tournament/?deep_link_sub2=id:${id},privateCode:CUPC36`;
  await sandbox.control('tellPhone', { event: 'link', data });
  await expect(page.getByRole('heading', { name: 'Ishaans cup 27' })).toBeVisible();
  await page.getByRole('button', { name: /^Join for/ }).click();
  // Joining turns into a payment here, and the join must follow by itself once that is done.
  await tapAgain(page.getByRole('button', { name: /^Pay ₹/ }));
  await key(checkout(page), 'Pay').click();
  await expect(page.getByText("YOU'RE IN").first()).toBeVisible();
  // Read after the confirmation is visible, so the request has been sent. The list must match in
  // length, which also shows that paying did not lead to a second join.
  expect(await sandbox.requestsOf('joinContest')).toMatchObject([
    { userCreatedContestOpts: { privateCode: 'CUPC36' } },
  ]);
});
