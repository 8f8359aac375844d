import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, eventToPaint, expectRows, row, slowDown } from './measure.ts';

test('news of a contest', async ({ page, sandbox, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home/tournament?id=1010');
  await page.getByLabel('Tournament', { exact: true }).first().waitFor();
  let players = 7000;
  await row('event of a contest to paint', async () => {
    players += 1;
    await page.waitForTimeout(500);
    return eventToPaint(page, String(players), () =>
      sandbox.control('setContest', { contest: '1010', currentSize: players }),
    );
  });
});

for (const count of [200, 5000]) {
  const players = `${count.toLocaleString('en')} players`;
  test(players, async ({ page, sandbox, openAs }) => {
    await sandbox.control('setPlayer', { contest: 'crowd', phone: KABIR });
    await sandbox.control('addBots', { contest: 'crowd', count: count - 200 });
    await slowDown(page);
    await openAs(KABIR, '/home/tournament?id=1012');
    const LIST = '[aria-label=Players]';
    await expectRows(page, `${LIST} li`, count);
    await row(`dropped frames, ${players} flung`, () => droppedFrames(page, LIST));
  });
}
