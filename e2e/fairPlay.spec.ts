/*
 * Follows one report from the tap to the verdict. Two players are put into a contest, one reports
 * the other in the page, and the sandbox then moves the contest through review to its end while
 * the page is read along the way. The id from the first control call ties the later calls and both
 * addresses to that contest.
 */
import { KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

test('a player reports another, and reads what came of it', async ({ page, sandbox, openAs }) => {
  const { id } = await sandbox.control<{ id: string }>('setPlayer', {
    contest: 'joined',
    phone: KABIR,
    points: 30,
  });
  await sandbox.control('setPlayer', { contest: 'joined', phone: MEERA, points: 400 });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await page.setViewportSize({ width: 915, height: 412 });
  const rival = page.getByRole('button', { name: /Meera/ });
  await rival.click();

  await page.getByRole('button', { name: 'Report' }).click();
  await expect(page.getByRole('radio', { name: 'Hacking' })).toBeChecked();
  await page.getByRole('radio', { name: 'Head start' }).click();
  // The wait starts before the tap, since a request that leaves before anybody listens would be
  // missed and the test would run into its timeout.
  const sent = page.waitForRequest((request) =>
    (request.postData() ?? '').includes('"operationName":"reportCashBattleUser"'),
  );
  const key = page.getByRole('button', { name: 'Report' }).last();
  await key.click();
  expect((await sent).postDataJSON().variables).toMatchObject({
    reason: 'head_start',
    reasonDescription: 'Started playing before tournament went live',
  });
  await expect(page.getByText('Thank you for reporting!')).toBeVisible();
  await expect(key).toBeDisabled();

  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByText('You reported this player')).toBeVisible();
  // The page stays open through this call and the next, so the verdict has to reach it without a
  // reload.
  await sandbox.control('setContest', { contest: id, state: 'in_review' });
  await sandbox.control('setPlayer', { contest: id, phone: MEERA, verdict: 'bad' });
  await expect(page.getByText('Disqualified | Thanks to you!')).toBeVisible();

  await sandbox.control('setContest', { contest: id, state: 'done' });
  await page.goto(`/home/tournament?id=${id}`);
  await expect(page.getByText('Meera has been disqualified')).toBeVisible();
});
