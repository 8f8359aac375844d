import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { row, slowDown, tapToPaint } from './measure.ts';

const FEE = 'li [class*="_fee_"] button';
const DRAWER = '[aria-label="Join the tournament"]';

test('joining', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home');
  await page.locator(FEE).first().waitFor();
  // Home fetches the drawer's code when it has nothing else to do.
  await page.waitForTimeout(8000);
  // The day's reward.
  await page.keyboard.press('Escape');
  await page.waitForTimeout(1000);
  await row('tap on a fee to drawer', 'ms', '< 50 ms', async () => {
    const time = await tapToPaint(page, FEE, DRAWER);
    await page.waitForTimeout(1500);
    // First the warning that lies over it, if there is one.
    while ((await page.locator(DRAWER).count()) > 0) {
      await page.keyboard.press('Escape');
      await page.waitForTimeout(500);
    }
    return time;
  });
});
