import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

test('a tap on a language changes every label, and it stays after a reload', async ({
  page,
  sandbox,
  openAs,
}) => {
  // Names stay out of the analytics, which are told of the language all the same.
  await sandbox.control('setAccount', { phone: KABIR, username: 'Hinglish' });
  await openAs(KABIR, '/home/settings');
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();

  await page.getByRole('radio', { name: 'हिन्दी' }).click();
  await expect(page.getByRole('heading', { name: 'सेटिंग्स' })).toBeVisible();
  await page.getByRole('radio', { name: 'Hinglish' }).click();
  await expect(page.getByRole('heading', { name: 'Bhasha chunein' })).toBeVisible();
  const stored = await page.evaluate(() => localStorage.getItem('preference currentLocale'));
  expect(JSON.parse(JSON.parse(stored ?? ''))).toEqual({ langCode: 'hi', countryCode: 'US' });
  await expect
    .poll(async () => JSON.stringify(await sandbox.sink('native')))
    .toMatch(/language_selector_btn_pressed.*hinglish/);

  await page.reload();
  await expect(page.getByRole('radio', { name: 'Hinglish' })).toBeChecked();
  await expect(page.getByRole('heading', { name: 'Bhasha chunein' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'hi-Latn');
});

test('what the server words itself changes with the language, too', async ({ page, openAs }) => {
  await openAs(KABIR, '/home');
  await expect(page.getByText('A tournament starts every few minutes')).toHaveCount(1);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('radio', { name: 'हिन्दी' }).click();
  await expect(page.getByText('हर कुछ मिनट में एक टूर्नामेंट शुरू होता है')).toHaveCount(1);
});

test('a language whose texts do not come leaves the page as it is', async ({ page, openAs }) => {
  await page.route(/hi-IN/, (route) => route.abort());
  await openAs(KABIR, '/home/settings');
  await page.getByRole('radio', { name: 'हिन्दी' }).click();
  await expect(page.getByRole('status')).toContainText('Something went wrong, please try again');
  await expect(page.getByRole('heading', { name: 'Select Language' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
});
