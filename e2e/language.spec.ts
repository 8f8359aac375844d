import { expect, type Page, test } from './app.ts';

const PHONE = '+919000000001';

async function openSettings(page: Page, session: unknown, stored?: string): Promise<void> {
  await page.addInitScript(
    ([session, stored]) => {
      localStorage.setItem('secure userIdRefresher', session ?? '');
      if (stored && !localStorage.getItem('preference currentLocale')) {
        localStorage.setItem('preference currentLocale', stored);
      }
    },
    [JSON.stringify(session), stored && JSON.stringify(stored)],
  );
  await page.goto('/home/settings');
}

test('a tap on a language changes every label, and it stays after a reload', async ({ page, sandbox }) => {
  await openSettings(page, await sandbox.control('signIn', { phone: PHONE }));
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

test('a language whose texts do not come leaves the page as it is', async ({ page, sandbox }) => {
  await page.route(/hi-IN/, (route) => route.abort());
  await openSettings(page, await sandbox.control('signIn', { phone: PHONE }));
  await page.getByRole('radio', { name: 'हिन्दी' }).click();
  await expect(page.getByRole('status')).toContainText('Something went wrong, Please try again');
  await expect(page.getByRole('heading', { name: 'Select Language' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
});
