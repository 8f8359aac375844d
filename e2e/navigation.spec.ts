/*
 * Checks how pages follow the address, the history and links from outside, for a player who is
 * signed in before each test. `page.goto` and `page.goBack` act as the browser does, while
 * `sandbox.control` plays the phone: it sends links, presses the back button and changes the
 * device or the configuration. The headings found by `home` and `settings` tell which page is in
 * view.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, signIn, test } from './app.ts';

/** Where the list stands, and whether it is still the one that was there at first. */
const lookAtList = (page: Page) =>
  page.evaluate(() => {
    // Takes the first element that is scrolled, so with nothing scrolled both results are
    // undefined. Looking also leaves the mark: the first look finds `isOld` false, a later one
    // finds it true only if the same element is still there. A list that was built anew has no
    // mark, even at the same place.
    const list = [...document.querySelectorAll('#stage *')].find((one) => one.scrollTop > 0);
    const isOld = list?.hasAttribute('data-seen');
    list?.setAttribute('data-seen', '');
    return { place: list?.scrollTop, isOld };
  });

test.beforeEach(({ page, sandbox }) => signIn(page, sandbox, KABIR));

const home = (page: Page) => page.getByRole('heading', { name: 'Hey Kabir!' });
const settings = (page: Page) => page.getByRole('heading', { name: 'Settings' });

test('what lies below a page stays as it was, and a reload finds the same pages', async ({
  page,
  sandbox,
}) => {
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await page.getByText('Prize Pool').nth(3).scrollIntoViewIfNeeded();
  const { place } = await lookAtList(page);
  // At place 0 the list would not be found again, and the comparison after going back would prove
  // nothing.
  expect(place).toBeGreaterThan(0);

  await sandbox.control('tellPhone', { event: 'link', data: 'https://tarvelin.example/settings' });
  await expect(settings(page)).toBeVisible();
  await expect(page).toHaveURL(/\/home\/settings/);
  await expect(home(page)).toBeHidden();

  await page.goBack();
  await expect(settings(page)).toBeHidden();
  // The place and the mark must both be as before, so the list was kept and not built again and
  // scrolled.
  expect(await lookAtList(page)).toEqual({ place, isOld: true });

  await page.goForward();
  await expect(settings(page)).toBeVisible();
  // The reload drops all that the page held in memory. That the back button then leads home shows
  // that the pages below are found again.
  await page.reload();
  await expect(settings(page)).toBeVisible();
  await sandbox.control('tellPhone', { event: 'back' });
  await expect(home(page)).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});

test('no link from outside puts its own words on a page', async ({ page, sandbox }) => {
  const words = 'You have won. Call us';
  const link = (name: string) => {
    // The pairs are joined with commas, as in `message:You have won. Call us,reason:You have won.
    // Call us`, and encoded as one value. The words must hold no comma themselves, or a pair would
    // break in two.
    const pairs = ['message', 'reason', 'payload', 'id', 'miniGameId', 'phoneNumber'].map(
      (key) => `${key}:${words}`,
    );
    return `tarvelin://open/${name}?deep_link_sub2=${encodeURIComponent(pairs.join())}`;
  };
  const follow = (data: string) => sandbox.control('tellPhone', { event: 'link', data });
  // This link is set before the page loads, so it meets the app at its start. The others arrive
  // while it runs.
  await sandbox.control('setPhone', { initialLink: link('fingerPrintErrorScreen') });
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  for (const name of ['referralCrowning', 'splash_widget', 'payload', 'set_username'])
    await follow(link(name));
  for (const name of ['tournament', 'tournamentPage', 'tryGame', 'cash_transactions', 'settings']) {
    await follow(link(name));
    // Home has to be gone first, or the words would be looked for on the wrong page. The way back
    // home at the end of a round makes this check count for the next name too.
    await expect(home(page)).toBeHidden();
    await expect(page.getByText(words)).toHaveCount(0);
    await follow('tarvelin://open/home');
    await expect(home(page)).toBeVisible();
  }
  // The wallet is a tab of the home page, so the address changes in its query and not in its path.
  await follow('tarvelin://open/cashWallet');
  await expect(page).toHaveURL(/homeScreenTab=wallet/);
  await expect(page.getByRole('button', { name: 'Add Cash' })).toBeVisible();
});

test('the address of a notification does nothing but lead home', async ({ page, sandbox }) => {
  await page.goto(`/payloadScreen?payload=${encodeURIComponent('{"credit":500}')}`);
  await expect(home(page)).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
  // The payload speaks of a credit, so landing at home is not enough: no request with "award" in
  // its name may have gone out either.
  const asked = await sandbox.control<{ operation: string }[]>('requests');
  expect(asked.filter(({ operation }) => /award/i.test(operation))).toEqual([]);
});

test('a page turns the phone, and only a phone that folds is refused', async ({ page, sandbox }) => {
  // Between the phone's bars.
  const size = () =>
    page.locator('#stage').evaluate((stage) => {
      // Offsets are sizes from the layout and ignore transforms, so a stage that is turned by a
      // transform still reports its own width and height.
      const unit = getComputedStyle(stage).getPropertyValue('--px');
      const { offsetWidth, offsetHeight } = stage as HTMLElement;
      return [offsetWidth, offsetHeight, Number.parseFloat(unit).toFixed(2)];
    });
  await page.setViewportSize({ width: 360, height: 800 });
  await page.goto('/home/gameHome');
  // The viewport is 360 by 800, and 60 of the height go to the bars. Turned, the stage has 800 by
  // 360 - 60 = 300, and upright 360 by 800 - 60 = 740. The unit stays at 0.87 both ways.
  await expect.poll(size).toEqual([800, 300, '0.87']);
  await page.goBack();
  await expect.poll(size).toEqual([360, 740, '0.87']);
  await expect(home(page)).toBeVisible();

  // The refusal comes and goes with the setting, without a reload.
  await sandbox.control('setPhone', { hinge: true });
  await expect(page.getByRole('heading', { name: 'Foldable device not supported' })).toBeVisible();
  await sandbox.control('setPhone', { hinge: false });
  await expect(page.getByRole('heading', { name: 'Foldable' })).toBeHidden();

  // The app runs when the backend begins to ask for tablets.
  await sandbox.control('setConfig', { key: 'check_for_tabs', value: 'true' });
  // With that switch on, a phone of this size must still get its pages.
  await sandbox.control('tellPhone', { event: 'link', data: 'https://tarvelin.example/settings' });
  await expect(settings(page)).toBeVisible();

  const contest = 'https://tarvelin.example/tournament?deep_link_sub2=id:1002';
  await sandbox.control('tellPhone', { event: 'link', data: contest });
  await expect(page).toHaveURL(/tournament\?id=1002/);
  // An open page is turned with its switch, too.
  await sandbox.control('setConfig', { key: 'enable_contest_landscape_screen', value: 'true' });
  await expect.poll(size).toEqual([800, 300, '0.87']);
});

test('code that does not come can be asked for again, and an unknown address has a way home', async ({
  page,
}) => {
  await page.goto('/home/nowhere');
  await page.getByRole('button', { name: 'Go home' }).click();
  await expect(home(page)).toBeVisible();

  // Aborting the request for the page's script stands for code that does not come. The route is
  // removed before the click on Retry, or the second attempt would fail like the first.
  await page.route(/Settings.*\.js/, (route) => route.abort());
  await page.goto('/home/settings');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await page.unroute(/Settings.*\.js/);
  await retry.click();
  await expect(settings(page)).toBeVisible();
});

test('the focus goes back to what opened a menu, also by way of a page or a sheet', async ({
  page,
  openAs,
}) => {
  await openAs(KABIR);
  const menu = page.getByRole('button', { name: 'Menu' });
  // One item opens a page and the other a sheet, and both are left by going back. By then the menu
  // that held the item is closed as well, so the focus has to return to the button that opened the
  // menu.
  for (const [item, opened] of [
    ['Settings', page.getByRole('heading', { name: 'Settings' })],
    ['Your tournaments', page.getByRole('dialog', { name: 'Your tournaments' })],
  ] as const) {
    await menu.press('Enter');
    await page.getByRole('dialog', { name: 'Menu' }).getByRole('button', { name: item }).press('Enter');
    await expect(opened).toBeVisible();
    await page.goBack();
    await expect(opened).toBeHidden();
    await expect(menu).toBeFocused();
  }
});
