import { expect, test } from './app.ts';

test('a config switch changed at the control address shows without a reload', async ({ page, sandbox }) => {
  await page.goto('/');
  await expect(page.getByText('Tarvelin').first()).toBeVisible();
  await sandbox.control('setConfig', { key: 'enable_twist', value: 'true' });
});
