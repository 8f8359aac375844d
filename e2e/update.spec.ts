import { expect, test } from './app.ts';

const KABIR = '+919000000001';

// A browser's own name says nothing of the app, so the played phone's build counts.
test.use({ userAgent: 'Chrome' });

test('an app that is too old is covered, brings its new version, and tells once what is new', async ({
  page,
  sandbox,
  openAs,
}) => {
  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest: 'open', phone: KABIR });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await expect(page.getByText('Prize Distribution')).toBeVisible();
  const published = { version: 7, name: '1.1.0', notes: 'Faster home', minVersion: 7 };
  await sandbox.control('publishVersion', published);
  // The next request is refused.
  await sandbox.control('setPhone', { isInForeground: false });
  await sandbox.control('setPhone', { isInForeground: true });
  await expect(page.getByRole('heading', { name: 'Your app is old.' })).toBeVisible();

  await page.getByRole('button', { name: "What's new ?" }).click();
  const notes = page.frameLocator('iframe');
  await expect(notes.getByText('Faster home')).toBeVisible();
  await expect(notes.getByText('Tarvelin')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).last().click();

  const download = page.getByRole('button', { name: 'Download', exact: true });
  const question = page.getByRole('dialog', { name: 'Update Tarvelin?' });
  await download.click();
  await expect(page.getByRole('progressbar', { name: 'Downloading' })).toBeVisible();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await download.click();
  await question.getByRole('button', { name: 'Update' }).click();

  const whatsNew = page.getByRole('heading', { name: "What's New" });
  await expect(whatsNew).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.reload();
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(menu.getByText('Version v7')).toBeVisible();
  await expect(menu.getByText('Your app is up to date')).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(whatsNew).toHaveCount(0);

  await sandbox.control('publishVersion', { version: 8 });
  await page.reload();
  await page.getByRole('button', { name: 'Menu' }).click();
  await menu.getByRole('button', { name: 'Update' }).click();
  await expect(page.getByRole('heading', { name: 'A new version of the app is here' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  // What became known too late for the first look at home is there at the next.
  await expect(page.getByRole('status').getByText('A new version of the app is here')).toBeVisible();
  await page.getByRole('button', { name: 'View details' }).click();
  await expect(page.getByRole('heading', { name: 'A new version of the app is here' })).toBeVisible();
});
