import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { droppedWhile, ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const CREATE = '[class*="_way_"] > button:first-of-type';
const WIZARD = `input[type="range"]${ON_TOP}`;
const KNOB = '[data-knob]';
const WHEEL = '[role="spinbutton"]';

test('making a tournament', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home');
  await page.locator('li').first().waitFor();
  // Home draws this button last.
  await page.locator(CREATE).waitFor({ state: 'attached' });
  // Whatever still loads above the button moves it.
  await page.waitForLoadState('networkidle');
  await page.locator(CREATE).evaluate((key) => key.scrollIntoView({ block: 'center' }));
  await page.waitForTimeout(1000);
  await row('tap on "Create and earn" to its page', async () => {
    const time = await tapToPaint(page, CREATE, WIZARD);
    await page.waitForTimeout(700);
    await page.goBack();
    await page.waitForTimeout(1000);
    return time;
  });

  await page.locator(CREATE).tap();
  await page.locator(KNOB).first().waitFor();
  await page.waitForTimeout(1500);
  await row("dropped frames, players' slider dragged", async () => {
    const { x, y, width, height } = (await page.locator(KNOB).first().boundingBox())!;
    const [left, top] = [x + width / 2, y + height / 2];
    await page.mouse.move(left, top);
    await page.mouse.down();
    const dropped = await droppedWhile(page, async () => {
      for (let step = 0; step < 60; step++) await page.mouse.move(left + 60 * Math.sin(step / 8), top);
    });
    await page.mouse.up();
    return dropped;
  });

  await page.locator('footer button').tap();
  // The app ignores a second tap that follows at once.
  await page.waitForTimeout(1000);
  await page.getByRole('textbox').fill('Mohalla Cup');
  for (const tier of ['Silver', 'Gold']) await page.getByRole('button', { name: tier, exact: true }).tap();
  await page.locator('footer button').tap();
  await page.locator(WHEEL).first().waitFor();
  await page.waitForTimeout(1000);
  await row('dropped frames, wheel turned', async () => {
    const { x, y, width, height } = (await page.locator(WHEEL).first().boundingBox())!;
    const [left, top] = [x + width / 3, y + height / 2];
    await page.mouse.move(left, top);
    await page.mouse.down();
    const dropped = await droppedWhile(page, async () => {
      for (let step = 0; step < 60; step++) await page.mouse.move(left, top + 50 * Math.sin(step / 8));
      await page.mouse.up();
      await page.waitForTimeout(400);
    });
    return dropped;
  });
});
