import { test } from '../e2e/app.ts';
import { countScript, row, slowDown } from './measure.ts';

test('opening the app', async ({ browser, address }) => {
  const open = async (
    read: (times: { usable: number; longest: number }, script: () => Promise<number>) => Promise<number>,
  ) => {
    const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
    const page = await context.newPage();
    const script = countScript(page);
    await slowDown(page);
    await page.addInitScript(() => {
      Object.assign(window, { longest: 0 });
      new PerformanceObserver((list) => {
        for (const task of list.getEntries())
          Object.assign(window, { longest: Math.max((window as never)['longest'], task.duration) });
      }).observe({ type: 'longtask', buffered: true });
    });
    await page.goto(address);
    await page.waitForFunction(() => performance.getEntriesByName('first-contentful-paint').length > 0);
    const times = await page.evaluate(() => ({
      usable: performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0,
      longest: (window as never)['longest'] as number,
    }));
    const value = await read(times, script);
    await context.close();
    return value;
  };
  await row(
    'script before the first screen',
    'KB',
    '< 180 KB',
    (
      () => () =>
        open((_, script) => script())
    )(),
  );
  await row('first screen', 'ms', '< 1000 ms', () => open(async ({ usable }) => usable));
  await row('longest task at the start', 'ms', '', () => open(async ({ longest }) => longest));
});
