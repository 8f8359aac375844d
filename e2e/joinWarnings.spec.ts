/*
 * Covers the dialogs that come between a tap on a duel's fee and the join: the rules of the map,
 * and the notice that another contest runs at the same time. Two players are used, one who gets
 * the rules and one who is already in a contest on Erangel. The tests open the drawer from a card
 * in the list, then check which dialog lies on top and what the sandbox was asked.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { contestID } from '../sandbox/contests/plans.ts';
import { expect, type Page, test } from './app.ts';
import { expectToStayAway, joinDrawer, tapAgain } from './player.ts';

/**
 * Finds the list item by a button whose name matches the card, then taps the fee inside that item,
 * since other cards have fees too.
 */
const openDrawer = async (page: Page, card: RegExp) => {
  const duel = page.getByRole('listitem').filter({ has: page.getByRole('button', { name: card }) });
  await duel.getByRole('button', { name: /^Join for/ }).click();
};

test('the rules of a duel are told once a week for each map, and no conflicts are looked for', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(ISHAAN, '/home/contestMode?type=head2head');
  const warning = (map: string) => page.getByRole('dialog', { name: map });
  for (const map of ['Livik', 'Nusa']) {
    await openDrawer(page, new RegExp(map));
    await expect(warning(map)).toContainText('45 min');
    await warning(map).getByRole('button', { name: 'Got it' }).click();
    await expect(warning(map)).toHaveCount(0);
    // The rules lay over the join drawer, so Escape now closes the drawer and leaves the list free
    // for the next map.
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await openDrawer(page, /Livik/);
  // The single dialog is the drawer. Waiting for it first gives the check below a moment from
  // which the rules could have appeared.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expectToStayAway(warning('Livik'));
  // All requests are read and filtered by prefix, so any operation whose name begins this way
  // would be caught.
  const sent = await sandbox.control<{ operation: string }[]>('requests');
  expect(sent.filter(({ operation }) => operation.startsWith('findConflicting'))).toEqual([]);
});

test.describe('with a contest on Erangel at this time', () => {
  const conflict = (page: Page) => page.getByRole('dialog', { name: 'You are in this one' });

  test('another one can be joined instead, until it begins', async ({ page, sandbox, openAs }) => {
    await openAs(KABIR, '/home/contestMode?type=head2head');
    await openDrawer(page, /Livik/);
    await expect(conflict(page)).toContainText('It runs at the same time, on another map');
    await conflict(page)
      .getByRole('button', { name: /^Join for/ })
      .click();
    await expect(conflict(page)).toHaveCount(0);
    await expect(joinDrawer(page)).toHaveCount(1);
    await expect(joinDrawer(page)).toContainText('ERANGEL12:35 PM');
    await page.keyboard.press('Escape');

    await tapAgain(page.getByRole('button', { name: /^Join for/ }).last());
    await expect(conflict(page)).toContainText('Join this one instead');
    // Moves the clock 2160 seconds on while the dialog is open, so the offer has to go without the
    // player doing anything.
    await sandbox.control('moveClock', { seconds: 36 * 60 });
    await expect(conflict(page)).not.toContainText('Join this one instead');
  });

  test('a finger that taps on joins what it wanted', async ({ page, sandbox, openAs }) => {
    const operation = 'findConflictingContestAndRecommendAlternative';
    // The delayed answer lets the drawer open first, so the notice comes up over a key the player
    // may be about to tap.
    await sandbox.control('failNext', { operation, delay: 900 });
    await openAs(KABIR, '/home/contestMode?type=head2head');
    await openDrawer(page, /Nusa/);
    await expect(conflict(page)).toBeVisible();
    // The key lies beneath the notice and may be hidden from the accessibility tree, so the role
    // query has to include hidden elements to measure it.
    const join = page.getByRole('button', { name: /^Join ₹/, includeHidden: true });
    const { x, y, width, height } = (await join.boundingBox())!;
    // Twelve taps with 400 ms between them go on for nearly five seconds, through every change of
    // layers on that spot.
    for (let tap = 0; tap < 12; tap++) {
      // Fees stand at the right edge of their cards.
      await page.touchscreen.tap(x + width * 0.8, y + height / 2);
      await page.waitForTimeout(400);
    }
    const joined = await sandbox.requestsOf('joinContest');
    // The whole list is compared, so a second join fails the test just as a join of the contest in
    // the notice would.
    expect(joined).toEqual([expect.objectContaining({ cashBattleID: contestID('duel on Nusa') })]);
  });
});
