import { gzipSync } from 'node:zlib';
import type { Browser, CDPSession, Locator, Page, Request } from '@playwright/test';
import { expect, test } from '../e2e/app.ts';
import type { Measured } from './table.ts';

export const RUNS = 7;

/** Ends a selector. Leaves out the pages below the top one, which stay in the document. */
export const ON_TOP = ':not([data-frame][aria-hidden] *)';

/** What `layOutRows` gives on the machine that the aims were set on, while nothing else runs there. */
const UNDISTURBED_MS = 3.5;

/** How long a fixed piece of a browser's work takes just now, in milliseconds. On a shared machine that may double. */
function layOutRows(): number {
  const ROUNDS = 150;
  const start = performance.now();
  for (let round = 0; round < ROUNDS; round++) {
    const list = document.createElement('div');
    for (let row = 0; row < 200; row++) {
      const line = document.createElement('p');
      line.innerHTML = `<b>${row}</b> <span>words of row ${row}</span>`;
      list.append(line);
    }
    document.body.append(list);
    void list.offsetHeight;
    list.remove();
  }
  return (performance.now() - start) / ROUNDS;
}

/** Slows the page down to a quarter of the speed of that machine, however fast this one is just now. */
export async function slowDown(page: Page): Promise<CDPSession> {
  const session = await page.context().newCDPSession(page);
  // The app's styles would slow this down in its own page.
  const empty = await page.context().browser()!.newPage();
  const rate = Math.max(1, (4 * UNDISTURBED_MS) / (await empty.evaluate(layOutRows)));
  await empty.close();
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  return session;
}

/** A phone that has never opened the app. Its context is to be closed by the caller. */
export async function newPhone(browser: Browser): Promise<Page> {
  const page = await (await browser.newContext()).newPage();
  await slowDown(page);
  return page;
}

/** Measures several rows of the table in each of several runs. `of` says of which game, where there are many. */
export async function rows(
  measure: () => Promise<Readonly<Record<string, number>>>,
  of?: string,
): Promise<void> {
  const runs: Readonly<Record<string, number>>[] = [];
  for (let run = 0; run < RUNS; run++) runs.push(await measure());
  for (const name of Object.keys(runs[0]!)) {
    const measured: Measured = { of, values: runs.map((run) => run[name]!) };
    test.info().annotations.push({ type: name, description: JSON.stringify(measured) });
  }
}

export const row = (name: string, measure: () => Promise<number>, of?: string): Promise<void> =>
  rows(async () => ({ [name]: await measure() }), of);

/** The compressed size of all script that a page has fetched so far, in KB. */
export function countScript(page: Page): () => Promise<number> {
  const scripts: Promise<number>[] = [];
  page.on('response', (response) => {
    if (!response.url().includes('.js')) return;
    scripts.push(
      response.body().then(
        (body) => gzipSync(body).length,
        () => 0,
      ),
    );
  });
  return async () => (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0) / 1000;
}

/** When the page first has this with its pictures, in milliseconds since it was opened. */
export const shownAfter = (page: Page, selector: string): Promise<number> =>
  page.evaluate(
    (selector) =>
      new Promise<number>((resolve) => {
        const look = () => {
          const shown = document.querySelector(selector);
          if (shown && [...shown.querySelectorAll('img')].every((picture) => picture.complete))
            scheduler.postTask(() => resolve(performance.now()), { priority: 'user-blocking' });
          else requestAnimationFrame(look);
        };
        look();
      }),
    selector,
  );

/** What a phone's graphics processor and screen add to each frame. Here the main processor would have to do their work. */
export const DRAWN_AFTER_MS = 1000 / 60;

/**
 * From a tap until the frame with its effect is made, in milliseconds. What the app does after that frame does not
 * count.
 */
export async function tapToFrame(page: Page, target: string | Locator, effect: string): Promise<number> {
  const control = typeof target === 'string' ? page.locator(target).first() : target;
  return control.evaluate(
    (element: HTMLElement, effect) =>
      new Promise<number>((resolve, reject) => {
        if (document.querySelector(effect)) throw new Error(`${effect} was there before the tap.`);
        const start = performance.now();
        const look = () => {
          // Such a task is the first to run once this frame is painted.
          if (document.querySelector(effect))
            scheduler.postTask(() => resolve(performance.now() - start), { priority: 'user-blocking' });
          else if (performance.now() > start + 10_000)
            reject(new Error(`${effect} did not come after the tap.`));
          else requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
        element.click();
      }),
    effect,
  );
}

/** The same until the frame is on the screen. */
export const tapToPaint = async (...tap: Parameters<typeof tapToFrame>): Promise<number> =>
  (await tapToFrame(...tap)) + DRAWN_AFTER_MS;

/** How far the sandbox's clock, by which shows are played, is ahead of the browser's. */
export const clockAheadMs = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const ahead: number[] = [];
    // The fastest answer is the most exact.
    for (let ask = 0; ask < 10; ask++) ahead.push((await (await fetch('/sandbox/time')).json()) - Date.now());
    return Math.max(...ahead);
  });

/** From an event of the live stream that says `told`, and that `cause` brings about, until the page says `shown`. */
export async function eventToPaint(
  page: Page,
  told: string,
  cause: () => Promise<unknown>,
  shown = told,
): Promise<number> {
  const texts = { told, shown };
  const painted = await page.evaluateHandle(({ told, shown }) => {
    const { prototype } = TextDecoder;
    const decode = prototype.decode;
    const afterMs = new Promise<number>((resolve) => {
      prototype.decode = function (...given) {
        const part = decode.apply(this, given);
        if (!part.includes(told)) return part;
        prototype.decode = decode;
        const heard = performance.now();
        const look = () => {
          if (!document.body.textContent?.includes(shown)) return requestAnimationFrame(look);
          return scheduler.postTask(() => resolve(performance.now() - heard), { priority: 'user-blocking' });
        };
        requestAnimationFrame(look);
        return part;
      };
    });
    return { afterMs };
  }, texts);
  await cause();
  return (await painted.evaluate(({ afterMs }) => afterMs)) + DRAWN_AFTER_MS;
}

/** Fails unless the list with these rows gets long enough for so many. Only those in view are drawn. */
export async function expectRows(
  page: Page,
  rows: string,
  count: number,
  loadMore?: () => Promise<void>,
): Promise<void> {
  const room = async () => {
    await loadMore?.();
    return page.evaluate((rows) => {
      const first = document.querySelector<HTMLElement>(rows);
      let view = first?.parentElement;
      while (view && !/auto|scroll/.test(getComputedStyle(view).overflowY)) view = view.parentElement;
      return first && view ? view.scrollHeight / first.offsetHeight : 0;
    }, rows);
  };
  // Rows that were not drawn yet count with less than their height.
  await expect.poll(room, { message: `The list has ${count} rows` }).toBeGreaterThan(count / 2);
}

/** Flings the view that this element is scrolled in, and scrolls back. Gives the frames that came too late, in percent. */
export const droppedFrames = (page: Page, content: string): Promise<number> =>
  page.evaluate(
    (content) =>
      new Promise<number>((resolve, reject) => {
        let view = document.querySelector(content)!.parentElement!;
        while (!/auto|scroll/.test(getComputedStyle(view).overflowY)) view = view.parentElement!;
        const from = view.scrollTop;
        const times: number[] = [];
        const fling = (now: number) => {
          times.push(now);
          view.scrollTop += 120 * 0.99 ** times.length;
          if (times.length < 180) return requestAnimationFrame(fling);
          const flungBy = view.scrollTop - from;
          view.scrollTop = from;
          if (flungBy < view.clientHeight) return reject(new Error(`${content} is too short for a fling.`));
          const gaps = times.slice(1).map((time, index) => time - times[index]!);
          const missed = gaps.reduce((sum, gap) => sum + Math.max(0, Math.round(gap / (1000 / 60)) - 1), 0);
          return resolve((100 * missed) / (missed + gaps.length));
        };
        requestAnimationFrame(fling);
      }),
    content,
  );

/** The frames that came too late while something is done, in percent. */
export async function droppedWhile(page: Page, act: () => Promise<void>): Promise<number> {
  const counted = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const FRAME_MS = 1000 / 60;
        const start = performance.now();
        let before = start;
        let dropped = 0;
        const count = (now: number) => {
          dropped += Math.max(0, Math.round((now - before) / FRAME_MS) - 1);
          before = now;
          if (document.documentElement.dataset.counted) {
            delete document.documentElement.dataset.counted;
            resolve((100 * dropped * FRAME_MS) / (now - start));
          } else requestAnimationFrame(count);
        };
        requestAnimationFrame(count);
      }),
  );
  await act();
  await page.evaluate(() => {
    document.documentElement.dataset.counted = 'yes';
  });
  return counted;
}

/** What may cost frames while something is done: long tasks and requests for files. */
export async function disturbancesWhile(
  page: Page,
  act: () => Promise<void>,
): Promise<{ readonly longTasks: number; readonly files: number }> {
  let files = 0;
  const count = (request: Request) => {
    // Points, documents and the sandbox's own news are no files.
    if (!/\/(query|sandbox)/.test(request.url())) files += 1;
  };
  page.on('request', count);
  const tasks = await page.evaluateHandle(() => {
    const counted = { count: 0 };
    new PerformanceObserver((list) => {
      counted.count += list.getEntries().length;
    }).observe({ type: 'longtask' });
    return counted;
  });
  await act();
  page.off('request', count);
  return { longTasks: await tasks.evaluate(({ count }) => count), files };
}
