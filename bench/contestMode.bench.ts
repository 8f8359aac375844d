import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const LIST = `main:has(> header h1) li${ON_TOP}`;
const MANY = 300;

test('kinds of contests', async ({ page, openAs }) => {
  let hasMany = false;
  await page.route('**/graphql', async (route) => {
    if (!hasMany || !route.request().postData()?.includes('modeBasedContests')) return route.continue();
    const response = await route.fetch();
    const answer = await response.json();
    const few = answer.data.me.modeBasedContests;
    answer.data.me.modeBasedContests = Array.from({ length: MANY }, (_, place) => {
      const { cashBattle } = few[place % few.length];
      return { cashBattle: { ...cashBattle, id: `${cashBattle.id}-${place}` } };
    });
    await route.fulfill({ response, json: answer });
  });
  await slowDown(page);
  await openAs(KABIR, '/home');
  const box = page.getByRole('button', { name: 'Mega', exact: true });
  await box.waitFor();
  await page.waitForTimeout(6000);
  await page.keyboard.press('Escape');
  await page.waitForTimeout(1000);
  await row('tap on a kind of contests to its page', async () => {
    const time = await tapToPaint(page, box, 'main > header h1');
    await page.waitForTimeout(2500);
    await page.goBack();
    await page.waitForTimeout(1000);
    return time;
  });

  // As if the server had very many of them.
  hasMany = true;
  await box.tap();
  await page.locator(LIST).first().waitFor();
  await row(`a filter applied to ${MANY} contests`, async () => {
    await page.getByRole('button', { name: 'Filter by' }).tap();
    await page.getByRole('radio', { name: '> ₹10K' }).tap();
    const apply = page.getByRole('button', { name: 'Apply' });
    await page.waitForTimeout(500);
    const time = await tapToPaint(page, apply, '[aria-label^="Remove"]');
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: /^Remove/ }).tap();
    await page.waitForTimeout(1500);
    return time;
  });
});
