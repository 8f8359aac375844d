/*
 * Takes the page of one contest through its states in a browser, against a sandbox that stands in
 * for the server and the phone. The locators at the top find the card, the list of players and the
 * player's own row. The tests change the contest through sandbox.control, often while the page is
 * open, and check what is drawn as well as which requests were sent. Requests count from the start
 * of a test or from its last forgetRequests, so that call has to come right before the part that
 * is measured.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { drag } from './finger.ts';
import { expectToStayAway } from './player.ts';

/** Also when a notice lies over it. */
const part = (page: Page, name: string) =>
  page.getByRole('region', { name, exact: true, includeHidden: true });
const card = (page: Page) => part(page, 'Tournament');
const players = (page: Page) => part(page, 'Players');
const ownRow = (page: Page) => players(page).locator('[aria-current]');

/**
 * The finger goes 330 pixels down in six steps, which the page takes for the wish to load again.
 */
const pullDown = (page: Page) => drag(page, { x: 100, y: 250 }, { x: 100, y: 580 }, { steps: 6 });

test('the page of a contest follows it from the first players to the prize', async ({
  page,
  sandbox,
  openAs,
}) => {
  const contest = 'in 59 minutes';
  await sandbox.control('setPlayer', { contest, phone: KABIR });
  await openAs(KABIR, '/home');
  const entry = page.getByRole('button', { name: 'Open your tournament on Nusa' });
  await entry.waitFor();
  // From here the counts start at zero, so the lengths of one further down cover all that happens
  // between the tap and the prize.
  await sandbox.control('forgetRequests');
  await entry.click();

  // Anything from 10 to 19 players fits. The 20 bots added later lift that to 30 to 39, for
  // example from 12/50 to 32/50.
  await expect(card(page)).toContainText(/1\d\/50/);
  await expect(card(page)).toContainText("YOU'RE IN");
  await expect(page.getByText('Start your game AFTER tournament is LIVE')).toBeVisible();
  // The same call as at the start, now for the id in its answer, which the calls below and the
  // address at the end need.
  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest, phone: KABIR });
  await sandbox.control('setGames', { contest: id, phone: KABIR, games: [{ points: 9000 }] });
  const enter = (state: string) => sandbox.control('setContest', { contest: id, state });
  await sandbox.control('addBots', { contest: id, count: 20 });
  await expect(card(page)).toContainText(/3\d\/50/);
  await enter('full');
  await expect(page.getByRole('heading', { name: 'Prize Distribution' })).toBeVisible();

  await enter('live');
  await expect(card(page)).toContainText('LIVE');
  await expect(page.getByText('Start your game now!').first()).toBeVisible();
  // Polled, since the vibration may reach the sink a moment after the text is drawn.
  await expect.poll(() => sandbox.sink('vibrations')).toContain('heavy');
  await expect(ownRow(page)).toContainText('Kabir');
  // It comes up when the review lasts for a second.
  const explanation = page.getByRole('dialog', { name: 'Tournament is in REVIEW' });
  // Playwright runs this whenever the dialog shows up during an action or a waiting assertion, so
  // the test passes whether the dialog comes or not. It has to be in place before the review
  // begins.
  await page.addLocatorHandler(explanation, () =>
    explanation.getByRole('button', { name: 'Got it' }).click(),
  );
  await enter('in_review');
  await expect(card(page)).toContainText('REVIEW');
  await enter('done');
  await expect(card(page)).toContainText('FINISHED');
  await expect(ownRow(page)).toContainText('9000');
  await expect(page.getByRole('heading', { name: 'Congrats, Kabir.' })).toBeVisible();

  // New players and four changes of state have arrived by now without a second read of the
  // contest.
  expect(await sandbox.requestsOf('getCashBattle')).toHaveLength(1);
  expect(await sandbox.requestsOf('getContest')).toHaveLength(1);
  // The prize is in the wallet.
  expect(await sandbox.requestsOf('GetRMGWallet')).not.toHaveLength(0);
  await page.getByRole('button', { name: 'Join new tournament' }).click();
  await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeVisible();
  // Leaving the contest has to close its stream, which may take a moment longer than drawing home.
  await expect.poll(() => sandbox.control('openStreams')).toEqual([]);

  // Only once, however often the player comes back.
  await page.goto(`/home/tournament?id=${id}`);
  // Waits for the finished contest first, or the heading would be missing merely because nothing
  // is drawn yet.
  await expect(card(page)).toContainText('FINISHED');
  await expectToStayAway(page.getByRole('heading', { name: 'Congrats, Kabir.' }), 3000);
});

test('a player who has not joined sees what a running contest pays, and how to join', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setPlayer', { contest: 'live and open', phone: KABIR });
  await openAs(ISHAAN, '/home/tournament?id=1010');
  await expect(card(page)).toContainText('LIVE');
  await expect(page.getByRole('heading', { name: 'Prize Distribution' })).toBeVisible();
  await expect(page.locator('footer').getByRole('button')).toContainText('₹');
  await expect(players(page)).toHaveCount(0);
  // A list that is not drawn must not be asked for either.
  expect(await sandbox.requestsOf('getCashBattleUsers')).toEqual([]);
});

test('among 200 players, one tap leads to the player’s own row, and one more to the next prize', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setPlayer', { contest: 'crowd', phone: KABIR });
  // A single point puts the player far down the list, so the own row is not among the first that
  // are drawn.
  await sandbox.control('setGames', { contest: 'crowd', phone: KABIR, games: [{ points: 1 }] });
  await openAs(KABIR, '/home/tournament?id=1012');
  const you = players(page).getByRole('button', { name: 'You' });
  await expect(ownRow(page)).toHaveCount(0);
  await you.click();
  await expect(ownRow(page)).toBeInViewport({ ratio: 1 });
  // The button is there only while the own row is out of sight. It comes back below, when the jump
  // to the next prize leaves that row behind.
  await expect(you).toHaveCount(0);
  const next = players(page).getByRole('button', { name: /^Next Winning/ });
  await expect(next).toBeInViewport({ ratio: 1 });
  await next.click();
  await expect(you).toBeVisible();
  // Of 200 players fewer than 50 are in the document at a time, so a row that is far away cannot
  // be found before the list has moved to it.
  expect(await players(page).getByRole('listitem').count()).toBeLessThan(50);
});

test('a pull reads the contest, and its players only when there may be news', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home/tournament?id=1011');
  await expect(players(page).getByRole('listitem').first()).toBeVisible();
  // Opening the page is the first load, so the two pulls make it two and three.
  for (const loads of [2, 3]) {
    await pullDown(page);
    await expect.poll(() => sandbox.requestsOf('getCashBattle')).toHaveLength(loads);
    // The next pull starts only when nothing is busy any more.
    await expect(page.locator('main [aria-busy=true]')).toHaveCount(0);
  }
  expect(await sandbox.requestsOf('getCashBattleUsers')).toHaveLength(1);

  // A failed pull adds a message, and the rows from before must stay.
  await sandbox.control('failNext', { operation: 'getCashBattle', error: 'Busy' });
  await pullDown(page);
  await expect(page.getByText('Something went wrong while fetching the tournament')).toBeVisible();
  await expect(players(page).getByRole('listitem').first()).toBeVisible();
});

test('an invitation to a tournament that is gone says so, and leads home', async ({ page, openAs }) => {
  await openAs(KABIR, '/home/tournament?id=99999');
  await expect(page.getByRole('heading', { name: 'This tournament does not exist any more' })).toBeVisible();
  await page.getByRole('button', { name: 'Go home' }).click();
  // Bound to the end, so an address that still names the tournament does not pass.
  await expect(page).toHaveURL(/home$/);
});
