/*
 * Times a reading function that the page itself offers: operations.html puts homeAnswer and
 * timeOfReading on its window, and the test feeds the result of one into the other within the
 * page.
 */
import { test } from '../e2e/app.ts';
import { row, slowDown } from './measure.ts';

interface Reading {
  readonly homeAnswer: () => string;
  readonly timeOfReading: (answer: string) => number;
}

test('reading answers', async ({ page, address }) => {
  await slowDown(page);
  await page.goto(`${address}/operations.html`);
  await page.getByLabel('Phone number').waitFor();
  await row('reading 60 contests and 200 players', () =>
    page.evaluate(() => {
      const { homeAnswer, timeOfReading } = window as unknown as Reading;
      return timeOfReading(homeAnswer());
    }),
  );
});
