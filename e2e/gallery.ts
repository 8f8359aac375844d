import { test as app } from './app.ts';

/** The same, with a way to a piece of the gallery. */
export const test = app.extend<{ openPiece: (piece: string, switches?: string) => Promise<void> }>({
  openPiece: async ({ page }, use) =>
    use(async (piece, switches = '') => {
      await page.goto(`/gallery.html?piece=${piece}&frame=one#${switches}`);
      await page.locator('#stage section').first().waitFor();
    }),
});
