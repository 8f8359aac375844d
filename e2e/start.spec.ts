/*
 * Starts the app under changing conditions: a config switch, services of the phone that fail, keep
 * silent or come late, and markup put into the page. Faults are set before the page loads or
 * reloads. Where a test lifts them again, the page is still open and the app has to go on from
 * there.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

test('a config switch changed at the control address shows without a reload', async ({ page, sandbox }) => {
  await page.goto('/');
  await expect(page.getByRole('textbox')).toBeVisible();
  const version = page.getByText(/^v1\..*-Master$/);
  await expect(version).toBeHidden();
  await sandbox.control('setConfig', { key: 'enable_dev_menu', value: 'true' });
  await expect(version).toBeVisible();
});

test('an app that cannot start says what can be done, and starts once it can', async ({ page, sandbox }) => {
  await sandbox.control('setPhone', { faults: { cloudServices: 'fail' } });
  await page.goto('/');
  await expect(page.getByText('Restart your device')).toBeVisible();
  await sandbox.control('setPhone', { faults: {} });
  await page.getByRole('button', { name: 'Restart' }).click();
  await expect(page.getByRole('textbox')).toBeVisible();
});

for (const services of [['preferences', 'device', 'cloudServices'], ['secureStore']])
  test(`a start that ${services} holds up is told of, and goes on by itself`, async ({
    page,
    sandbox,
    openAs,
  }) => {
    await openAs(KABIR);
    // A call stands for the whole set of faults: naming the orientation alone later lets the other
    // services answer again, without a reload.
    const silence = (names: readonly string[]) =>
      sandbox.control('setPhone', { faults: Object.fromEntries(names.map((name) => [name, 'silent'])) });
    // Nothing waits for the orientation.
    await silence(['orientation', ...services]);
    await page.reload();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    await silence(['orientation']);
    await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeVisible();
  });

test('the monitoring joins late, and hears of the start, the page and the player all the same', async ({
  openAs,
  sandbox,
}) => {
  await sandbox.control('setConfig', { key: 'enable_data_dog', value: 'true' });
  // Set before the app opens, so that the start, the first view and the player come before the
  // monitoring does and have to be kept for it.
  await sandbox.control('setPhone', { faults: { monitoring: { late: 3000 } } });
  await openAs(KABIR);
  await expect
    .poll(() => sandbox.sink('rum'))
    .toEqual(
      expect.arrayContaining([
        expect.objectContaining({ call: 'addDuration', name: 'splash_load' }),
        expect.objectContaining({ call: 'startView', name: 'home' }),
        expect.objectContaining({ call: 'setUser' }),
      ]),
    );
});

test('a script that got into the page does not run', async ({ page, refusals }) => {
  await page.goto('/');
  // insertAdjacentHTML does not run script elements, but an image that fails to load would fire
  // its onerror. The page's script-src rule has to refuse that, or the title would become a
  // number.
  await page.locator('body').evaluate((body) => {
    body.insertAdjacentHTML(
      'beforeend',
      '<img src="/nothing" onerror="document.title = localStorage.length">',
    );
  });
  await expect.poll(() => refusals.splice(0)).toEqual([expect.stringContaining('script-src')]);
  await expect(page).toHaveTitle('Tarvelin');
});
