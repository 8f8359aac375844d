import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';
import { type Sandbox, test } from '../e2e/app.ts';
import { finger, middleOf, toyPlayers } from '../e2e/toyPlayers.ts';
import { joinShow } from './joinShow.ts';
import { droppedWhile, row, slowDown } from './measure.ts';

test.use({ viewport: { width: 915, height: 412 }, deviceScaleFactor: 2.625 });

const PHONE = '+919000000001';
const PLAY_MS = 10_000;

/** Begins a practice at the hardest, and waits until the app has fetched its other pages. */
async function open(page: Page, game: string): Promise<void> {
  await page.goto(`/home/gameHome/tryGamePage?miniGameId=${game}&difficulty=4`);
  await page.getByText('Lvl 4').waitFor();
  await page.waitForTimeout(5000);
}

async function playFor(page: Page, sandbox: Sandbox, game: string, ms: number): Promise<void> {
  const end = Date.now() + ms;
  while (Date.now() < end) await toyPlayers[game]!(page, sandbox);
}

for (const game of Object.keys(toyPlayers))
  test(`a toy, ${game}`, async ({ page, sandbox, openAs }) => {
    const sizes = new Map<string, number>();
    page.on('response', async (response) => {
      const name = /([^/]+)-[^/-]+\.(js|css)$/.exec(response.url())?.[0];
      if (!name?.toLowerCase().startsWith(game.toLowerCase())) return;
      // What comes out of the browser's own store has none.
      const body = await response.body().catch(() => undefined);
      if (body) sizes.set(name, gzipSync(body).length / 1000);
    });
    await openAs(PHONE, '/home');
    await slowDown(page);
    await row(`dropped frames, ${game}`, '%', '< 2 %', async () => {
      await open(page, game);
      return droppedWhile(page, () => playFor(page, sandbox, game, PLAY_MS));
    });
    await row(`code and pictures, ${game}`, 'KB', '< 20 KB', async () =>
      [...sizes.values()].reduce((sum, size) => sum + size, 0),
    );
  });

/** From a finger's move to the first frame in which something has moved with it. */
const moveToPaint = (page: Page, name: string) =>
  page.evaluate(
    (name) =>
      new Promise<number>((resolve) => {
        const thing = [...document.querySelectorAll(`[aria-label="${name}"]`)].at(-1)!;
        const placeOf = () => thing.closest<HTMLElement>('[style*=transform]')!.style.transform;
        const before = placeOf();
        const follow = (event: Event) => {
          const look = () => {
            if (placeOf() === before) requestAnimationFrame(look);
            else setTimeout(() => resolve(performance.now() - event.timeStamp));
          };
          requestAnimationFrame(look);
        };
        addEventListener('pointermove', follow, { capture: true, once: true });
      }),
    name,
  );

/** What follows a finger that slides sideways. */
const followers = { quickCarrom: 'striker' };

for (const [game, name] of Object.entries(followers))
  test(`a finger's move, ${game}`, async ({ page, openAs }) => {
    await openAs(PHONE, '/home');
    await slowDown(page);
    await open(page, game);
    const hand = await finger(page);
    await row(`touch to the frame that shows it, ${game}`, 'ms', '< 50 ms', async () => {
      const from = await middleOf(page, name);
      await hand.down(from);
      const shown = moveToPaint(page, name);
      await page.waitForTimeout(100);
      await hand.move({ x: from.x + (from.x > 460 ? -40 : 40), y: from.y });
      const ms = await shown;
      await hand.up();
      await page.waitForTimeout(200);
      return ms;
    });
  });

for (const game of Object.keys(toyPlayers))
  test(`a minute, ${game}`, async ({ page, sandbox, openAs }) => {
    await openAs(PHONE, '/home');
    const session = await slowDown(page);
    const used = async () => {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1000;
    };
    await joinShow(page, sandbox, { games: [game], playS: 80 });
    await page.getByText(/^Lvl \d$/).waitFor();
    await playFor(page, sandbox, game, 10_000);
    const before = await used();
    const others: string[] = [];
    page.on('request', (request) => {
      if (!/\/(query|sandbox)/.test(request.url())) others.push(request.url());
    });
    await page.evaluate(() => {
      const tasks: number[] = [];
      Object.assign(window, { tasks });
      new PerformanceObserver((list) =>
        tasks.push(...list.getEntries().map(({ duration }) => duration)),
      ).observe({ type: 'longtask' });
    });
    await playFor(page, sandbox, game, 60_000);
    const tasks = await page.evaluate(() => (window as unknown as { tasks: number[] }).tasks);
    const growth = (await used()) - before;
    await row(`long tasks in a minute, ${game}`, '', '0', async () => tasks.length);
    await row(`files asked for in it, ${game}`, '', '0', async () => others.length);
    await row(`memory that it keeps, ${game}`, 'KB', '< 500 KB', async () => growth);
  });
