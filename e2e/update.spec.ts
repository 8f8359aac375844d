/*
 * Takes an installed app from being too old, through its download, to being up to date, and then
 * to a mere offer of the next version. The tests steer the sandbox with `publishVersion` and
 * `setPhone`, then read what the page makes of it. What decides the outcome is how the phone's
 * build compares with the published `version` and `minVersion`, and who signed the download.
 * `download` and `question` are the two steps of an update: the key, then the dialog that asks
 * before anything is installed.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test, wentBackTo } from './app.ts';
import { expectMessageAbove, expectToStayAway, key } from './player.ts';

// A browser's own name says nothing of the app, so the played phone's build counts.
test.use({ userAgent: 'Chrome' });

const download = (page: Page) => key(page, 'Download');
const question = (page: Page) => page.getByRole('dialog', { name: 'Update Tarvelin?' });

test('an app that is too old is covered, brings its new version, and tells once what is new', async ({
  page,
  sandbox,
  openAs,
}) => {
  // The player stands on a tournament's page, not at home, when the app turns out to be too old,
  // so the cover has to work there as well.
  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest: 'open', phone: KABIR });
  await openAs(KABIR, `/home/tournament?id=${id}`);
  await expect(page.getByText('Prize Distribution')).toBeVisible();
  // What was the newest version until then must not be taken for the one that is offered.
  await expect.poll(() => sandbox.requestsOf('getLatestVersion')).toHaveLength(1);
  // `minVersion` equals `version`, so a build below 7 may not go on; a lower minimum would make
  // this an offer that can be put off.
  const published = { version: 7, name: '1.1.0', notes: 'Faster home', minVersion: 7 };
  await sandbox.control('publishVersion', published);
  // The next request is refused.
  await sandbox.comeBack();
  await expect(page.getByRole('heading', { name: 'Your app is old.' })).toBeVisible();

  await page.getByRole('button', { name: "What's new?" }).click();
  const notes = page.frameLocator('iframe');
  await expect(notes.getByText('Faster home')).toBeVisible();
  await expect(notes.getByText('Tarvelin')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).last().click();

  await download(page).click();
  await expect(page.getByRole('progressbar', { name: 'Downloading' })).toBeVisible();
  // Saying no must leave the way open: the second press of Download has to bring the question
  // again.
  await question(page).getByRole('button', { name: 'Cancel' }).click();
  await download(page).click();
  await question(page).getByRole('button', { name: 'Update' }).click();

  const whatsNew = page.getByRole('heading', { name: "What's New" });
  await expect(whatsNew).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await wentBackTo(page, 0);
  // A fresh start shows that the update has lasted and that the news, once closed, is not told a
  // second time.
  await page.reload();
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(menu.getByText('Version v7')).toBeVisible();
  await expect(menu.getByText('Your app is up to date')).toBeVisible();
  await expectToStayAway(whatsNew);

  // The app is at 7 by now and no higher minimum is named, so version 8 does not cover it: the
  // menu can still be reached and leads to the offer.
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

test('the phone is asked only to install a newer version of the same signer', async ({
  page,
  sandbox,
  openAs,
}) => {
  const failed = page.getByText('Failed to download OTA update, please try again!');
  await sandbox.control('publishVersion', { version: 7, signer: 'somebody' });
  await openAs(KABIR, '/home/downloadApp');
  await download(page).click();
  await expect(failed).toBeVisible();
  // The message has to be gone before the second half, or the next wait for it would be met by the
  // old one.
  await expect(failed).toHaveCount(0);

  // The phone has got another build meanwhile.
  await sandbox.control('publishVersion', { version: 7 });
  // Now the signer is no obstacle, but the phone already has build 7, and 7 is not newer than 7.
  await sandbox.control('setPhone', { buildNumber: '7' });
  await download(page).click();
  await expect(failed).toBeVisible();
  // Looked at after the failure has shown, when the download is over and the question has had its
  // chance to appear.
  await expect(question(page)).toHaveCount(0);
});

test('a player who signs in with an app that is too old reads what to do', async ({ page, sandbox }) => {
  await sandbox.control('publishVersion', { version: 7, minVersion: 7 });
  await page.goto('/');
  await page.getByLabel('Enter Phone Number').fill('9000000001');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Your app is old.' })).toBeVisible();
  await expectMessageAbove(download(page), 'You are using an older version');
});
