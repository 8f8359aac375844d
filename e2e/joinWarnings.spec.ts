import { KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { expectToStayAway } from './player.ts';

const openDrawer = async (page: Page, card: RegExp) => {
  const duel = page.getByRole('listitem').filter({ has: page.getByRole('button', { name: card }) });
  await duel.getByRole('button', { name: /^Join for/ }).click();
};

test('the rules of a duel are told once a week for each map, and no conflicts are looked for', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(MEERA, '/home/contestMode?type=head2head');
  const warning = (map: string) => page.getByRole('dialog', { name: map });
  for (const map of ['Livik', 'Nusa']) {
    await openDrawer(page, new RegExp(map));
    await expect(warning(map)).toContainText('45 min');
    await warning(map).getByRole('button', { name: 'Got it' }).click();
    await expect(warning(map)).toHaveCount(0);
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await openDrawer(page, /Livik/);
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expectToStayAway(warning('Livik'));
  const sent = await sandbox.control<{ operation: string }[]>('requests');
  expect(sent.filter(({ operation }) => operation.startsWith('findConflicting'))).toEqual([]);
});

test('a contest at the same time is shown, with one to join instead', async ({ page, openAs }) => {
  // Kabir plays on Erangel at this time.
  await openAs(KABIR, '/home/contestMode?type=head2head');
  await openDrawer(page, /Livik/);
  const conflict = page.getByRole('dialog', { name: 'You are in this one' });
  await expect(conflict).toContainText('It runs at the same time, on another map');
  await expect(conflict).toContainText('Join this one instead');
  await conflict.getByRole('button', { name: /^Join for/ }).click();
  await expect(conflict).toHaveCount(0);
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expect(page.getByRole('dialog')).toContainText('Erangel');
});
