import type { Browser, Page } from '@playwright/test';
import { signIn, test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { countScript, row, slowDown } from './measure.ts';

/** Milliseconds from `start` to the frame in which the page shows what it was opened for. */
function shown(page: Page, selector: string, start = 0): Promise<number> {
  return page.evaluate(
    ([selector, start]) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if (document.querySelector(selector)) resolve(performance.now() - start);
          else requestAnimationFrame(look);
        };
        look();
      }),
    [selector, start] as const,
  );
}

async function phone(browser: Browser): Promise<Page> {
  const page = await (await browser.newContext({ viewport: { width: 412, height: 915 } })).newPage();
  await slowDown(page);
  return page;
}

const NUMBER = 'input[autocomplete="tel-national"]:not([disabled])';
const HOME = 'nav button[aria-current="page"]';

test('coming in', async ({ browser, address, sandbox }) => {
  await row('script before sign-in is usable', 'KB', '< 180 KB', async () => {
    const page = await phone(browser);
    const script = countScript(page);
    await page.goto(address);
    await shown(page, NUMBER);
    const size = await script();
    await page.context().close();
    return size;
  });

  await row('opening to a usable sign-in', 'ms', '< 1000 ms', async () => {
    const page = await phone(browser);
    await page.goto(address, { waitUntil: 'commit' });
    const time = await shown(page, NUMBER);
    await page.context().close();
    return time;
  });

  await row('opening with a session to a usable home', 'ms', '< 1000 ms', async () => {
    const page = await phone(browser);
    await signIn(page, sandbox, KABIR);
    await page.goto(address, { waitUntil: 'commit' });
    const time = await shown(page, HOME);
    await page.context().close();
    return time;
  });

  await row('sixth digit to painted home', 'ms', '', async () => {
    const page = await phone(browser);
    await page.goto(address);
    await page.getByLabel('Enter Phone Number').fill(KABIR.slice(3));
    await page.getByRole('button', { name: 'Continue' }).tap();
    await page.getByLabel('One-time code').pressSequentially('12345');
    // As long as a person looks at the message for the last digit.
    await page.waitForTimeout(500);
    await page.evaluate(() => addEventListener('keydown', () => performance.mark('digit')));
    await page.keyboard.press('6');
    const start = await page.evaluate(() => performance.getEntriesByName('digit')[0]?.startTime ?? 0);
    const time = await shown(page, HOME, start);
    await page.context().close();
    return time;
  });
});
