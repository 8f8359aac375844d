/*
 * Measures the toys in four ways: frames dropped during play, the delay between a finger's move
 * and the frame that shows it, the size of the built files, and what a minute of play leaves
 * behind. The first two open a practice through `open` and steer it with fixed movements, while
 * the last joins a real show and lets `toyPlayers` play. The size is read from the build on disk
 * and needs no page.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';
import { type Sandbox, test } from '../e2e/app.ts';
import { finger } from '../e2e/finger.ts';
import { middleOf, toyPlayers } from '../e2e/toyPlayers.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { DRAWN_AFTER_MS, disturbancesWhile, droppedWhile, row, slowDown } from './measure.ts';
import { startShow } from './startShow.ts';

test.use({ viewport: { width: 915, height: 412 }, deviceScaleFactor: 2.625 });

const BEAT_MS = 100;

/** What the player does every 100 ms. Asking the page for anything meanwhile would cost it frames. */
type Play = (beat: number) => Promise<unknown> | undefined;

/**
 * The outer function runs once the toy is open and does the slow part, such as finding the
 * striker. The `Play` it returns only sends input, so nothing is looked up while frames are
 * counted.
 */
const playedGames: Readonly<Record<string, (page: Page, sandbox: Sandbox) => Promise<Play>>> = {
  circleShot: async (_, sandbox) => (beat) =>
    sandbox.control('tellPhone', {
      event: 'turn',
      data: { right: 0.2 * Math.cos(beat / 3), down: 0.2 * Math.sin(beat / 4) },
    }),
  quickCarrom: async (page) => {
    const [hand, home] = [await finger(page), await middleOf(page, 'striker')];
    const shot = [
      () => hand.down(home),
      () => hand.move({ x: home.x, y: home.y + 30 }),
      () => hand.move({ x: home.x + 30, y: home.y + 80 }),
      () => hand.up(),
    ];
    // Beats 0 to 3 make the shot, and beats 4 to 14 find no entry and do nothing, which leaves the
    // pieces time to roll. In 50 beats that gives four shots, starting at 0, 15, 30 and 45.
    return (beat) => shot[beat % 15]?.();
  },
  birdGame: async (page) => {
    const hand = await finger(page);
    // Even beats press and odd ones let go, so beat 0 starts with a press and 50 beats make 25
    // taps.
    return (beat) => (beat % 2 ? hand.up() : hand.down({ x: 700, y: 300 }));
  },
  catchTheGifts: async (page) => {
    const hand = await finger(page);
    return (beat) => {
      const at = { x: 460 + 90 * Math.sin(beat / 5), y: 350 };
      // The finger goes down once and then stays down, swinging between x 370 and 550.
      return beat === 0 ? hand.down(at) : hand.move(at);
    };
  },
};

/** Starts a practice at the highest level, and waits until the app has fetched what other pages need. */
async function open(page: Page, game: string): Promise<void> {
  await page.goto(`/home/gameHome/tryGamePage?miniGameId=${game}&difficulty=4`);
  await page.getByText('Lvl 4').waitFor();
  await page.waitForLoadState('networkidle');
  // Until then the toy stands still.
  await page.getByRole('time').filter({ hasText: /^2\d$/ }).waitFor();
}

test.describe('frames of the toys', () => {
  for (const [game, prepare] of Object.entries(playedGames))
    test(game, async ({ page, sandbox, openAs }) => {
      await openAs(KABIR, '/home');
      await slowDown(page);
      await row(
        'dropped frames in a toy',
        async () => {
          await open(page, game);
          const play = await prepare(page, sandbox);
          // Each beat lasts at least `BEAT_MS`, even if its input is sent sooner, so a run of 50
          // takes five seconds or a little more.
          return droppedWhile(page, async () => {
            for (let beat = 0; beat < 50; beat++)
              await Promise.all([play(beat), page.waitForTimeout(BEAT_MS)]);
          });
        },
        game,
      );
    });
});

/**
 * Waits for the next move of a finger. `afterMs` is how long after the page hears of it the first frame shows the thing
 * moved. The time before that is the browser's: it delivers touches once a frame.
 */
const followNextMove = (page: Page, name: string) =>
  page
    .getByLabel(name, { exact: true })
    .last()
    .evaluateHandle((thing) => {
      // The nearest ancestor with an inline transform is what moves. `style` is live, so `look`
      // reads the current value from it without asking for a layout.
      const { style } = thing.closest<HTMLElement>('[style*=transform]')!;
      const before = style.transform;
      const afterMs = new Promise<number>((resolve) => {
        const follow = () => {
          const heardAtMs = performance.now();
          // Runs once a frame until the transform differs from `before`. The time is then read in
          // a task of its own, after the frame's callback has ended, and with high priority so
          // that other work does not delay it.
          const look = () => {
            if (style.transform === before) requestAnimationFrame(look);
            else
              scheduler.postTask(() => resolve(performance.now() - heardAtMs), {
                priority: 'user-blocking',
              });
          };
          requestAnimationFrame(look);
        };
        // Capturing on `window` comes before the handlers of the elements below, so their work is
        // part of the measured time. `once` keeps later moves out.
        addEventListener('pointermove', follow, { capture: true, once: true });
      });
      // The promise is wrapped in an object because `evaluateHandle` would wait for a bare one.
      // That would never end, as the move is sent only after this returns.
      return { afterMs };
    });

test.describe("a finger's move", () => {
  for (const [game, name] of [
    ['quickCarrom', 'striker'],
    ['catchTheGifts', 'basket'],
  ] as const)
    test(game, async ({ page, openAs }) => {
      await openAs(KABIR, '/home');
      await slowDown(page);
      await open(page, game);
      const hand = await finger(page);
      await row(
        'touch to the frame that shows it',
        async () => {
          const from = await middleOf(page, name);
          await hand.down(from);
          // A bomb takes the basket away for a moment.
          const next = await followNextMove(page, name);
          await page.waitForTimeout(100);
          // Moves towards the middle of the screen: from 500 to 460, from 420 to 460. A thing held
          // back by the edge would keep its transform, and `look` would go on forever.
          await hand.move({ x: from.x + (from.x > 460 ? -40 : 40), y: from.y });
          const ms = (await next.evaluate(({ afterMs }) => afterMs)) + DRAWN_AFTER_MS;
          await hand.up();
          await page.waitForTimeout(200);
          return ms;
        },
        game,
      );
    });
});

const ASSETS = 'dist/sandbox/assets';

test('code of the toys', async () => {
  for (const game of Object.keys(toyPlayers)) {
    // The dash ends the name, so a game whose name merely begins the same is not counted. Case is
    // ignored on both sides.
    const files = readdirSync(ASSETS).filter((file) =>
      file.toLowerCase().startsWith(`${game.toLowerCase()}-`),
    );
    // Otherwise the sum over no files would be reported as a toy that weighs nothing.
    if (files.length === 0) throw new Error(`The build has no files of ${game}.`);
    // Each file is compressed on its own, as it would be when sent, and the lengths are added up
    // in bytes.
    const size = files.reduce((sum, file) => sum + gzipSync(readFileSync(`${ASSETS}/${file}`)).length, 0);
    await row('code and pictures of a toy', async () => size / 1000, game);
  }
});

test.describe('a minute of each toy', () => {
  for (const [game, play] of Object.entries(toyPlayers))
    test(game, async ({ page, sandbox, openAs }) => {
      // The clock is read only between calls of `play`, so the last one may run past the end.
      const playFor = async (ms: number) => {
        const end = Date.now() + ms;
        while (Date.now() < end) await play(page, sandbox);
      };
      await openAs(KABIR, '/home');
      const session = await slowDown(page);
      // Collects garbage before each reading, so that the two readings compare what is still held.
      // In kilobytes.
      const used = async () => {
        await session.send('HeapProfiler.collectGarbage');
        return (await session.send('Runtime.getHeapUsage')).usedSize / 1000;
      };
      // One round with 80 seconds of play: 10 to warm up and 60 to measure leave about 10 to
      // spare.
      await startShow(page, sandbox, { games: [game], seconds: [2, 80, 1] });
      await page.getByText(/^Lvl \d$/).waitFor();
      // What the toy sets up when first played belongs in the reading before, not in the growth.
      await playFor(10_000);
      const before = await used();
      const { longTasks, files } = await disturbancesWhile(page, () => playFor(60_000));
      const growth = (await used()) - before;
      await row('long tasks in a minute', async () => longTasks, game);
      await row('files asked for in it', async () => files, game);
      // The browser compiles more code meanwhile.
      await row('memory that it keeps', async () => growth, game);
    });
});
