/*
 * Opens the pieces of the gallery one by one, apart from those in LEFT_OUT, and expects
 * findTightSpots to report nothing on two screen sizes. There is one test for phones held upright
 * and one for phones held across.
 */
import { expect } from '@playwright/test';
import { findTightSpots } from './faults.ts';
import { test } from './gallery.ts';

/** The phone that the look is drawn for, and the smallest one. */
const SCREENS = {
  upright: [
    { width: 412, height: 915 },
    { width: 360, height: 640 },
  ],
  across: [
    { width: 915, height: 412 },
    { width: 640, height: 360 },
  ],
};

/** Lists to look through, and what the games draw. */
const LEFT_OUT = ['Picture', 'Texts', 'Sounds', 'GameRound'];

const THUMB = 47;

for (const [way, screens] of Object.entries(SCREENS)) {
  test(`in each piece of the gallery thumbs and long words find room, on phones held ${way}`, async ({
    page,
    openPiece,
  }) => {
    test.slow();
    await page.setViewportSize(screens[0]!);
    await page.goto('/gallery.html');
    const pieces = await page.locator('nav a').allTextContents();
    for (const piece of pieces.filter((name) => !LEFT_OUT.includes(name))) {
      await openPiece(piece, 'hindi&still');
      for (const screen of screens) {
        await page.setViewportSize(screen);
        // A soft check notes the piece and the width and goes on, so one run can report several
        // pieces.
        expect.soft(await findTightSpots(page, THUMB), `${piece}, ${screen.width} px wide`).toEqual([]);
      }
    }
  });
}
