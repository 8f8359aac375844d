import { test } from '../e2e/app.ts';
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { droppedFrames, expectRows, row, slowDown } from './measure.ts';

const ROW = 'button[aria-expanded]';

test('coming in by code or from the list', async ({ page, sandbox, openAs }) => {
  await sandbox.control('addTournaments', { count: 260 });
  await slowDown(page);
  await openAs(KABIR, '/home/joinCustomContest');
  await page.locator(ROW).first().waitFor();
  await page.waitForTimeout(1000);
  await row('a letter typed into the code field', async () => {
    await page.waitForTimeout(300);
    return page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const field = document.querySelector<HTMLInputElement>('input[autocapitalize=characters]')!;
          field.focus();
          const start = performance.now();
          document.execCommand('insertText', false, 'a');
          requestAnimationFrame(() => requestAnimationFrame(() => resolve(performance.now() - start)));
        }),
    );
  });
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 700);
  await page.waitForTimeout(500);
  await row('tap on a tournament to its open row', async () => {
    await page.waitForTimeout(500);
    return page.evaluate(
      (row) =>
        new Promise<number>((resolve) => {
          const closed = [...document.querySelectorAll<HTMLElement>(row)].find(
            (one) => one.ariaExpanded === 'false',
          )!;
          const start = performance.now();
          closed.click();
          const look = () => {
            if (closed.ariaExpanded === 'true')
              requestAnimationFrame(() => resolve(performance.now() - start));
            else requestAnimationFrame(look);
          };
          look();
        }),
      ROW,
    );
  });
  // The list asks for more of them at its end.
  await expectRows(page, ROW, 300, () => page.mouse.wheel(0, 20_000));
  await page.mouse.wheel(0, -100_000);
  await page.waitForTimeout(500);
  await row('dropped frames, 300 tournaments flung', () => droppedFrames(page, ROW));
});

test('the page of a host', async ({ page, sandbox, openAs }) => {
  const contests = await sandbox.control<{ id: string; plan: string }[]>('listContests');
  const { id, plan } = contests.filter((contest) => contest.plan.startsWith('hosted'))[2]!;
  await slowDown(page);
  await openAs(ISHAAN, `/home/tournament?id=${id}`);
  await page.getByRole('tab', { name: 'Players joined 2' }).waitFor();
  await row("longest wait for a tap while a player arrives on the host's page", async () => {
    await page.waitForTimeout(2500);
    const longest = page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const { port1, port2 } = new MessageChannel();
          const end = performance.now() + 3000;
          let before = performance.now();
          let longest = 0;
          port1.onmessage = () => {
            const now = performance.now();
            longest = Math.max(longest, now - before);
            before = now;
            if (now < end) port2.postMessage('');
            else resolve(longest);
          };
          port2.postMessage('');
        }),
    );
    await sandbox.control('addBots', { contest: plan, count: 1 });
    return longest;
  });
});
