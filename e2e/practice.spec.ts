/*
 * Plays practice rounds as a reader of the screen would: puzzleInSight reads the puzzle, rightKey
 * works out the answer, and waitForScore confirms it before the next one is read. The other tests
 * check the level taken from the address, and what happens to a practice when a paid show begins.
 * All of them run on a wide, low screen.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Sandbox, test } from './app.ts';
import { moveShow } from './moveShow.ts';
import { expectToStay, joinShow, key } from './player.ts';
import { keysInSight, puzzleInSight, rightKey, waitForScore } from './puzzles.ts';

test.use({ viewport: { width: 915, height: 412 } });

const PRACTICE = '/home/gameHome/practiceCenter';

/** A show that begins a minute after Kabir is in. */
const openTwist = (sandbox: Sandbox) =>
  sandbox.control<{ id: string }>('openTwist', {
    bots: 4,
    entryFee: 13,
    kickOffWaitTimeInSeconds: 60,
    gameIds: ['colorClash'],
    rounds: [{ gameRevealTimeInSeconds: 15 }],
  });

test("half a minute of practice ends with the score, also when the phone's date changes, and leads back to the tab", async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, PRACTICE);
  await key(page, 'Practice Vovaz Ozire').click();
  await expect(page.getByText('Lvl 1')).toBeVisible();
  // Puts the date an hour ahead in the middle of a practice. A countdown that relied on Date.now
  // would be over at once.
  await page.evaluate(() => {
    const rightNow = Date.now;
    Date.now = () => rightNow() + 3_600_000;
  });
  // The time begins with the first touch, which is an answer already.
  await expectToStay(() => page.getByRole('time').last().innerText(), '30');
  // The question is animated only after a wrong answer, so the count is 0 before each tap of the
  // loop and 1 after the last.
  const shakes = () =>
    page.getByText('Color of text?').evaluate((question) => question.getAnimations().length);
  // Right answers add 1, 2, 4, 7 and 10 points, which makes 24. The sixth answer is wrong on
  // purpose and takes one away.
  for (const points of [1, 3, 7, 14, 24, 23]) {
    expect(await shakes()).toBe(0);
    const puzzle = await puzzleInSight(page);
    const right = puzzle.keys.indexOf(rightKey.colorClash!(puzzle));
    // The wrong key is the one after the right one, and the remainder leads from the last key back
    // to the first: with four keys, 3 becomes 0.
    await keysInSight(page)
      .nth(points === 23 ? (right + 1) % puzzle.keys.length : right)
      .click();
    // Without this wait the next lap could read the puzzle that was just answered.
    await waitForScore(page, points);
  }
  expect(await shakes()).toBe(1);
  // The key itself, and that the answer was wrong.
  const heard = async () =>
    (await sandbox.sink<{ what: string; file: string }>('audio')).flatMap(({ what, file }) =>
      what === 'start' ? file : [],
    );
  await expect.poll(async () => (await heard()).slice(-2)).toEqual(['buttonTap.m4a', 'streak_0.aac']);
  const summary = page.getByRole('dialog', { name: 'Summary' });
  // The rest of the half minute has to run out first, which takes longer than the usual timeout.
  await expect(summary).toContainText('Score: 23', { timeout: 40_000 });
  await summary.getByRole('button', { name: 'Done' }).click();
  // Until the value has been reported this is NaN, which is not less than anything, so the poll
  // goes on.
  const timeTaken = async () =>
    Number(/"timeTaken":(\d+)/.exec(JSON.stringify(await sandbox.sink('native')))?.[1]);
  await expect.poll(timeTaken).toBeLessThan(25_000);
  await expect(page.getByRole('tab', { name: 'PRACTICE' })).toHaveAttribute('aria-selected', 'true');
});

test('the address says how hard a practice is, as far as there are levels', async ({ page, openAs }) => {
  await openAs(KABIR, PRACTICE);
  // No level given means the first, and one beyond the last means the last, which is 4.
  for (const [difficulty, level] of [
    ['null', 1],
    ['3', 3],
    ['9', 4],
  ] as const) {
    await page.goto(`/home/gameHome/tryGamePage?miniGameId=sameOrNot&difficulty=${difficulty}`);
    await expect(page.getByText(`Lvl ${level}`)).toBeVisible();
  }
});

for (const from of ['the list', 'the lobby'])
  test(`a show that starts ends the practice that was opened in ${from}`, async ({
    page,
    sandbox,
    openAs,
  }) => {
    const { id } = await openTwist(sandbox);
    await openAs(KABIR, '/home/gameHome/quickTwistTournaments');
    await joinShow(page, 13);
    if (from === 'the list') {
      await page.goBack();
      await page.getByRole('tab', { name: 'PRACTICE' }).click();
    }
    // Pages below the top one stay in the document, so the last match is the one that can be
    // tapped.
    await key(page, 'Practice Virer Ede').last().click();
    await expect(page.getByText('Lvl 1')).toBeVisible();
    await moveShow(sandbox, id, -8);
    // Each number is there for a second only, so every frame is looked at.
    for (const seconds of [3, 1])
      await page.waitForFunction(
        (name) => document.querySelector(`[role=timer][aria-label="${name}"]`)?.checkVisibility(),
        `Your tournament starts in ${seconds}`,
      );
    await expect(page.getByRole('heading', { name: /^Round 1/ })).toBeVisible();
    // The practice gives way to the round without showing its score.
    await expect(page.getByRole('dialog', { name: 'Summary' })).toHaveCount(0);
    // Going back from the round skips the ended practice and leads to the tab it was opened from.
    await page.goBack();
    await expect(page.getByRole('tab', { name: from === 'the list' ? 'PRACTICE' : 'QUICK' })).toHaveAttribute(
      'aria-selected',
      'true',
    );
  });
