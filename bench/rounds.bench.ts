/*
 * Measures shows while they are played: how soon puzzles and tables appear, what an answer costs,
 * the code each game brings, and dropped frames, long tasks and memory over longer play. The tests
 * open the app first and then start a show whose three seconds are the lengths of reveal, play and
 * table. From there the show runs on by its own clock, so the steps of a test have to keep up with
 * it. All but the memory test slow the page down.
 */
import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { keysInSight, puzzleInSight, rightKey } from '../e2e/puzzles.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import {
  clockAheadMs,
  countScript,
  disturbancesWhile,
  RUNS,
  row,
  rows,
  shownAfter,
  slowDown,
  tapToFrame,
} from './measure.ts';
import { startShow } from './startShow.ts';

test.use({ viewport: { width: 915, height: 412 } });

/**
 * Matches a picture only within an element that is marked as not hidden.
 */
const WORD = '[aria-hidden=false] [role=img][aria-label*=" in "]';

/** Stands under the player's name while a round is played. */
const levelInSight = (page: Page) => page.getByText(/^Lvl \d$/);

/** Gives the right answer, and the time until the frame with the next puzzle is made. */
async function answer(page: Page, game: string): Promise<number> {
  const puzzle = await puzzleInSight(page);
  // The place of the right key in the puzzle's list is also its place among the buttons, so both
  // must have the same order. With keys red, blue, green and blue as the answer, indexOf gives 1
  // and nth(1) is the second button.
  const right = keysInSight(page).nth(puzzle.keys.indexOf(rightKey[game]!(puzzle)));
  // Runs as a whole within the page, so the trips between test and browser are not in the time.
  return right.evaluate(
    (key) =>
      new Promise<number>((resolve) => {
        const name = key.getAttribute('aria-label');
        // The next puzzle may come in new buttons while the old ones are hidden, or reuse this
        // button under another label. Either ends the wait.
        const isGone = () => key.closest('[aria-hidden=true]') || key.getAttribute('aria-label') !== name;
        const start = performance.now();
        key.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
        // Looks once a frame. A task posted from a frame callback can run only after that frame
        // has been laid out and painted, so this work is counted too.
        const look = () => {
          if (isGone())
            scheduler.postTask(() => resolve(performance.now() - start), { priority: 'user-blocking' });
          else requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
      }),
  );
}

/**
 * Goes to the show and into the sums below, which keeps the expected times in step with the real
 * ones.
 */
const SECONDS = [2, 3, 1] as const;

test('rounds of a show', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  const aheadMs = await clockAheadMs(page);
  await slowDown(page);
  const { startedAtMs } = await startShow(page, sandbox, {
    games: ['colorClash'],
    // After the last one comes the end of the show.
    rounds: RUNS + 1,
    seconds: SECONDS,
    bots: 99,
    prize: { ranks: 25, amount: 20 },
  });
  const [revealMs, playMs, tableMs] = SECONDS.map((seconds) => seconds * 1000) as [number, number, number];
  // Moves the page's times, which count from its opening, onto the clock of startedAtMs.
  const openedAtMs = aheadMs + (await page.evaluate(() => performance.timeOrigin));
  let revealedAtMs = startedAtMs;
  await rows(async () => {
    const puzzleAtMs = openedAtMs + (await shownAfter(page, WORD));
    await page.waitForTimeout(400);
    const answerMs = await answer(page, 'colorClash');
    const tableAtMs = openedAtMs + (await shownAfter(page, 'li[aria-current]'));
    const playedAtMs = revealedAtMs + revealMs;
    // From here on this is the end of the current round and the start of the next. A show started
    // at 0 turns to play at 2000 ms, and its second round begins at 6000 ms.
    revealedAtMs = playedAtMs + playMs + tableMs;
    // In that first round the puzzle must appear by 5000 ms and the table by 6000 ms. Anything
    // later belongs to another round, and its difference would mean nothing.
    if (puzzleAtMs > playedAtMs + playMs || tableAtMs > revealedAtMs)
      throw new Error('The page did not show a puzzle and the table in their own round.');
    return {
      'turn to play to the first puzzle': puzzleAtMs - playedAtMs,
      'touch to the next puzzle': answerMs,
      'end of a play to the table of 100 players': tableAtMs - playedAtMs - playMs,
    };
  });
});

test('puzzles of each game', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  const games = Object.keys(rightKey);
  const script = countScript(page);
  await startShow(page, sandbox, { games, seconds: [2, 15, 1], bots: 99 });
  const level = levelInSight(page);
  // Undefined during the first game, which only sets the base for the second.
  let before: number | undefined;
  for (const game of games) {
    await level.waitFor();
    const after = await script();
    // The first game brings the code that all share. 'rounds of a show' measures its puzzles.
    if (before !== undefined) {
      const size = after - before;
      await row('code of a game', async () => size, game);
      await row(
        'touch to its next puzzle',
        async () => {
          await page.waitForTimeout(400);
          return answer(page, game);
        },
        game,
      );
    }
    // Takes the earlier reading, not a new one, so script that arrives during this game counts
    // towards the next.
    before = after;
    // Without this wait the next turn of the loop would find the level of the same round and take
    // it for the next game.
    await level.waitFor({ state: 'hidden' });
  }
});

test('recalled colors', async ({ page, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await page.goto('/home/gameHome/tryGamePage?miniGameId=recallColors&difficulty=4');
  // Until then the puzzle stands still.
  await page.getByRole('time').filter({ hasText: /^2\d$/ }).waitFor();
  const grid = ':has(> button[aria-label^="16"])';
  const forgotten = `${grid} > button > :nth-child(3)`;
  await row('touch to its mark, recallColors', async () => {
    // A mark left by an earlier touch would pass for the effect of the next one.
    await page.locator(forgotten).first().waitFor({ state: 'detached' });
    await page.locator(grid).waitFor();
    await page.waitForTimeout(500);
    return tapToFrame(page, `${grid} > button:not(:has(> :nth-child(2)))`, forgotten);
  });
});

test('sixty answers', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await startShow(page, sandbox, { games: ['whatTheColor'], seconds: [2, 60, 1] });
  await levelInSight(page).waitFor();
  await page.waitForTimeout(1000);
  const { longTasks, files } = await disturbancesWhile(page, async () => {
    // Each answer waits for the next puzzle, so they follow one another without a pause.
    for (let count = 0; count < 60; count++) await answer(page, 'whatTheColor');
  });
  await row('long tasks in a round of 60 answers', async () => longTasks);
  await row('requests in it, but for points and documents', async () => files);
});

test('cricket among a hundred players', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await slowDown(page);
  await startShow(page, sandbox, { games: ['cricketShot'], seconds: [2, 40, 1], bots: 99 });
  await page.getByRole('button', { name: 'SWING' }).waitFor();
  await row('dropped frames in cricket', () =>
    page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const times: number[] = [];
          // Notes the time of each frame for five seconds and touches the game's button at every
          // fortieth.
          const note = (now: number) => {
            times.push(now);
            if (times.length % 40 === 0)
              document
                .querySelector(
                  'main:last-of-type [aria-hidden] ~ button, main button[type=button]:last-of-type',
                )
                ?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
            if (now - times[0]! < 5000) return requestAnimationFrame(note);
            const gaps = times.slice(1).map((time, index) => time - times[index]!);
            // A gap of 50 ms spans three frames of a 60 Hz screen, so two were missed. A gap of
            // one frame or less counts as none.
            const missed = gaps.reduce((sum, gap) => sum + Math.max(0, Math.round(gap / (1000 / 60)) - 1), 0);
            // The share of all frames that were due: 6 missed beside 294 gaps make 2 %.
            return resolve((100 * missed) / (missed + gaps.length));
          };
          requestAnimationFrame(note);
        }),
    ),
  );
});

test('memory of many rounds', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  const session = await page.context().newCDPSession(page);
  const used = async () => {
    // Clears what is no longer in use, so that only memory still held is compared.
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1000;
  };
  const games = Array.from({ length: 11 }, (_, place) => (place % 2 ? 'cricketShot' : 'colorClash'));
  await startShow(page, sandbox, { games, seconds: [2, 3, 1] });
  const afterRound = async (round: number) => {
    await page.getByRole('heading', { name: `Round ${round} of 11` }).waitFor({ timeout: 90_000 });
    return used();
  };
  // Rounds 2 to 10 lie between the two headings, which makes the nine. The first round stays out
  // of the sum.
  const before = await afterRound(2);
  const growth = (await afterRound(11)) - before;
  // The browser compiles more code meanwhile. A leak would be several hundred KB a round.
  await row('memory that nine further rounds keep', async () => growth);
});
