/*
 * Goes through the operations page as a new player: signs in, reads a live contest, then reads it
 * again after the sandbox has changed the answer. The first reading has to come before the
 * tampering, as it shows that the same request works with an unchanged answer.
 */
import { expect, type Page, test } from './app.ts';

async function ask(page: Page, operation: string, variables: Record<string, string> = {}) {
  await page.getByLabel('Operation').selectOption(operation);
  for (const [name, value] of Object.entries(variables)) {
    // The fields are labelled with the names of the variables. Without `exact`, `id` would also
    // match a longer label that contains it.
    await page.getByLabel(name, { exact: true }).fill(value);
  }
  await page.getByRole('button', { name: 'Send' }).click();
}

test('a new player signs in and reads a running contest; a wrong answer is named', async ({
  page,
  sandbox,
}) => {
  await page.goto('/operations.html');
  await page.getByLabel('Phone number').fill('+91 98765 43210');
  await page.getByRole('button', { name: 'Sign in' }).click();
  // The number is shown without the spaces it was typed with.
  await expect(page.getByText('Signed in with +919876543210')).toBeVisible();

  const contests = await sandbox.control<{ id: string; state: string }[]>('listContests');
  await ask(page, 'getCashBattle', { id: contests.find(({ state }) => state === 'live')?.id ?? '' });
  const record = page.getByRole('region', { name: 'Record' });
  await expect(record).toContainText('"state": "live"');

  // The form still holds the operation and the id, so a tap on Send is enough to repeat the
  // request.
  await sandbox.control('tamper', {
    operation: 'getCashBattle',
    path: 'getCashBattle.mode',
    value: 'frozen',
  });
  await page.getByRole('button', { name: 'Send' }).click();
  const failure = page.getByRole('region', { name: 'Failure' });
  await expect(failure).toContainText('mode `frozen` is not one of the supported values: default, mega,');
  // The failure gives both the exact reason and the vaguer words that a player would get.
  await expect(failure).toContainText('The player reads: “Something went wrong, please try again”');
});
