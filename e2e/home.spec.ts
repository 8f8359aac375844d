/*
 * These tests cover the home screen's frame: its tabs and the browser's history, what fits on a
 * small phone, the questions asked on a first visit, and logging out. The sandbox plays both the
 * server and the phone. It sends events such as a back key or a link, and its sinks record what
 * the app told the phone. Many checks wait for a positive sign first and only then look for
 * something absent, since absence alone would also hold before the page is drawn.
 */
import { ISHAAN, KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { expect, type Page, test, wentBackTo } from './app.ts';
import { expectToStayAway } from './player.ts';

const tab = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name });
const lock = (page: Page) => page.getByRole('dialog', { name: 'Tarvelin Account Lock' });
const languages = (page: Page) => page.getByRole('dialog', { name: 'Select your language' });

test('an address opens a tab; Home leads to the top, and Back from a tab leads home', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(KABIR, '/home?homeScreenTab=rewards');
  await expect(page.getByRole('heading', { name: 'Referral' })).toBeVisible();
  await expect(tab(page, 'Referral')).toHaveAttribute('aria-current', 'page');
  // Gives the screen views in the order they were reported, or null while there are none. Since it
  // is polled, null just means another try.
  const views = async () =>
    JSON.stringify(await sandbox.sink('native')).match(/viewed_(reward|home|account)_screen/g);
  await expect.poll(views).toEqual(['viewed_reward_screen']);

  await tab(page, 'Home').click();
  const greeting = page.getByRole('heading', { name: 'Hey Kabir!' });
  // The list needs content before it can scroll, so the wheel has to wait for this.
  await expect(page.getByText('Prize Pool').first()).toBeVisible();
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 600);
  await expect(greeting).not.toBeInViewport();
  // Elsewhere and back: the place in the list is kept.
  await tab(page, 'Account').click();
  await expect(tab(page, 'Account')).toHaveAttribute('aria-current', 'page');
  // The browser's history follows a moment later, and Back before that would leave the app.
  await expect(page).toHaveURL(/homeScreenTab=wallet/);
  await page.goBack();
  await expect(tab(page, 'Home')).toHaveAttribute('aria-current', 'page');
  await expect(greeting).not.toBeInViewport();
  // Home has two meanings: from another tab it returns to the kept place, and on home itself it
  // scrolls to the top.
  await tab(page, 'Home').click();
  await expect(greeting).toBeInViewport();
  // Four views, although Home was tapped twice: the second tap only scrolled and must not be
  // reported. Back to home does count as a view.
  await expect
    .poll(views)
    .toEqual(['reward', 'home', 'account', 'home'].map((name) => `viewed_${name}_screen`));
});

// Registers one test per language. The balance's label is translated, so each entry brings the
// text to look for.
for (const [language, code, balance] of [
  ['English', 'en-US', 'Deposit Cash'],
  ['Hindi', 'hi-IN', 'डिपॉज़िट कैश'],
] as const)
  test(`on the smallest phone the first tournament and the balance are seen whole, in ${language}`, async ({
    page,
    sandbox,
    openAs,
  }) => {
    // Its bars lie outside of the app.
    await sandbox.control('setPhone', { insets: {} });
    await page.setViewportSize({ width: 360, height: 640 });
    // Runs before the app's own scripts on each load, so the language is already set when the app
    // first reads it. 'hi-IN' is split into 'hi' and 'IN' for the two arguments.
    await page.addInitScript(([langCode, countryCode]) => {
      const locale = JSON.stringify({ langCode, countryCode });
      // Encoded twice on purpose: the stored value is a JSON string whose content is again JSON.
      // With a single encoding the app would read an object where this test supplies a string.
      localStorage.setItem('preference currentLocale', JSON.stringify(locale));
    }, code.split('-'));
    await openAs(ISHAAN, '/home');
    const first = page.locator('[data-place="days"] li').first();
    // A ratio of 1 demands the whole element; by default a single visible pixel would do.
    await expect(first.getByText('₹').first()).toBeInViewport({ ratio: 1 });
    await expect(first.getByRole('button').last()).toBeInViewport({ ratio: 1 });
    await page.goto('/home?homeScreenTab=wallet');
    await expect(page.getByText(balance, { exact: true })).toBeInViewport({ ratio: 1 });
  });

test('home asks its questions once, and not before a name is chosen', async ({ page, sandbox, openAs }) => {
  // With this username the app still asks for a name, which is the state the test starts from.
  await sandbox.control('setAccount', { phone: MEERA, username: 'xGamer1234' });
  await openAs(MEERA);
  await expect(page.getByRole('heading', { name: 'What do we call you' })).toBeVisible();
  await expectToStayAway(page.getByRole('dialog'));
  await page.getByRole('textbox').fill('meera7');
  await page.getByRole('button', { name: 'Confirm' }).click();

  // The questions come one after another: the language first, and the account lock only once that
  // is answered.
  await languages(page).getByRole('button', { name: 'Continue' }).click();
  await expect(lock(page)).toBeVisible();
  // Neither Escape nor the phone's back key may answer the lock. Back makes the app leave instead,
  // which the 'life' sink records.
  await page.keyboard.press('Escape');
  await sandbox.control('tellPhone', { event: 'back' });
  await expect.poll(() => sandbox.sink('life')).toEqual(['leave']);
  await sandbox.control('tellPhone', { event: 'link', data: 'tarvelin://open/settings' });
  await expect(page).toHaveURL(/settings/);
  await sandbox.comeBack();
  // Exactly one dialog: the unanswered lock is still open after the link and the return, and no
  // second one has been laid over it.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await lock(page).getByRole('button', { name: 'Yes' }).click();
  // The daily rewards wait for home. On the settings page nothing may follow the lock, and only
  // going back brings them up.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await page.getByRole('dialog', { name: 'Daily Rewards' }).getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await wentBackTo(page, 0);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Hey meera7!' })).toBeVisible();
  // After a reload the answers must be remembered, so none of the three dialogs returns.
  await expectToStayAway(page.getByRole('dialog'));
});

test('a player who logs out leaves no trace for the next one', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR);
  await tab(page, 'Account').click();
  await tab(page, 'Home').click();
  const asked = async () =>
    (await sandbox.control<{ operation: string }[]>('requests')).map(({ operation }) => operation);
  // What home asks for while nobody waits has gone out.
  await expect.poll(asked).toEqual(expect.arrayContaining(['UpdateDeviceToken', 'GetSpecialCarouselData']));
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  // Cleared before the confirming tap, so that the empty list expected later covers everything the
  // logout itself sends.
  await sandbox.control('forgetRequests');
  await page.getByRole('dialog').getByRole('button', { name: 'Yes' }).click();

  const number = page.getByRole('textbox').first();
  await expect(number).toHaveValue('');
  // Reads the names of what the app keeps, under both of its prefixes. They are sorted because
  // localStorage promises no useful order. The three left over belong to the installed app and not
  // to a player.
  const stored = () =>
    page.evaluate(() =>
      Object.keys(localStorage)
        .filter((key) => /^(preference|secure) /.test(key))
        .sort(),
    );
  await expect
    .poll(stored)
    .toEqual([
      'preference ON_NEW_VERSION_once_key',
      'preference app-init-failure-count',
      'preference previous-build',
    ]);
  // Read after the sign-in page is up and the storage is cleared, when the logout has run its
  // course.
  expect(await sandbox.control('requests')).toEqual([]);
  expect(JSON.stringify(await sandbox.sink('native'))).not.toContain('logged_out_session');

  await number.fill('9876543210');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.locator('input[autocomplete="one-time-code"]').fill('123456');
  await page.getByRole('textbox', { name: /username/i }).fill('ravi12');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('heading', { name: 'Hey ravi12!' })).toBeVisible();
  // The language is asked again, so the answer of the player before was not kept for this one.
  await expect(languages(page)).toBeVisible();
  await expect(page.getByText('Kabir')).toHaveCount(0);
});
