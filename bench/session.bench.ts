/*
 * Measures when requests leave the page and what stays open in an app that is left alone. Each run
 * opens a phone of its own through open or signedIn and closes its context at the end, so nothing
 * carries over. Times come from the browser's own resource entries, and open things are counted by
 * replacements for the page's timers and fetch.
 */
import type { Page } from '@playwright/test';
import { signIn, test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { newPhone, row } from './measure.ts';

test('asking the server', async ({ browser, address, sandbox }) => {
  // Preparation comes before the page loads, because init scripts and the installed clock have to
  // be in place when the app's code starts.
  const open = async (prepare: (page: Page) => Promise<unknown>): Promise<Page> => {
    const page = await newPhone(browser);
    await prepare(page);
    await page.goto(address);
    return page;
  };
  const signedIn = async (prepare?: (page: Page) => Promise<unknown>): Promise<Page> => {
    const page = await open(async (page) => {
      await signIn(page, sandbox, KABIR);
      await prepare?.(page);
    });
    await page.getByRole('heading', { name: 'Hey Kabir!' }).waitFor();
    return page;
  };
  // Runs in the page, so it can use nothing from this file. It gives 0 as long as no request was
  // sent, which keeps waitForFunction waiting further down.
  const firstRequest = () =>
    performance.getEntriesByType('resource').find(({ name }) => name.endsWith('/query'))?.startTime ?? 0;

  await row('start to first API request', async () => {
    const page = await signedIn();
    const sent = await page.evaluate(firstRequest);
    await page.context().close();
    return sent;
  });

  await row('tap to request sent', async () => {
    const page = await open(async () => {});
    await page.getByRole('textbox').first().fill('9876543210');
    await page.evaluate(() => {
      // Forgets the requests made while the page opened, or the first of them would be taken for
      // the one after the tap.
      performance.clearResourceTimings();
      // In the capture phase the mark is set before the button's own handler can send anything.
      document.addEventListener('click', () => performance.mark('tap'), { capture: true, once: true });
    });
    await page.getByRole('button', { name: 'Continue' }).tap();
    await page.waitForFunction(firstRequest);
    const tap = await page.evaluate(() => performance.getEntriesByName('tap')[0]?.startTime ?? 0);
    const sent = await page.evaluate(firstRequest);
    await page.context().close();
    return sent - tap;
  });

  // Streams, requests under way and timers. More than at the start means a leak.
  await row('left open after ten minutes', async () => {
    const page = await signedIn(async (page) => {
      await page.clock.install();
      await page.addInitScript(countOpenThings);
    });
    for (let minute = 0; minute < 10; minute += 1) {
      // Home brings its promotion up to date whenever the app comes to the front.
      await sandbox.comeBack();
      await page.clock.fastForward(60_000);
    }
    const streams = await sandbox.control<unknown[]>('openStreams');
    const others = await page.evaluate(
      () => (window as unknown as { openThings: Set<unknown> }).openThings.size,
    );
    await page.context().close();
    return streams.length + others;
  });
});

/**
 * Playwright sends this function to the page as text, so it must stand on its own. Timeouts and
 * intervals can share one set because browsers give them ids from the same pool.
 */
function countOpenThings(): void {
  const open = new Set<unknown>();
  // Keeps the real functions before they are replaced below. The replacements would otherwise call
  // themselves.
  const { setTimeout, setInterval, clearTimeout, clearInterval, fetch } = window;
  const drop = (clear: (id?: number) => void) => (id?: number) => {
    open.delete(id);
    clear(id);
  };
  Object.assign(window, {
    openThings: open,
    setTimeout(work: () => void, delay?: number, ...rest: []) {
      const id = setTimeout(() => {
        // A timeout that has fired is no longer open, even if its work throws. An interval stays
        // in the set until it is cleared.
        open.delete(id);
        work(...rest);
      }, delay);
      open.add(id);
      return id;
    },
    setInterval(work: () => void, delay?: number) {
      const id = setInterval(work, delay);
      open.add(id);
      return id;
    },
    clearTimeout: drop(clearTimeout),
    clearInterval: drop(clearInterval),
    fetch(...request: Parameters<typeof fetch>) {
      const answer = fetch(...request);
      open.add(answer);
      const end = () => open.delete(answer);
      // Failed requests leave the set as well as answered ones.
      answer.then(end, end);
      return answer;
    },
  });
}
