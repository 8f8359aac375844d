import { test } from '../e2e/app.ts';
import { droppedFrames, row, slowDown } from './measure.ts';

const ROW = 'button[aria-expanded]';

test('coming in by code or from the list', async ({ page, sandbox, openAs }) => {
  await sandbox.control('addTournaments', { count: 260 });
  await slowDown(page);
  await openAs('+919000000001', '/home/joinCustomContest');
  await page.locator(ROW).first().waitFor();
  await page.waitForTimeout(1000);
  await row('a letter typed into the code field', 'ms', '< 50 ms', async () => {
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
  await row('tap on a tournament to its open row', 'ms', '< 50 ms', async () => {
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
  await row('dropped frames, 300 tournaments flung', '%', '< 2 %', () => droppedFrames(page, ROW));
});
