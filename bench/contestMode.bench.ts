/*
 * Measures opening the page of one kind of contests, and then applying a filter to a very long
 * list of them. The first part uses the server's own answer; for the second, a route multiplies
 * the contests in that answer before the page is loaded again.
 */
import { test } from '../e2e/app.ts';
import { KABIR } from '../sandbox/accounts/players.ts';
import { expectRows, ON_TOP, row, slowDown, tapToPaint } from './measure.ts';

const LIST = `main:has(> header h1) li${ON_TOP}`;
const MANY = 300;

test('kinds of contests', async ({ page, openAs }) => {
  await slowDown(page);
  await openAs(KABIR, '/home');
  const box = page.getByRole('button', { name: 'Mega', exact: true });
  await box.waitFor();
  await page.waitForLoadState('networkidle');
  await row('tap on a kind of contests to its page', async () => {
    const time = await tapToPaint(page, box, `main > header h1${ON_TOP}`);
    await page.locator(LIST).first().waitFor();
    await page.goBack();
    await page.waitForTimeout(1000);
    return time;
  });

  // As if the server had very many of them.
  await page.route('**/query', async (route) => {
    // Other queries share this address and pass unchanged.
    if (route.request().postDataJSON()?.operationName !== 'modeBasedContests') return route.fallback();
    const response = await route.fetch();
    const { data } = await response.json();
    const few = data.me.modeBasedContests;
    // The few real contests are repeated in turn: with 4 of them, place 5 copies the second. The
    // place is added to the id to keep the copies distinct. At least one real contest is needed.
    data.me.modeBasedContests = Array.from({ length: MANY }, (_, place) => {
      const contest = few[place % few.length];
      return { ...contest, id: `${contest.id}${place}` };
    });
    return route.fulfill({ response, json: { data } });
  });
  await page.reload();
  await box.tap();
  await expectRows(page, LIST, MANY);
  await row(`a filter applied to ${MANY} contests`, async () => {
    await page.getByRole('button', { name: 'Filter by' }).tap();
    await page.getByRole('radio', { name: '> ₹10K' }).tap();
    const apply = page.getByRole('button', { name: 'Apply' });
    await page.waitForTimeout(500);
    const time = await tapToPaint(page, apply, '[aria-label^="Remove"]');
    await page.waitForTimeout(500);
    // Removing the filter brings the full list back for another run.
    await page.getByRole('button', { name: /^Remove/ }).tap();
    await page.waitForTimeout(700);
    return time;
  });
});
