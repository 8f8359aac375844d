/*
 * Times the way between Home and Settings in both directions. The two helpers undo each other, and
 * every measured run uses both, so each ends on Settings, where the test began.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const SETTINGS = `[role=radio]${ON_TOP}`;
/** Home, once it is no longer hidden; it can be touched a moment later. */
const HOME = `nav${ON_TOP}`;

test('from page to page', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home/settings');
  await page.locator(SETTINGS).first().waitFor();

  // Expects Settings in front and leaves Home there. The pause after the paint is not part of the
  // returned time.
  const goBack = async () => {
    const time = await tapToPaint(page, `header button${ON_TOP}`, HOME);
    await page.waitForTimeout(1000);
    return time;
  };
  const open = async () => {
    await page.getByRole('button', { name: 'Menu' }).tap();
    const entry = page.getByRole('button', { name: 'Settings' });
    await page.waitForTimeout(500);
    const time = await tapToPaint(page, entry, SETTINGS);
    await page.waitForTimeout(1000);
    return time;
  };
  await row('tap to a page whose code is there', async () => {
    await goBack();
    return open();
  });
  await row('tap on Back to the page below', async () => {
    // Only the way back counts here. The open that follows restores Settings for another run.
    const time = await goBack();
    await open();
    return time;
  });
});
