/*
 * Measures two taps in the settings: on a language until the labels are painted, and on a button
 * until its sound starts. The sound is caught by replacing the start method of the browser's audio
 * source for one call.
 */
import type { Page } from '@playwright/test';
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { row, slowDown, tapToPaint } from './measure.ts';

/** The languages are the only group of three. */
const radio = (position: number) =>
  `[role=radiogroup]:has(:nth-child(3)) > [role=radio]:nth-child(${position})`;

/** From a tap to the moment at which a sound is handed to the speaker. */
const tapToSound = (page: Page, target: string) =>
  page.evaluate((target) => {
    const { prototype } = AudioBufferSourceNode;
    const start = prototype.start;
    return new Promise<number>((resolve) => {
      const tapped = performance.now();
      prototype.start = function (...when) {
        resolve(performance.now() - tapped);
        // Puts the real method back at the first sound, so later sounds and runs meet it
        // unchanged. The caught sound is still played.
        prototype.start = start;
        start.apply(this, when);
      };
      document.querySelector<HTMLElement>(target)?.click();
    });
  }, target);

test('languages and sounds', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home/settings');
  await page.locator(radio(1)).tap();
  await page.waitForLoadState('networkidle');

  await row('tap on a language to painted labels', async () => {
    // Goes back to the first language, or the page could already carry the lang that the measured
    // tap waits for.
    await page.locator(radio(1)).tap();
    await page.waitForTimeout(500);
    return tapToPaint(page, radio(3), 'html[lang=hi-Latn]');
  });
  await row('tap on a button to its sound', () => tapToSound(page, radio(2)));
});
