import { expect, test } from './app.ts';

test('a config switch changed at the control address shows without a reload', async ({ page, sandbox }) => {
  await page.goto('/');
  await expect(page.getByRole('textbox')).toBeVisible();
  const version = page.getByText(/^v1\..*-Master$/);
  await expect(version).toBeHidden();
  await sandbox.control('setConfig', { key: 'enable_dev_menu', value: 'true' });
  await expect(version).toBeVisible();
});

test('a script that got into the page does not run', async ({ page, refusals }) => {
  await page.goto('/');
  await page.locator('body').evaluate((body) => {
    body.insertAdjacentHTML(
      'beforeend',
      '<img src="/nothing" onerror="document.title = localStorage.length">',
    );
  });
  await expect.poll(() => refusals.splice(0)).toEqual([expect.stringContaining('script-src')]);
  await expect(page).toHaveTitle('Tarvelin');
});
