/*
 * Opens a finished contest and goes from its list of players to the games of one of them and back.
 * The first test adds up the games and compares them with the points in the list, and the second
 * changes from one player to another while the answer is late. Both rely on the list staying in
 * place below the page that is opened from it.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { untilStill } from './player.ts';

/** Finished, and Kabir has won nothing. */
const LOST = '1020';

const rows = (page: Page) => page.getByRole('region', { name: 'Players' }).getByRole('listitem');
const games = (page: Page) => page.getByRole('region', { name: 'Games' });
/** Of the page on top. */
const back = (page: Page) => page.getByRole('button', { name: 'Back' }).last();
/**
 * Gives the groups of digits in their order, and an empty list for a text without any.
 */
const numbersIn = (text: string) => (text.match(/\d+/g) ?? []).map(Number);

test('a player’s points are the sum of games that anybody can open, kill by kill', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, `/home/tournament?id=${LOST}`);
  const row = page.locator('[aria-posinset="16"]');
  await row.waitFor();
  await row.scrollIntoViewIfNeeded();
  // The row's place is compared exactly after the way back, so it is measured only when nothing
  // moves any more.
  await untilStill(page);
  const place = await row.boundingBox();
  // Forgets what loading the contest took, so that the list read at the end starts with the tap on
  // the row.
  await sandbox.control('forgetRequests');
  const points = (await row.locator('b').innerText()).trim();
  await row.getByRole('button').click();

  await expect(games(page).getByRole('paragraph')).toContainText(points);
  const tiles = await games(page).getByRole('button', { name: /^Game/ }).allInnerTexts();
  // A tile begins with the number of its game and ends with its points: `Game 2` with 7 points
  // gives 2 and 7, and the 7 counts. Cancelled games add nothing.
  const counted = tiles.filter((text) => !text.includes('CANCELLED')).map((text) => numbersIn(text).at(-1)!);
  expect(counted.reduce((sum, one) => sum + one, 0)).toBe(Number(points));

  // A locator is looked up anew at each use, so the same one finds Screenshot 1 here and
  // Screenshot 2 after the key.
  const chosen = page.getByRole('button', { name: /^Screenshot/, pressed: true });
  await expect(chosen).toHaveAccessibleName('Screenshot 1');
  await expect(page.getByText(/^Kill 1\//)).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'Next screenshot' }).click();
  await expect(chosen).toHaveAccessibleName('Screenshot 2');
  await expect(page.getByText(/^Kill 2\//)).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('img', { name: 'Screenshot 2' })).toBeInViewport({ ratio: 0.9 });

  await back(page).click();
  await expect.poll(() => row.boundingBox()).toEqual(place);
  // Nothing of the contest was asked for again.
  const sent = await sandbox.control<{ operation: string }[]>('requests');
  const ofContests = sent.map(({ operation }) => operation).filter((name) => /Contest|CashBattle/.test(name));
  // Sorting makes the order of sending irrelevant. Capitals sort before small letters, hence
  // GetContestsFinished first.
  expect(ofContests.sort()).toEqual(['GetContestsFinished', 'getContestUserGameSessions']);
});

test('the games of one player never stand for those of another', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, `/home/tournament?id=${LOST}`);
  await rows(page).first().waitFor();
  const names = await rows(page).getByRole('button').allInnerTexts();
  // The text of a row has the name in its second line. Places count from 0, so 4 and 5 are the
  // fifth and sixth rows.
  const nameOf = (place: number) => names[place]!.split('\n')[1]!;
  await rows(page).nth(4).getByRole('button').click();
  await expect(games(page)).toBeVisible();
  await back(page).click();

  // Set only after the first player's games have come, so it strikes the second player's. The five
  // seconds leave time to see that the page has the new name, is loading, and shows no games.
  await sandbox.control('failNext', {
    operation: 'getContestUserGameSessions',
    delay: 5000,
    error: 'Not now',
  });
  await rows(page).nth(5).getByRole('button').click();
  await expect(page.getByRole('heading', { name: nameOf(5) })).toBeVisible();
  await expect(page.getByRole('status', { name: 'Loading' }).first()).toBeVisible();
  await expect(games(page)).toHaveCount(0);
  const retry = page.getByRole('button', { name: 'Retry' });
  // The click waits for the key, which comes with the late error. The second request is answered
  // as usual.
  await retry.click();
  await expect(games(page)).toBeVisible();

  // The address is all that a proof needs.
  await page.reload();
  await expect(page.getByRole('heading', { name: nameOf(5) })).toBeVisible();
  await expect(games(page)).toBeVisible();
});
