/*
 * Covers the two ways into a private tournament, a typed code and a link that carries one. The
 * sandbox records the requests, so the tests can tell when a code is looked up and that it goes
 * along with the join. The list of hosted tournaments is the counterpart: it shows the tournament
 * but must not offer to join it.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, scrollDownTo, test } from './app.ts';
import { expectToStay } from './player.ts';

test('a friend types the code, sees the tournament, and joins for one fee', async ({
  page,
  openAs,
  sandbox,
}) => {
  await openAs(KABIR);
  await page.getByText('Prize Pool').first().waitFor();
  const way = page.getByRole('button', { name: 'Join by code' });
  await scrollDownTo(way);
  await way.click();
  const field = page.getByRole('textbox', { name: 'Enter code' });
  // Typed in two parts to show when the search starts. The first part alone must send nothing;
  // with the second the field holds "cup a37", which is sent once as CUPA37, in capitals and
  // without the space.
  await field.pressSequentially('cup a');
  await expectToStay(() => sandbox.requestsOf('getCashBattleByPrivateCode'), [], 400);
  await field.pressSequentially('37');
  await expect(page.getByRole('button', { name: /^Open the tournament/ }).first()).toBeVisible();
  await expect.poll(() => sandbox.requestsOf('getCashBattleByPrivateCode')).toHaveLength(1);
  expect(await sandbox.requestsOf('getCashBattleByPrivateCode')).toEqual([{ privateCode: 'CUPA37' }]);
  await page.getByRole('button', { name: 'Join for ₹4.90, usual price ₹7' }).click();
  await page.getByRole('button', { name: 'Join ₹4.90' }).click();
  await expect(page.getByRole('heading', { name: 'Ishaans cup 3' })).toBeVisible();
  await expect(page.getByText("YOU'RE IN")).toBeVisible();
  const [joining] = await sandbox.requestsOf('joinContest');
  expect(joining).toMatchObject({ userCreatedContestOpts: { privateCode: 'CUPA37' } });

  // The list does not say who has joined, and yet asks for no second fee.
  await page.goto('/home/joinCustomContest');
  await page.getByRole('textbox', { name: 'Search' }).fill('CUP 3');
  // The entry is expected to be expanded though nothing has tapped it: the search alone opens it.
  await expect(page.getByRole('button', { name: /^Ishaans cup 3 Created/, expanded: true })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Open the tournament/ }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^Join for/ })).toHaveCount(0);
});

test('a private tournament can be joined only with its code, typed or in a link', async ({
  page,
  openAs,
  sandbox,
}) => {
  await openAs(KABIR, '/home/joinCustomContest');
  await page.getByRole('textbox', { name: 'Search' }).fill('CUP 3');
  await expect(page.getByRole('button', { name: /^Ishaans cup 3 Created/, expanded: true })).toBeVisible();
  await expect(page.getByText('CODE REQUIRED')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Join for/ })).toHaveCount(0);

  const contests = await sandbox.control<{ id: string; plan: string }[]>('listContests');
  // Takes the third hosted contest, which has to be the one that CUPA37 belongs to. The index
  // depends on the order in which the sandbox lists its contests.
  const { id } = contests.filter(({ plan }) => plan.startsWith('hosted'))[2]!;
  await page.goto(`/home/tournament?id=${id}`);
  await expect(page.getByRole('button', { name: 'Enter code' })).toBeVisible();
  // Absence is checked after the other key is visible; on a page still loading it would hold for
  // no reason.
  await expect(page.getByRole('button', { name: /^Join for/ })).toHaveCount(0);
  await page.goto(`/home/tournament?id=${id}&privateCode=CUPA37`);
  await expect(page.getByRole('button', { name: /^Join for/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Enter code' })).toHaveCount(0);
});
