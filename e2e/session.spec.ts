import { expect, test } from './app.ts';

const PHONE = '+919000000001';

test('a player stays signed in until the server ends the session', async ({ page, sandbox }) => {
  await sandbox.control('setTokenLifetime', { seconds: 20 });
  const session = await sandbox.control('signIn', { phone: PHONE });
  await page.goto('/');
  await page.evaluate(
    (text) => localStorage.setItem('secure userIdRefresher', text),
    JSON.stringify(session),
  );
  await page.clock.install();
  await page.reload();

  const player = page.getByRole('heading', { name: 'Kabir' });
  const messages = page.getByRole('status');
  const tap = async () => {
    // Taps that follow too quickly on each other are one.
    await page.clock.runFor(1000);
    await page.getByRole('button', { name: 'Reload' }).click();
  };
  const use = async () => {
    await tap();
    await expect(page.getByRole('button', { name: 'Reload' })).not.toHaveAttribute('aria-busy');
    await expect(player).toBeVisible();
    await expect(messages).toHaveText('');
  };
  await expect(player).toBeVisible();
  for (let minute = 0; minute < 6; minute += 1) {
    await page.clock.runFor(10_000);
    await sandbox.control('moveClock', { seconds: 10 });
    await use();
  }
  await page.reload();
  await use();

  await page.context().setOffline(true);
  await tap();
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(messages).toContainText('Something went wrong', { timeout: 100 });
  }).toPass();
  await expect(player).toBeVisible();
  await page.context().setOffline(false);
  await page.clock.runFor(5000);
  await use();

  await sandbox.control('endSession', { phone: PHONE });
  await tap();
  await page.clock.runFor(2000);
  await expect(page.getByRole('heading', { name: 'Signed out' })).toBeVisible();
  await expect(messages).toHaveText('');
});
