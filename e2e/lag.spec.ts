/*
 * Repeats the main journeys of a player with slow answers, once for each of two delays. The aim is
 * that a page reached right after a change shows the new state: the name, the joined tournament,
 * the withdrawal or the prize. Changes are made by hand on the page or through the sandbox, and
 * the result is read on the page that comes next. Where time matters the sandbox clock is moved
 * instead of waiting.
 */
import { ISHAAN, KABIR, NEWCOMER } from '../sandbox/accounts/players.ts';
import { HOUR_MS } from '../src/value/moment.ts';
import { expect, type Page, test } from './app.ts';
import { joinContest, joinShow, key, tapAgain, topPage, untilTapCounts } from './player.ts';
import { round } from './playTogether.ts';
import { signInByHand } from './signInByHand.ts';

const own = (page: Page) => page.getByRole('region', { name: 'Your tournaments' });
/**
 * Spread before a single amount, it clears the other purses, so that the total in the wallet is
 * known exactly.
 */
const nothing = { bonus: 0, deposit_bonus: 0, deposit: 0, winnings: 0 };

// The tests are registered anew for each delay; the delay in the group's title keeps their names
// apart.
for (const lagMs of [300, 1000])
  test.describe(`with answers ${lagMs} ms behind`, () => {
    test.use({ lagMs });

    test('a new player chooses a name', async ({ page }) => {
      await page.goto('/');
      await signInByHand(page, NEWCOMER);
      await page.getByPlaceholder('Enter your username').fill('ravi12');
      await tapAgain(key(page, 'Confirm'));
      await expect(page.getByText('Hey ravi12!')).toBeVisible();
    });

    test('home greets a player by the new name', async ({ page, openAs }) => {
      await openAs(KABIR, '/home/setUsername');
      await page.getByPlaceholder('Enter your username').fill('Kabir7');
      await key(page, 'Confirm').click();
      // Only the page on top is read, since the one before may still be in the document while it
      // leaves.
      await expect(topPage(page)).toContainText('Kabir7#1001');
    });

    test('a tournament stands on home until the player leaves it', async ({ page, sandbox, openAs }) => {
      await sandbox.control('setBalances', { phone: ISHAAN, ...nothing, deposit: 100 });
      await openAs(ISHAAN, '/home/tournament?id=1006');
      await joinContest(page);
      await page.goBack();
      await own(page).getByRole('button').click();
      await expect(key(page, 'Leave')).toBeVisible();
      await tapAgain(key(page, 'Leave'));
      await tapAgain(key(page.getByRole('dialog'), 'Leave'));
      await expect(key(page, 'Account')).toBeVisible();
      // Home has to drop the tournament at once, though the server's answers come late. A list
      // loaded before the player left would still show it.
      await expect(own(page).getByRole('button')).toHaveCount(0);
      await key(page, 'Account').click();
      await expect(topPage(page)).toContainText('Unutilised Amount₹100');
    });

    test('two withdrawals are in the wallet', async ({ page, sandbox, openAs }) => {
      await sandbox.control('setAccount', { phone: KABIR, primeStatus: 'prime' });
      // It comes up if the server knows the payout by then.
      await page.addLocatorHandler(page.getByRole('heading', { name: 'Processing' }), () =>
        key(page, 'Close').last().click(),
      );
      await openAs(KABIR, '/home?homeScreenTab=wallet');
      // The player starts with 800 in winnings: 800 - 300 = 500, then 500 - 300 = 200. Waiting for
      // each balance makes sure that the second withdrawal starts from the first one's result.
      for (const left of [500, 200]) {
        await key(page, 'Withdraw').click();
        await page.getByLabel('Withdrawal Amount').fill('300');
        await page.getByLabel('Enter UPI ID').fill('asha@upi');
        await page.getByLabel('Enter name on UPI').fill('Asha Rao');
        await key(page, 'Confirm').click();
        await expect(page.getByText(`Winnings Cash₹${left}`)).toBeVisible();
      }
    });

    test('home waits for a result no longer than it takes, and the prize is in the wallet', async ({
      page,
      sandbox,
      openAs,
    }) => {
      await sandbox.control('setGames', { contest: 'joined', phone: KABIR, games: [{ points: 9000 }] });
      await openAs(KABIR, '/home');
      await expect(own(page)).toContainText('LIVE');
      // By a notification home hears of the result.
      await expect.poll(() => sandbox.requestsOf('UpdateDeviceToken')).toHaveLength(1);
      const contests = await sandbox.control<{ plan: string; startsAt: string }[]>('listContests');
      const { startsAt } = contests.find(({ plan }) => plan === 'joined')!;
      // The start is read from the sandbox rather than written down here, and the clock is set two
      // hours past it. This happens after the token was registered, so that the notification has
      // somewhere to go.
      await sandbox.control('moveClock', { toMs: Date.parse(startsAt) + 2 * HOUR_MS });
      await expect(own(page)).toContainText('Checking your result');
      await sandbox.control('moveClock', { seconds: 5 * 60 });
      // The five minutes are on the sandbox clock. The notice has to give way without a reload or
      // a tap.
      await expect(own(page).getByText('Checking your result')).toBeHidden();
      await key(page, 'Account').click();
      await expect(topPage(page)).toContainText('Winnings Cash₹1,051');
    });

    // The text is the moment at which the player leaves: one shows the prize as won, the other
    // comes while it is still unbooked. Both have to end with the same wallet.
    for (const [when, seen] of [
      ['after it was booked', 'WINNINGS₹40'],
      ['before it is booked', 'Play Again'],
    ] as const)
      test(`the prize of a live show is in the wallet of a player who leaves ${when}`, async ({
        page,
        sandbox,
        openAs,
      }) => {
        // One bot and the player fill ranks 1 and 2, and both ranks earn 40, so the prize does not
        // depend on how the game goes.
        const rankRewardInfo = [{ minRank: 1, maxRank: 2, amount: 40 }];
        await sandbox.control('openTwist', {
          bots: 1,
          entryFee: 13,
          minPlayersToStart: 2,
          kickOffWaitTimeInSeconds: 3,
          gameIds: ['colorClash'],
          rounds: [{ ...round(3, 2, 3), rankRewardInfo }],
        });
        // Its fee can be asked for.
        await page.waitForTimeout(lagMs);
        await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
        await joinShow(page, 13);
        await expect(page.getByRole('heading', { name: /^Round 1/ })).toBeVisible();
        await expect(topPage(page)).toContainText(seen);
        await untilTapCounts(page);
        // Three steps back lead from the round to home, where the Account key is.
        for (let step = 0; step < 3; step += 1) await page.goBack();
        await key(page, 'Account').click();
        // The prize of 40 is added to winnings of 800. The fee of 13 does not come out of the
        // winnings, or 827 would be shown.
        await expect(topPage(page)).toContainText('Winnings Cash₹840');
      });

    test('a host sees the new tournament open', async ({ page, openAs }) => {
      await openAs(KABIR, '/home/createCustomContest');
      await tapAgain(key(page, 'Continue'));
      await page.getByRole('textbox', { name: 'Tournament Name' }).fill('Mohalla Cup');
      await key(page, 'Silver').click();
      await key(page, 'Gold').click();
      // The order is that of the screens: each key appears only after the one before has been
      // taken.
      for (const name of ['Continue', 'Create', 'Confirm']) await tapAgain(key(page, name));
      await expect(page.getByRole('heading', { name: 'Your tournament is open!' })).toBeVisible();
    });
  });
