/*
 * Follows a filter on a list of contests through a visit to one of them and back, and checks that
 * the return sends no new request for the list. The prize pools on the cards serve as the measure
 * at each stage.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { expectToStay } from './player.ts';

test('a filter for large prizes stays after a look at a contest, until a tap removes it', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home');
  await page.getByRole('button', { name: 'Mega', exact: true }).click();

  // Reads the amount from each label, so that "₹25,000" gives 25000, and leaves out cards under a
  // hidden page. It does not wait for cards, which is why most callers poll it.
  const pools = async () => {
    const names = await page
      .getByRole('listitem')
      .getByRole('button', { name: /prize pool/ })
      .evaluateAll((cards) =>
        cards.filter((card) => !card.closest('[aria-hidden=true]')).map((card) => card.ariaLabel),
      );
    return names.map((name) => Number(/₹([\d,]+)/.exec(name ?? '')?.[1]?.replaceAll(',', '')));
  };
  // Only what is near is drawn.
  await expect.poll(pools).toContain(900);
  await page.getByRole('button', { name: 'Filter by' }).click();
  await page.getByRole('radio', { name: '> ₹10K' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect.poll(pools).toEqual([25_000, 100_000]);

  await page.getByRole('button', { name: /Nusa/ }).click();
  await expect(page.getByRole('heading', { name: 'Nusa ₹25,000' })).toBeVisible();
  // Forgotten while the contest is open, so only requests caused by the return can count.
  await sandbox.control('forgetRequests');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Mega' })).toBeVisible();
  expect(await pools()).toEqual([25_000, 100_000]);
  await expectToStay(() => sandbox.requestsOf('modeBasedContests'), [], 500);

  await page.getByRole('button', { name: 'Remove > ₹10K' }).click();
  await expect.poll(pools).toContain(900);
});
