import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';
import { type Sandbox, test } from '../e2e/app.ts';
import { finger, middleOf, toyPlayers } from '../e2e/toyPlayers.ts';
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
    const scripts = new Map<string, Promise<number>>();
    page.on('response', (response) => {
      const name = /([^/]+)-[^/-]+\.(js|css)$/.exec(response.url())?.[0];
      if (name?.toLowerCase().startsWith(game.toLowerCase()))
        scripts.set(
          name,
          response.body().then((body) => gzipSync(body).length),
        );
    });
    await openAs(PHONE, '/home');
    await slowDown(page);
    await row(`dropped frames, ${game}`, '%', '< 2 %', async () => {
      await open(page, game);
      return droppedWhile(page, () => playFor(page, sandbox, game, PLAY_MS));
    });
    const sizes = await Promise.all(scripts.values());
    await row(`code and pictures, ${game}`, 'KB', '< 20 KB', async () =>
      sizes.reduce((sum, size) => sum + size / 1000, 0),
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
