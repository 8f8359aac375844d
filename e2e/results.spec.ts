/*
 * Checks tables, prizes and the closing page of shows, and who may open the staff's list of games.
 * Most tests open a show in the sandbox, move its clock and read the player's row, the tabs and
 * the podium. joinAs lets other players join and score by plain requests, so a single browser page
 * is enough for a contest of three. Times and prizes are chosen so that each expected sum can be
 * worked out from the rounds a test opens.
 */
import { ISHAAN, KABIR, ZOYA } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { moveShow } from './moveShow.ts';
import { key, topPage } from './player.ts';
import { keysInSight, puzzleInSight, rightKey, waitForScore } from './puzzles.ts';

test.use({ viewport: { width: 915, height: 412 } });

const ownRow = (page: Page) => page.locator('li[aria-current]');
const tab = (page: Page, name: RegExp) => page.getByRole('button', { name });
const score = (page: Page, points: number) => page.getByLabel(`Score: ${points}`, { exact: true });

/**
 * Each amount goes to one rank, in order: prizes(40, 10) pays 40 to the first and 10 to the
 * second.
 */
const prizes = (...amounts: readonly number[]) =>
  amounts.map((amount, index) => ({ minRank: index + 1, maxRank: index + 1, amount }));

/** Joins without a page. Gives the way to score. */
async function joinAs(sandbox: Sandbox, address: string, phone: string, tournamentID: string) {
  // The token belongs to this phone, so everything sent through the returned function counts for
  // that player.
  const { accessToken } = await sandbox.control<{ accessToken: string }>('signIn', { phone });
  const send = async (query: string, variables: object) => {
    const answer = await fetch(`${address}/query`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${accessToken}` },
      body: JSON.stringify({ query, variables }),
    });
    // GraphQL reports failures in the body, so an answer is searched for errors instead of relying
    // on its status.
    expect(await answer.json()).not.toHaveProperty('errors');
  };
  await send('mutation ($id: String) { joinTwistTournament(tournamentID: $id) }', { id: tournamentID });
  // Rounds count from 1, and increment is added to the points the player already has. The caller
  // gives the time of the answer, so it can differ from the moment of sending.
  return async (round: number, increment: number, atMs: number) =>
    send('mutation ($opts: UpdateScoreOpts!) { updateTournamentScore(opts: $opts) }', {
      opts: { tournamentID, round, increment, updatedAt: new Date(atMs).toISOString() },
    });
}

test('a late answer changes who wins a round, and the end shows what everybody has won', async ({
  page,
  sandbox,
  openAs,
  baseURL,
}) => {
  // 15 + 45 + 60 makes 120 seconds a round: the second begins at 120, and the show ends at 240.
  const times = { gameRevealTimeInSeconds: 15, playTimeInSeconds: 45, leaderboardTimeInSeconds: 60 };
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    minPlayersToStart: 3,
    kickOffWaitTimeInSeconds: 1,
    gameIds: ['colorClash', 'cricketShot'],
    rounds: [
      { ...times, rankRewardInfo: prizes(40, 10) },
      { ...times, rankRewardInfo: prizes(30) },
    ],
  });
  for (const phone of [ISHAAN, ZOYA]) await sandbox.control('setBalances', { phone, deposit: 100 });
  const answerAs = await joinAs(sandbox, baseURL!, ISHAAN, id);
  // Zoya only fills the show, which needs three players to start, so her way to score is not kept.
  await joinAs(sandbox, baseURL!, ZOYA, id);
  await joinAs(sandbox, baseURL!, KABIR, id);
  await openAs(KABIR, `/home/gameHome/tournamentPage?id=${id}`);
  const document = () =>
    sandbox.control<{ startsAt: string }>('readDocument', { key: `twist/tournaments/${id}` });
  // The start is polled for because it is written only when the show gets going. The times of all
  // later answers are counted from it.
  await expect.poll(async () => (await document()).startsAt).toBeTruthy();
  const startsAtMs = Date.parse((await document()).startsAt);

  await sandbox.control('moveClock', { seconds: 10 });
  await expect(score(page, 0)).toBeVisible();
  for (const points of [1, 3, 7, 14, 24]) {
    const puzzle = await puzzleInSight(page);
    await keysInSight(page)
      .nth(puzzle.keys.indexOf(rightKey.colorClash!(puzzle)))
      .click();
    await waitForScore(page, points);
  }
  // Long enough before the end for the last points to arrive.
  await moveShow(sandbox, id, 56);
  // Second 16 lies just after the 15 of the reveal. With 20 points against 24, Ishaan is still
  // behind.
  await answerAs(1, 20, startsAtMs + 16_000);
  await expect(ownRow(page)).toContainText(/1\..*24.*₹40/);
  // Sent once the table is in sight, but dated second 59, within the playing time that ends at 60.
  // It lifts Ishaan to 20 + 7 = 27, so he passes Kabir's 24 and the two prizes change hands.
  await answerAs(1, 7, startsAtMs + 59_000);
  await expect(ownRow(page)).toContainText(/2\..*24.*₹10/);
  await expect(page.getByRole('listitem').filter({ hasText: '1.Ishaan' })).toContainText(/27.*₹40/);
  const film = page.getByRole('status').filter({ hasText: 'Congratulations, You won!' });
  await expect(film).toContainText('₹10');
  // The film must tell of the prize that the final table gives, not of the 40 that was Kabir's for
  // a moment.
  await expect(film).not.toContainText('₹40');

  // Second 140 is in the second round's playing time, which runs from 120 + 15 = 135 to 180.
  await moveShow(sandbox, id, 140);
  await answerAs(2, 5, startsAtMs + 140_000);
  await moveShow(sandbox, id, 240);
  const podium = page.getByRole('region', { name: 'Total Won' });
  // Ishaan wins both rounds, 40 + 30. Kabir keeps the 10 from the first.
  await expect(podium.getByRole('listitem').filter({ hasText: '1st' })).toContainText('Ishaan₹70');
  await expect(podium.getByRole('listitem').filter({ hasText: '2nd' })).toContainText('Kabir₹10');
  // Zoya has won nothing, so the podium has no third place.
  await expect(podium.getByText('3rd')).toHaveCount(0);

  await page.reload();
  await expect(tab(page, /WINNINGS/)).toHaveText('WINNINGS₹10');
  const hint = page.locator('img[src*="show/tap"]');
  await expect(hint).toBeVisible();
  await tab(page, /ROUND 1/).click();
  await expect(page.getByText('Played in Round 1')).toBeVisible();
  await expect(ownRow(page)).toContainText(/2\..*24.*₹10/);
  await tab(page, /WINNINGS/).click();
  await expect(podium).toBeVisible();
  await page.reload();
  await expect(podium).toBeVisible();
  // The hint to tap was there after the first reload. Now that the tabs have been used, it must
  // not return.
  await expect(hint).toHaveCount(0);
  await page.goto('/home/cashTransactions');
  // The prize is booked once, however often the page was reloaded.
  await expect(page.getByRole('main').last().getByText('Tournament Winnings')).toHaveCount(1);
});

test('a round that was chosen at the end of a show is forgotten in the next one', async ({
  page,
  sandbox,
  openAs,
}) => {
  const openShow = (entryFee: number, prize: number) => {
    // Four bots and the player make five, and ranks 1 to 5 are all paid, so the player wins in
    // each round whatever the scores.
    const rankRewardInfo = [{ minRank: 1, maxRank: 5, amount: prize }];
    return sandbox.control('openTwist', {
      bots: 4,
      entryFee,
      kickOffWaitTimeInSeconds: 1,
      gameIds: ['colorClash', 'cricketShot', 'pikPick'],
      rounds: Array.from({ length: 3 }, () => ({ leaderboardTimeInSeconds: 60, rankRewardInfo })),
    });
  };
  const enterShow = async (entryFee: number) => {
    await key(page, `Join for ₹${entryFee}`).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Join' }).click();
    await expect(page.getByRole('heading', { name: /^Round 1/ })).toBeVisible();
  };
  // The two shows differ in their fee, by which enterShow finds the right button.
  await openShow(11, 20);
  await openShow(12, 5);
  await openAs(KABIR, '/home/gameHome/quickTwistTournaments');

  await enterShow(11);
  await sandbox.control('moveClock', { seconds: 360 });
  // Three rounds at 20 make 60. In the second show, three at 5 make 15.
  await expect(tab(page, /WINNINGS/)).toHaveText('WINNINGS₹60');
  // This choice is what the next show must not take over.
  await tab(page, /ROUND 2/).click();
  await expect(topPage(page)).toContainText('Played in Round 2');
  await page.getByRole('button', { name: 'Play Again' }).click();

  await enterShow(12);
  await sandbox.control('moveClock', { seconds: 45 });
  // The new show has to present its own first round, not the Round 2 that was chosen before.
  await expect(topPage(page)).toContainText(/Total Players: 5.*Vovaz Ozire.*Round 1/);
  await sandbox.control('moveClock', { seconds: 360 });
  await expect(tab(page, /WINNINGS/)).toHaveText('WINNINGS₹15');
  await expect(page.getByRole('region', { name: 'Total Won' })).toBeVisible();
});

test('among a hundred players the player’s own row is in sight, and few names are asked for', async ({
  page,
  sandbox,
  openAs,
  baseURL,
}) => {
  // 99 bots and the player reach the 100 that the show needs to start.
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    bots: 99,
    minPlayersToStart: 100,
    kickOffWaitTimeInSeconds: 1,
    gameIds: ['colorClash'],
    rounds: [{ leaderboardTimeInSeconds: 60, rankRewardInfo: prizes(40, 10) }],
  });
  await joinAs(sandbox, baseURL!, KABIR, id);
  await sandbox.control('moveClock', { seconds: 60 });
  await openAs(KABIR, `/home/gameHome/tournamentPage?id=${id}`);
  // The player never answers, so a rank of at least two digits is expected, far from the top of
  // the list.
  await expect(ownRow(page)).toContainText(/^\d\d+\.Kabir/);
  // A ratio of 1 asks for the whole row, not just an edge of it.
  await expect(ownRow(page)).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('listitem').filter({ hasText: /^1\.[A-Z]/ })).toContainText(/(Yes|No)₹40$/);
  // Names are to be fetched for few of the hundred rows, so the count stays below 20.
  expect((await sandbox.requestsOf('getBasicUser')).length).toBeLessThan(20);
});

test('a game that staff switch stays so after a reload', async ({ page, sandbox, openAs }) => {
  await openAs(ZOYA, '/home/twistAdmin/twistAdmin');
  const colorClash = page.getByRole('switch', { name: 'Vovaz Ozire' });
  await expect(colorClash).toHaveAttribute('aria-checked', 'false');
  await colorClash.click();
  // The switch must have reached the stored document before the reload, or the page could come
  // back with the old state.
  await expect
    .poll(() => sandbox.control('readDocument', { key: 'twist/twistGames/configs' }))
    .toEqual({ colorClash: { sandbox: true } });
  await page.reload();
  await expect(colorClash).toHaveAttribute('aria-checked', 'true');
});

test('a player who opens the list of games for staff is led home', async ({ page, openAs }) => {
  // The same address opens for Zoya in the test above. Kabir must end on the home page instead.
  await openAs(KABIR, '/home/twistAdmin/twistAdmin');
  await expect(page).toHaveURL(/\/home$/);
});
