/*
 * Checks what comes up by itself around a contest: the explanation of a review, the reminder, the
 * word that all slots are taken, and the game that an invited player is given. The tests bring the
 * contest, the phone or the account into the state that calls for it and open the page. They then
 * check that it comes, what takes it away, and that it does not come a second time where once is
 * enough.
 */
import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test, wentBackTo } from './app.ts';
import { expectToStay, expectToStayAway } from './player.ts';

const review = (page: Page) => page.getByRole('dialog', { name: 'Tournament is in' });
const finger = (page: Page) => page.getByRole('button', { name: 'Tap for more info' });

test('a contest in review explains itself once, and points at its players until a tap', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setConfig', { key: 'enable_transparency_intro', value: 'true' });
  const { id } = await sandbox.control<{ id: string }>('setPlayer', {
    contest: 'live',
    phone: KABIR,
    points: 9000,
  });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await expect(page.getByText('Start your game now!')).toBeVisible();
  await sandbox.control('setContest', { contest: id, state: 'in_review' });
  await expect(review(page)).toBeVisible();
  await expect(finger(page)).toHaveCount(0);
  // Going back closes the dialog and leaves the contest open, and only then does the finger
  // appear.
  await page.goBack();
  await expect(finger(page)).toBeVisible();

  await wentBackTo(page, 1);
  // What was seen has to outlast a reload: the explanation stays away, while the finger remains
  // because nobody has tapped it yet.
  await page.reload();
  await expect(finger(page)).toBeVisible();
  await expect(review(page)).toHaveCount(0);
  await finger(page).click();
  await expect(finger(page)).toHaveCount(0);
});

test('the result takes the place of what explains the review', async ({ page, sandbox, openAs }) => {
  const { id } = await sandbox.control<{ id: string }>('setPlayer', {
    contest: 'in review',
    phone: KABIR,
    points: 9000,
  });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await expect(review(page)).toBeVisible();
  // Nobody closes the explanation here, so the result has to remove it.
  await sandbox.control('setContest', { contest: id, state: 'done' });
  await expect(page.getByRole('heading', { name: 'Congrats, Kabir.' })).toBeVisible();
  await expect(review(page)).toHaveCount(0);
});

test('the reminder comes once a day, and the bell leads to the phone’s question or its settings', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setPhone', { notificationPermission: 'denied' });
  const contests = await sandbox.control<{ plan: string }[]>('listContests');
  // Only the start of the plan's name is fixed, so the full name is looked up.
  const hosted = contests.find(({ plan }) => plan.startsWith('hosted'))!.plan;
  const ids: string[] = [];
  // Two contests, because a reminder that was remembered for each contest instead of for the day
  // would come up again on the second.
  for (const contest of ['open', hosted]) {
    ids.push((await sandbox.control<{ id: string }>('setPlayer', { contest, phone: KABIR })).id);
  }
  const bell = page.getByRole('button', { name: 'Notify Me' });
  const reminder = page.getByRole('dialog', { name: 'Do you want to be reminded?' });
  await openAs(KABIR, `/home/tournament?id=${ids[0]}`);
  await reminder.getByRole('button', { name: 'Close' }).click();
  await wentBackTo(page, 1);
  await expect(bell).toBeVisible();
  await page.goto(`/home/tournament?id=${ids[1]}`);
  // The bell shows that the page is ready, so the reminder had its chance to appear.
  await expect(bell).toBeVisible();
  await expectToStayAway(reminder);

  // Refused for good, so only the phone's settings are left.
  await sandbox.control('setPhone', { notificationPermission: 'permanentlyDenied' });
  await bell.click();
  const offer = page.getByRole('dialog', { name: 'Enable Notifications' });
  await offer.getByRole('button', { name: 'Enable' }).click();
  await expect(offer).toHaveCount(0);
  await expect.poll(() => sandbox.sink('settings')).toEqual(['notifications']);
  // Plays the way to the settings and back: the app leaves the foreground and returns with the
  // permission granted. The bell has to go without a reload.
  await sandbox.control('setPhone', { isInForeground: false });
  await sandbox.control('setPhone', { isInForeground: true, notificationPermission: 'granted' });
  await expect(bell).toHaveCount(0);
});

test('a player who comes too late for a contest is told so, and may stay to read', async ({
  page,
  sandbox,
  openAs,
}) => {
  const contests = await sandbox.control<{ id: string; plan: string }[]>('listContests');
  const id = contests.find(({ plan }) => plan === 'full')?.id;
  await openAs(ISHAAN, `/home/tournament?id=${id}`);
  const told = page.getByRole('dialog', { name: "Seems like this Tournament's slots are full." });
  await expect(told).toBeVisible();
  // Closes only the notice. The page below stays, and the notice must not return although the
  // contest is still full.
  await page.keyboard.press('Escape');
  await expect(told).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Prize Distribution' })).toBeVisible();
  await expectToStayAway(told);
});

test('an invited player without a game is given that of the contest, once', async ({
  page,
  sandbox,
  openAs,
}) => {
  await sandbox.control('setAccount', { phone: ISHAAN, gameTitleID: null });
  // The invitation comes through the phone's first link, which is why the app is opened without a
  // path below.
  await sandbox.control('setPhone', {
    initialLink: 'tarvelin://open/tournament?deep_link_sub1=id:1002,isDeferredDeepLink:true',
  });
  // More failures are ready than the one request that is expected, so a second try would fail too
  // and show up in the count.
  await sandbox.control('failNext', {
    operation: 'updateUserGameTitle',
    error: 'You are in a cash battle',
    times: 9,
  });
  await openAs(ISHAAN);
  await expect(page.getByRole('heading', { name: /^Erangel/ })).toBeVisible();
  const wanted = () => sandbox.requestsOf('updateUserGameTitle');
  await expect.poll(wanted).toMatchObject([{ gameTitleID: '2' }]);
  // New players change the contest on the open page, which must not set off another try.
  await sandbox.control('addBots', { contest: '1002', count: 2 });
  await expectToStay(async () => (await wanted()).length, 1);
});
