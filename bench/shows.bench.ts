import { type Sandbox, test } from '../e2e/app.ts';
import { row, slowDown, tapToPaint } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 } });

const PHONE = '+919000000001';
const QUICK = '/home/gameHome/quickTwistTournaments';

const openMany = async (sandbox: Sandbox, count: number) => {
  const ids: string[] = [];
  for (let place = 0; place < count; place++)
    ids.push((await sandbox.control<{ id: string }>('openTwist', { bots: 2, entryFee: 21 })).id);
  return ids;
};

test('from door to door', async ({ page, openAs }) => {
  await openAs(PHONE, '/home/gameHome');
  await slowDown(page);
  await page.locator('nav button:has-text("QUICK")').last().waitFor();
  await page.evaluate(() =>
    document.querySelector('.phone [data-frame]:last-of-type nav')?.setAttribute('id', 'modes'),
  );
  await row('tap on a mode to its list', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, '#modes button:nth-child(2)', '[role=tablist] [aria-selected=true]');
    await page.locator('article').first().waitFor();
    await page.goBack();
    await page.waitForTimeout(600);
    return time;
  });

  await page.goto(QUICK);
  await page.locator('article').first().waitFor();
  await row('tap on a fee to the drawer', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, 'article button', '[role=dialog] button');
    await page.keyboard.press('Escape');
    await page.waitForTimeout(900);
    return time;
  });
});

test('a list of 40 shows', async ({ page, sandbox, openAs }) => {
  const ids = await openMany(sandbox, 40);
  await openAs(PHONE, QUICK);
  await slowDown(page);
  await page.locator('article').nth(40).waitFor();
  const turns = setInterval(() => {
    for (const id of ids.slice(0, 10))
      sandbox.control('mergeDocument', {
        key: `twist/tournaments/${id}`,
        data: { playerCount: 2 + (Date.now() % 3) },
      });
  }, 1000);
  await row('dropped frames of 40 shows while ten change', '%', '< 2 %', () =>
    page
      .locator('article')
      .first()
      .evaluate(
        (card) =>
          new Promise<number>((resolve) => {
            const list = card.closest('ul')!;
            const times: number[] = [];
            const note = (now: number) => {
              times.push(now);
              const way = (now - times[0]!) / 3000;
              list.scrollTop = (list.scrollHeight - list.clientHeight) * (way < 0.5 ? 2 * way : 2 - 2 * way);
              if (way < 1) return requestAnimationFrame(note);
              const gaps = times.slice(1).map((time, index) => time - times[index]!);
              const missed = gaps.reduce(
                (sum, gap) => sum + Math.max(0, Math.round(gap / (1000 / 60)) - 1),
                0,
              );
              return resolve((100 * missed) / (missed + gaps.length));
            };
            requestAnimationFrame(note);
          }),
      ),
  );
  clearInterval(turns);
});
