import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page } from './app.ts';
import { moveShow } from './moveShow.ts';
import { expectToStayAway, joinShow, key, topPage } from './player.ts';
import { FEE, LIST, round, test } from './playTogether.ts';
import { puzzleInSight, rightKey, waitForScore } from './puzzles.ts';
import { secondPhone } from './secondPhone.ts';

test.use({ viewport: { width: 915, height: 412 } });

const score = (page: Page, points: number) => page.getByLabel(`Score: ${points}`, { exact: true });

const ownRow = (page: Page) => page.locator('li[aria-current]');

/** What stands on the screen of a round of colour clash: "RED in blue", and the names on the keys. */
async function question(page: Page) {
  const word = await page.getByRole('img', { name: / in / }).getAttribute('aria-label');
  return [word!, ...(await topPage(page).getByRole('button').allInnerTexts())];
}

async function nameThePaint(page: Page) {
  await key(page, rightKey.colorClash!(await puzzleInSight(page))).tap();
}

const numberSought = async (page: Page) => rightKey.numberFinder!(await puzzleInSight(page));
const findNumber = async (page: Page) => key(page, await numberSought(page)).tap();

/** The rows of all lists, in the order in which a screen reader reads them. */
async function rowsRead(page: Page): Promise<string[]> {
  const session = await page.context().newCDPSession(page);
  const { nodes } = await session.send('Accessibility.getFullAXTree');
  const byId = new Map(nodes.map((node) => [node.nodeId, node]));
  const rows: string[] = [];
  const read = (id: string): string => {
    const { role, name, childIds = [] } = byId.get(id)!;
    if (role?.value === 'StaticText') return String(name?.value);
    const words = childIds.map(read).join('');
    if (role?.value === 'listitem') rows.push(words);
    return words;
  };
  read(nodes[0]!.nodeId);
  return rows;
}

interface Turn {
  /** When the phase before was still on the screen. */
  readonly after: number;
  readonly by: number;
}

/** Notes when each phase comes on, by the machine's clock. */
const notePhases = (page: Page) =>
  page.evaluate(() => {
    const signs = {
      play: 'main:not(:has(header)) [aria-label^="Score: "]',
      scores: 'li[aria-current]',
      reveal: 'main:has(h1) h2',
    };
    const seen: Record<string, Turn> = {};
    Object.assign(window, { seen });
    let after = 0;
    const look = () => {
      const phase = Object.entries(signs).find(([, sign]) => document.querySelector(sign))?.[0];
      const by = Date.now();
      if (phase) seen[phase] ??= { after, by };
      after = by;
      requestAnimationFrame(look);
    };
    look();
  });
const phasesOf = (page: Page) =>
  page.evaluate(() => (window as unknown as { seen: Record<string, Turn> }).seen);

test('two players are dealt the same at the same moment, and the better one is paid once', async ({
  page,
  sandbox,
  playTogether,
}) => {
  const { id, other } = await playTogether({
    kickOffWaitTimeInSeconds: 60,
    gameIds: ['colorClash', 'cricketShot'],
    rounds: [round(5, 55, 6, 40), round(3, 60, 4)],
  });
  await Promise.all([notePhases(page), notePhases(other)]);
  // Long enough before the start for both phones to know the time again.
  await moveShow(sandbox, id, -10);

  await expect(score(page, 0)).toBeVisible();
  await expect(score(other, 0)).toBeVisible();
  expect((await question(page))[0]).toMatch(/^[A-Z]+ in [a-z]+$/);
  expect(await question(page)).toEqual(await question(other));
  for (const points of [1, 3, 7, 14, 24]) {
    await nameThePaint(page);
    await waitForScore(page, points);
  }
  await expect(other.getByLabel('24 below the prizes')).toBeVisible();
  // As long before the end.
  await moveShow(sandbox, id, 57);

  await expect(ownRow(page)).toContainText(/1\..*24.*₹40/);
  await expect(ownRow(other)).toContainText(/2\..*0.*-/);
  const [here, there] = await Promise.all([phasesOf(page), phasesOf(other)]);
  // A busy machine may leave out frames, and then a phase came on at some time between two of them.
  const apart = ['reveal', 'play', 'scores'].map((phase) => {
    const [one, two] = [here[phase]!, there[phase]!];
    return Math.max(one.after, two.after) - Math.min(one.by, two.by);
  });
  expect(Math.max(...apart), JSON.stringify({ here, there })).toBeLessThan(200);

  await expect(key(page, 'SWING')).toBeVisible();
  await page.reload();
  await expect(key(page, 'SWING')).toBeVisible();
  await moveShow(sandbox, id, 130);
  await expect(topPage(page)).toContainText(/WINNINGS₹40.*1st.*₹40.*Round 1/, { timeout: 30_000 });
  const places = async () => (await rowsRead(page)).filter((row) => /^\d\./.test(row));
  await expect.poll(places).toEqual(['1.KabirYou₹40', '2.Ishaan₹0']);
  await key(page, 'Play Again').click();
  await expect(key(page, 'Play Again')).toHaveCount(0);
  await expect(page).toHaveURL(/tournamentType=quick/);
  await page.goto('/home/cashTransactions');
  await expect(topPage(page).getByText('Tournament Winnings')).toHaveCount(1);
});

test('no point is lost or doubled by a bad network or a reload, and nothing covers the game', async ({
  page,
  sandbox,
  openAs,
}) => {
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    entryFee: FEE,
    bots: 4,
    kickOffWaitTimeInSeconds: 2,
    // No number is asked for twice in a row.
    gameIds: ['numberFinder'],
    rounds: [round(3, 90, 8)],
  });
  await openAs(KABIR, LIST);
  await joinShow(page, FEE);
  await expect(score(page, 0)).toBeVisible();

  await sandbox.control('failNext', { operation: 'updateTournamentScore', takesEffect: true, cut: true });
  for (const points of [1, 3]) {
    await findNumber(page);
    await waitForScore(page, points);
  }
  await page.context().setOffline(true);
  await findNumber(page);
  await expect(page.getByLabel('Your points are waiting for the network')).toBeVisible();
  await expectToStayAway(page.getByText('No internet connection found'), 8000);
  await findNumber(page);
  await expect(score(page, 8)).toBeVisible();
  await page.context().setOffline(false);

  const sought = await numberSought(page);
  await page.reload();
  await expect(score(page, 8)).toBeVisible();
  expect(await numberSought(page)).not.toBe(sought);
  await findNumber(page);
  await expect(score(page, 9)).toBeVisible();
  await moveShow(sandbox, id, 90);
  await expect(ownRow(page)).toContainText(/You9/, { timeout: 30_000 });
  const board = await sandbox.control('readDocument', {
    key: `twist/tournaments/${id}/leaderboard/round1/users/1001`,
  });
  expect(board).toMatchObject({ score: 9 });
});

test('of two phones of one player the first to score counts, and the other says why it does not', async ({
  page,
  browser,
  sandbox,
  openAs,
}) => {
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    entryFee: FEE,
    bots: 4,
    kickOffWaitTimeInSeconds: 60,
    gameIds: ['numberFinder'],
    rounds: [round(8, 60, 30)],
  });
  const other = await secondPhone(browser, sandbox, KABIR);
  await openAs(KABIR, LIST);
  await joinShow(page, FEE);
  await other.goto(`/home/gameHome/tournamentPage?id=${id}`);
  await expect(key(other, 'Leave')).toBeVisible();
  await moveShow(sandbox, id, 6);
  await expect(score(other, 0)).toBeVisible();
  await findNumber(page);
  await expect(score(other, 1)).toBeVisible();

  const words = 'You are playing on another phone';
  await findNumber(other);
  await expect(other.getByRole('alert')).toHaveText(words);
  await expect(score(other, 1)).toBeVisible();
  await moveShow(sandbox, id, 70);
  await expect(ownRow(page)).toContainText(/You1/);
  await expect(ownRow(other)).toContainText(words);
  await expect(ownRow(page)).not.toContainText(words);
});

test('a phone that has slept into the next round has the same puzzles as the others', async ({
  page,
  sandbox,
  playTogether,
}) => {
  const { id, other } = await playTogether({
    gameIds: ['numberFinder', 'colorClash'],
    rounds: [round(3, 60, 10), round(3, 60, 10)],
  });
  await expect(score(page, 0)).toBeVisible();
  for (const points of [1, 3]) {
    await findNumber(page);
    await waitForScore(page, points);
  }
  await page.reload();
  await expect(score(page, 3)).toBeVisible();
  await moveShow(sandbox, id, 80);
  expect(await question(page)).toEqual(await question(other));
});

test('neither a link nor a closed server ends a round that is being played', async ({
  page,
  sandbox,
  openAs,
}) => {
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    entryFee: FEE,
    bots: 4,
    kickOffWaitTimeInSeconds: 2,
    gameIds: ['colorClash'],
    rounds: [round(2, 60, 20)],
  });
  await openAs(KABIR, LIST);
  await joinShow(page, FEE);
  await expect(score(page, 0)).toBeVisible();
  await sandbox.control('tellPhone', { event: 'link', data: 'tarvelin://open/dailyRewards' });
  await sandbox.control('setOutage', { seconds: 600 });
  await sandbox.comeBack();
  const closed = page.getByRole('heading', { name: 'Under Maintenance' });
  await expectToStayAway(closed, 3000);
  await expect(page).toHaveURL(new RegExp(`id=${id}`));
  await expect(page.getByLabel(/^Score: /)).toBeVisible();
  await moveShow(sandbox, id, 60);
  await expect(closed).toBeVisible();
});
