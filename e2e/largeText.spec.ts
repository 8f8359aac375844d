import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';
import { enlargeText, lostWords } from './largeText.ts';

test.use({ viewport: { width: 360, height: 640 } });

/** What each of them shows of a contest that waits, runs, is checked, was won, was cancelled or is for training. */
const CONTESTS = ['1002', '1006', '1012', '1013', '1019', '1020', '1021', '1022', '1024'].map(
  (id) => `/home/tournament?id=${id}`,
);

test('on a small phone with large text, in Hindi, no word is lost', async ({ page, sandbox, openAs }) => {
  await enlargeText(page, 1.3);
  await page.addInitScript(() =>
    localStorage.setItem('preference currentLocale', JSON.stringify('{"langCode":"hi","countryCode":"IN"}')),
  );
  await sandbox.control('setPlayer', { contest: '1002', phone: KABIR });
  await sandbox.control('setPlayer', { contest: '1012', phone: KABIR, points: 12_345 });
  await openAs(KABIR, '/home');
  await page.getByRole('heading', { name: /^नमस्ते/ }).waitFor();

  const pages = [
    '',
    '?homeScreenTab=wallet',
    '/settings',
    '/downloadApp',
    '/contestMode?type=head2head',
    '/addCash',
    '/withdrawal',
    '/kycPro',
    '/cashTransactions',
  ];
  for (const address of [...pages.map((path) => `/home${path}`), ...CONTESTS]) {
    await page.goto(address);
    await expect(page.locator('main [aria-busy=true]')).toHaveCount(0);
    // Titles and boards come in.
    await page.waitForTimeout(1500);
    await expect
      .configure({ soft: true })
      .poll(() => lostWords(page), { message: address, timeout: 5000 })
      .toEqual([]);
  }
});
