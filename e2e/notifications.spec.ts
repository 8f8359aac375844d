/*
 * Checks whom a push reaches and what a tap on its notice opens. `sendPush` answers with the
 * number of phones it went to, which shows whether a player is registered on this phone, and the
 * notices are read as buttons in the page. Registration takes a while after signing in or out, so
 * the tests ask repeatedly before they rely on it.
 */
import { KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { signInByHand } from './signInByHand.ts';

/**
 * This names no contest, so a tap on it alone has no contest to open.
 */
const RESULT = { message: 'shard-generated' };

test('two players of one phone are told only their own results, and a tap opens the contest', async ({
  page,
  sandbox,
  openAs,
}) => {
  const notices = page.getByRole('complementary', { name: 'Notifications' }).getByRole('button');
  const send = async (phone: string, data: object = RESULT) =>
    (await sandbox.control<{ phones: number }>('sendPush', { phone, data })).phones;
  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest: 'live', phone: KABIR });
  await openAs(KABIR, '/home');
  // The type `none` leaves no notice, however often it is sent. The exact list of one notice below
  // depends on that.
  await expect.poll(() => send(KABIR, { type: 'none' })).toBe(1);

  await sandbox.control('setPhone', { isInForeground: false });
  // No push is sent by hand here: ending the contest must itself bring the notice, while the app
  // is in the background.
  await sandbox.control('setContest', { contest: id, state: 'done' });
  await expect(notices).toHaveText(['Result Ready! Tap here to see how you did']);
  await sandbox.control('setPhone', { isInForeground: true });

  await page.goto('/home/settings');
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Yes' }).click();
  // Logging out has to clear the notice that is already there as well as stop new ones, since the
  // next player uses the same phone.
  await expect(notices).toHaveCount(0);
  await expect.poll(() => send(KABIR)).toBe(0);

  await signInByHand(page, MEERA);
  const own = await sandbox.control<{ id: string }>('setPlayer', { contest: 'open', phone: MEERA });
  const opens = { open_app: '1', screen: 'tournament', id: own.id };
  await expect.poll(() => send(MEERA, { ...RESULT, ...opens })).toBe(1);
  // The first player still reaches no phone while the second is signed in. The click below also
  // needs this, as Playwright refuses a locator that matches two buttons.
  expect(await send(KABIR)).toBe(0);
  await notices.click();
  await expect(page).toHaveURL(new RegExp(`/home/tournament\\?id=${own.id}`));
});

test('a tap on a notification opens only pages that are meant for it, also when it starts the app', async ({
  page,
  sandbox,
  openAs,
}) => {
  const notices = page.getByRole('complementary', { name: 'Notifications' }).getByRole('button');
  const tell = async (data: object) => {
    const notification = { title: 'Hello', body: 'Come back' };
    const send = () => sandbox.control<{ phones: number }>('sendPush', { phone: KABIR, data, notification });
    // Each round sends anew and the first that reaches a phone ends the polling, so exactly one
    // notice is expected.
    await expect.poll(async () => (await send()).phones).toBe(1);
    await expect(notices).toHaveCount(1);
  };
  const tournament = { open_app: '1', screen: 'tournament', id: '1002' };
  await openAs(KABIR, '/home');

  await tell(tournament);
  await notices.click();
  await expect(page).toHaveURL(/tournament\?id=1002/);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page).toHaveURL(/home$/);

  await tell(tournament);
  await notices.click();
  await expect(page).toHaveURL(/tournament\?id=1002/);
  // The result of a contest that it does not name.
  await tell({ message: 'shard-generated' });
  await notices.click();
  await expect(page).toHaveURL(/home$/);

  // A tap on these uses up the notice but opens nothing. The address is checked after the loop and
  // must still be home.
  for (const screen of ['twistAdmin', 'splash_widget', 'nowhere']) {
    await tell({ open_app: '1', screen });
    await notices.click();
    await expect(notices).toHaveCount(0);
  }
  await tell(tournament);
  await expect(page).toHaveURL(/home$/);
  // The notice outlasts the reload, so the tap meets an app that has just started.
  await page.reload();
  await notices.click();
  await expect(page).toHaveURL(/tournament\?id=1002/);
  // An address does nothing of what a notification may.
  await page.goto('/payloadScreen?payload={"credit":500}');
  await expect(page).toHaveURL(/home$/);
  expect(await sandbox.requestsOf('AwardCreditToUser')).toEqual([]);
});
