import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, type Sandbox, test } from './app.ts';
import { expectToStayAway, joinDrawer } from './player.ts';

/** Runs already, and still lets players in. */
const CONTEST = '1010';

/** Also when they lie under a page. */
const onHome = (page: Page) => ({
  tile: page.locator('[aria-label="Your tournaments"]'),
  card: page
    .locator('li', { has: page.locator('[aria-label^="Open the tournament on Livik"]') })
    // Those that have not begun stand above it.
    .filter({ hasText: /LIVE|REVIEW/ })
    .first(),
});
/** Also when a notice lies over it. */
const contestPage = (page: Page) =>
  page.getByRole('region', { name: 'Tournament', exact: true, includeHidden: true });

const enter = (sandbox: Sandbox, state: string) => sandbox.control('setContest', { contest: CONTEST, state });

test('the join drawer and the card below it say at once when the contest closes', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home');
  const { card } = onHome(page);
  await expect(card).toContainText('LIVE');
  await card.getByRole('button', { name: 'Join for' }).click();
  // Another contest at the same time is named first.
  await page
    .getByRole('dialog', { name: 'You are in this one' })
    .getByRole('button', { name: 'Close' })
    .click();
  await expect(joinDrawer(page).getByRole('button', { name: /^Join ₹/ })).toBeEnabled();
  await enter(sandbox, 'in_review');
  await expect(joinDrawer(page)).toContainText('REVIEW');
  await expect(card).toContainText('REVIEW');
  await joinDrawer(page).getByRole('button').click();
  await expect(joinDrawer(page)).toHaveCount(0);
});

test('home shows without a request what the page of the contest has heard', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home');
  const { tile, card } = onHome(page);
  await expect(card).toContainText('LIVE');
  await sandbox.control('setPlayer', { contest: CONTEST, phone: KABIR });
  await card.getByRole('button', { name: 'Open the tournament' }).click({ position: { x: 20, y: 20 } });
  await expect(contestPage(page)).toContainText('LIVE');
  await page.goBack();
  await expect(tile).toContainText('Livik');

  for (const tab of ['Account', 'Home']) await page.getByRole('button', { name: tab, exact: true }).click();
  await tile.getByRole('button', { name: 'Open your tournament on Livik' }).click();
  await expect(contestPage(page)).toContainText('LIVE');
  const expectEverywhere = async (state: string) => {
    for (const place of [contestPage(page), tile, card]) await expect(place).toContainText(state);
  };
  await expect.poll(() => sandbox.control('openStreams')).toHaveLength(1);
  await sandbox.control('forgetRequests');
  await enter(sandbox, 'in_review');
  await expectEverywhere('REVIEW');
  // Whatever else home asks for once it has nothing to do, such as its banners, does not count.
  const asked = async () =>
    (await sandbox.control<{ operation: string }[]>('requests'))
      .map(({ operation }) => operation)
      .filter((operation) => /Battle|Contest|DQ/.test(operation))
      .sort();
  // The ranks are final now, and only the page shows them and the players who were disqualified.
  await expect.poll(asked).toEqual(['getCashBattleUsers', 'getDQUsers']);

  // The stream comes back after a gap, and what is asked for then comes late.
  await sandbox.control('failNext', { operation: 'getCashBattle', takesEffect: true, delay: 3000 });
  const late = page.waitForResponse(
    (answer) => !!answer.request().postData()?.includes('"operationName":"getCashBattle"'),
  );
  await sandbox.control('cutStreams');
  await enter(sandbox, 'live');
  await expectEverywhere('LIVE');
  await enter(sandbox, 'in_review');
  await expectEverywhere('REVIEW');
  await late;
  await expectToStayAway(contestPage(page).or(card).filter({ hasText: 'LIVE' }), 500);
});

test('the page says when to start the game, also without a live stream', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setConfig', { key: 'enable_sse', value: 'false' });
  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest: 'quick', phone: KABIR });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await expect(contestPage(page)).toContainText("YOU'RE IN");
  await sandbox.control('moveClock', { seconds: 40 });
  await expect(page.getByText('Start your game now!').first()).toBeVisible();
});
