import { test } from '../e2e/app.ts';
import { KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { eventToPaint, row, slowDown, tapToPaint } from './measure.ts';

const BACK = { name: 'Back' } as const;

test('reporting a player', async ({ page, sandbox, openAs }) => {
  test.setTimeout(120_000);
  for (const phone of [KABIR, MEERA])
    await sandbox.control('setPlayer', { contest: 'crowd', phone, points: 2000 });
  const { userID } = await sandbox.control<{ userID: string }>('signIn', { phone: MEERA });
  await openAs(KABIR, `/home/tournament/contestTransparencyScreen?id=1012&userID=${userID}`);
  const report = page.getByRole('button', { name: 'Report' });
  await report.waitFor();
  await page.waitForTimeout(2000);
  await slowDown(page);
  await row('tap on Report to the reasons', async () => {
    const time = await tapToPaint(page, report, '[role=radiogroup]');
    await page.waitForTimeout(800);
    await page.getByRole('button', BACK).last().tap();
    await page.locator('[role=radiogroup]').waitFor({ state: 'detached' });
    await page.waitForTimeout(500);
    return time;
  });
});

test('a verdict', async ({ page, sandbox, openAs }) => {
  test.setTimeout(120_000);
  const own = { contest: 'crowd', phone: KABIR };
  await sandbox.control('setPlayer', { ...own, points: 2000 });
  await sandbox.control('setContest', { contest: 'crowd', state: 'in_review' });
  await openAs(KABIR, '/home/tournament?id=1012');
  await page.getByRole('button', { name: 'Got it' }).tap();
  await slowDown(page);
  await row('news of a disqualification among 200 players to paint', async () => {
    await sandbox.control('setPlayer', { ...own, verdict: 'good' });
    // The app reads verdicts again every 5 s at most.
    await page.waitForTimeout(7000);
    return eventToPaint(
      page,
      'Used unfair means',
      () => sandbox.control('setPlayer', { ...own, verdict: 'bad' }),
      'Fair play only',
    );
  });
});
