import { expect } from '@playwright/test';
import { findTightSpots } from './faults.ts';
import { test } from './gallery.ts';

const SCREENS = [
  { width: 412, height: 915 },
  { width: 360, height: 640 },
  { width: 915, height: 412 },
  { width: 640, height: 360 },
];

/** Lists to look through, and what the games draw. */
const LEFT_OUT = ['Picture', 'Texts', 'Sounds', 'GameRound'];

const THUMB = 47;

for (const screen of SCREENS) {
  test(`thumbs and long words find room at ${screen.width} × ${screen.height}`, async ({
    page,
    openPiece,
  }) => {
    await page.setViewportSize(screen);
    await page.goto('/gallery.html');
    const pieces = await page.locator('nav a').allTextContents();
    for (const piece of pieces.filter((name) => !LEFT_OUT.includes(name))) {
      await openPiece(piece, 'hindi&still');
      expect.soft(await findTightSpots(page, THUMB), piece).toEqual([]);
    }
  });
}
