/*
 * Follows one contest from both sides: staff create and end it on one page while a player joins it
 * on a second phone. The player's balance, read by walletOf before the join and after the end,
 * shows that the fee came back.
 */
import { KABIR, ZOYA } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { joinContest, key, tapAgain } from './player.ts';
import { secondPhone } from './secondPhone.ts';

test('staff schedule a contest, a player joins it, and gets the fee back when they end it', async ({
  page,
  sandbox,
  openAs,
  browser,
  address,
}) => {
  await sandbox.control('setConfig', { key: 'enable_dev_menu', value: 'true' });
  await openAs(ZOYA, '/developerMenu');
  await page.getByRole('radio', { name: 'Contest Creation' }).click();
  await page.getByRole('button', { name: 'Create Contest' }).click();
  await page.getByRole('button', { name: 'Schedule' }).first().click();
  const dialog = page.getByRole('dialog');
  const schedule = dialog.getByRole('button', { name: 'Schedule' });
  // 11:30 is refused as past and 12:30 is accepted, so the test relies on a clock that stands
  // between the two.
  await dialog.getByLabel('Kick-off').fill('11:30');
  await schedule.click();
  await expect(dialog.getByRole('alert')).toHaveText(/^This time has passed/);
  await dialog.getByLabel('Kick-off').fill('12:30');
  await tapAgain(schedule);
  await expect(page.getByText('Starts at 12:30 PM')).toBeVisible();

  const all = await sandbox.control<{ id: string }[]>('listContests');
  const contest = all.find(({ id }) => id.startsWith('staff-'))!.id;
  const player = await secondPhone(browser, sandbox, KABIR);
  await player.goto(`${address}/home/tournament?id=${contest}`);
  // Has to be read before the join, while the fee is not yet taken.
  const before = await walletOf(player);
  await joinContest(player);

  await page.goto('/developerMenu');
  await page.getByRole('radio', { name: 'Cash Battle' }).click();
  await page.getByLabel('Tournament').selectOption(contest);
  const end = key(page, 'End Battle');
  await end.click();
  await expect(page.getByRole('dialog')).toContainText(/Players in it: [1-9]/);
  // No leaves the battle running, so the same key can be tapped again.
  await page.getByRole('button', { name: 'No' }).click();
  await tapAgain(end);
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('The tournament has ended')).toBeVisible();
  await expect(player.getByText('Our team has ended this tournament').first()).toBeVisible();
  expect(await walletOf(player)).toBe(before);
});

/**
 * The fetch runs inside the page, so it uses the session of the player who is signed in there, and
 * the relative address leads to the app's own server.
 */
const walletOf = (page: Page) =>
  page.evaluate(async () => {
    const { accessToken } = JSON.parse(localStorage.getItem('secure userIdRefresher') ?? '{}');
    const answer = await fetch('/query', {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${accessToken}` },
      body: JSON.stringify({ query: '{ me { rmgRupees } }' }),
    });
    return (await answer.json()).data.me.rmgRupees as number;
  });
