import { test } from '../e2e/gallery.ts';
import { droppedFrames, expectRows, row, slowDown, tapToPaint } from './measure.ts';

test('pieces of the gallery', async ({ page, openPiece }) => {
  await slowDown(page);

  await openPiece('OutlinedButton');
  await row('tap to paint of a button', async () => {
    // The app ignores a second tap that follows at once.
    await page.waitForTimeout(650);
    return page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const button = document.querySelector<HTMLElement>('section[aria-label=Usual] button')!;
          const before = button.textContent;
          const start = performance.now();
          button.click();
          const look = () => {
            if (button.textContent === before) requestAnimationFrame(look);
            else requestAnimationFrame(() => resolve(performance.now() - start));
          };
          look();
        }),
    );
  });

  await openPiece('popups');
  await row('tap to open popup', async () => {
    const time = await tapToPaint(page, 'section[aria-label=Popup] button', '[role=dialog]');
    await page.keyboard.press('Escape');
    await page.waitForTimeout(700);
    return time;
  });

  await openPiece('PagedListView&state=Long');
  await page.getByRole('button', { name: '2000 rows' }).tap();
  await page.getByText('Player 12', { exact: true }).waitFor();
  await expectRows(page, '#stage section [class*="_row_"]', 2000);
  await row('dropped frames, 2,000 rows flung', () => droppedFrames(page, '#stage section'));
});
