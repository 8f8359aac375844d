/*
 * Checks the scenes around a round of cricket: what the reveal says about prizes, which tunes play
 * and when, and how a winner is cheered. joinCricket opens a show from a short list of times and
 * prizes and joins it on the page. The tests then look at the page and, through heard, at the
 * sounds that the sandbox recorded.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { moveShow } from './moveShow.ts';
import { expectToStay, joinShow, key } from './player.ts';

test.use({ viewport: { width: 915, height: 412 } });

/** The tunes of the show that were begun. Clocks and keys sound as well. */
const heard = async (sandbox: Sandbox, what = 'start') =>
  (await sandbox.sink<{ what: string; file: string }>('audio'))
    .filter((note) => note.what === what && /_big|crowning|leaderboard/.test(note.file))
    .map(({ file }) => file);

/** A player who comes back sooner hears the jingle. */
const LATE_AFTER_MS = 1500;

/**
 * Ranks are inclusive: [2, 4, 15] pays 15 to each of the second, third and fourth.
 */
type Prize = readonly [minRank: number, maxRank: number, amount: number];

/** Joins a show of cricket. A round reveals its game for so many seconds, and pays these prizes. */
async function joinCricket(
  page: Page,
  sandbox: Sandbox,
  rounds: readonly (readonly [reveal: number, scores: number, ...prizes: Prize[]])[],
) {
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    bots: 4,
    entryFee: 11,
    // Time to open the page: late players hear no jingle.
    kickOffWaitTimeInSeconds: 5,
    gameIds: ['cricketShot'],
    rounds: rounds.map(([reveal, scores, ...prizes]) => ({
      gameRevealTimeInSeconds: reveal,
      playTimeInSeconds: 1,
      leaderboardTimeInSeconds: scores,
      rankRewardInfo: prizes.map(([minRank, maxRank, amount]) => ({ minRank, maxRank, amount })),
    })),
  });
  await joinShow(page, 11);
  return id;
}

test('a reveal says what its round pays', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
  // 58 seconds of reveal, 1 of play and 1 of scores make 60 a round, which is why the loop moves
  // the show in steps of 60.
  const id = await joinCricket(page, sandbox, [
    [58, 1, [1, 1, 60]],
    [58, 1, [1, 5, 20]],
    [58, 1, [1, 1, 60], [2, 4, 15]],
  ]);
  const prizes = page.locator('section').filter({ hasText: /^Prize Money/ });
  for (const [before, words] of [
    '1st position gets₹60',
    '1 - 5 positions each get₹20',
    '1st Position₹602nd - 4th₹15',
  ].entries()) {
    await expect(prizes.first()).toContainText(words);
    await moveShow(sandbox, id, (before + 1) * 60);
  }
});

test('a jingle ends with its page, and is not played to a player who comes back later', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
  // A reveal of 40 seconds is still running when the player returns, so silence cannot come from
  // the scene being over.
  await joinCricket(page, sandbox, [[40, 1, [1, 5, 20]]]);
  await expect.poll(() => heard(sandbox)).toEqual(['pinch_hit_big.mp3']);
  await page.goBack();
  await expect.poll(() => heard(sandbox, 'end')).toEqual(['pinch_hit_big.mp3']);
  // Going forward at once would count as coming back soon, and the jingle would rightly play
  // again.
  await page.waitForTimeout(LATE_AFTER_MS);
  await page.goForward();
  await expect(page.getByRole('heading', { name: 'Virer Ede' })).toBeVisible();
  // The count includes the first jingle, so it has to stay at 1 and not 0.
  await expectToStay(async () => (await heard(sandbox)).length, 1, 3000);
});

test('a winner is cheered once the prize is given, and a tune plays before the table', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
  // All five places are paid and there are four bots, so the player is certain to win 20.
  await joinCricket(page, sandbox, [[6, 15, [1, 5, 20]]]);
  const film = page.getByRole('status').filter({ hasText: 'Congratulations, You won!' });
  await expect(film).toContainText(/FINAL.*Total Winnings:₹20/, { timeout: 30_000 });
  await expect(film).toHaveCount(0);
  // The order counts too: the jingle, the crowning, and then the tune of the table.
  await expect
    .poll(() => heard(sandbox))
    .toEqual(['pinch_hit_big.mp3', 'crowning.m4a', expect.stringMatching(/final_leaderboard_top3winner/)]);
  await page.reload();
  // The button shows that the page is back. Without this wait, the film would be missing merely
  // because nothing was drawn yet.
  await expect(key(page, 'Play Again').last()).toBeVisible();
  await expect(film).toHaveCount(0);
});
