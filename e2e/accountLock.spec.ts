/*
 * Checks in three languages that a player is refused when the phone belongs to another account or
 * the account to another phone. MEERA signs in first, so that FARHAN then meets a phone already in
 * use; the later refusals are set through the sandbox. Since the words differ by language, buttons
 * are found by role and position, and fields by `autocomplete`.
 */
import { FARHAN, KABIR, MEERA } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';
import { tapAgain } from './player.ts';

/** In whatever language the page is. */
async function signIn(page: Page, phone: string) {
  const number = page.locator('[autocomplete="tel-national"]');
  await number.fill(phone.slice('+91'.length));
  await number.press('Enter');
  await page.locator('[autocomplete="one-time-code"]').pressSequentially('123456');
}

for (const language of ['English', 'हिन्दी', 'Hinglish']) {
  test(`one account, one phone, for players who read ${language}`, async ({ page, sandbox }) => {
    test.slow();
    const answers = page.getByRole('dialog').getByRole('button');
    // The question mark is escaped, or the pattern would make the letter before it optional.
    const expectRefusal = (reason: string) =>
      expect(page).toHaveURL(new RegExp(`fingerPrintErrorScreen\\?reason=${reason}`));
    const leave = () => page.getByRole('main').last().getByRole('button').first().click();

    await page.goto('/');
    await signIn(page, MEERA);
    await page.getByRole('radio', { name: language }).click();
    await answers.last().click();
    await expect(answers).toHaveCount(2);
    await tapAgain(answers.first());
    // Starts listening before the sign-in, as the request could otherwise be gone already. It is
    // awaited further down.
    const asked = page.waitForRequest((request) => !!request.postData()?.includes('updateFingerprint'));
    await signIn(page, FARHAN);
    await expectRefusal('otherAccount');
    // Stays `en-US` whichever language was chosen above.
    expect((await asked).headers()['accept-language']).toBe('en-US');
    await leave();

    await sandbox.control('setAccount', { phone: MEERA, deviceRefusal: 'another device' });
    await signIn(page, MEERA);
    await tapAgain(answers.last());
    await expectRefusal('otherDevice');
    await leave();

    await signIn(page, KABIR);
    await expect(page).toHaveURL(/home/);
    await sandbox.control('setAccount', { phone: KABIR, deviceRefusal: 'another account' });
    // KABIR was let in before the refusal was set, so this checks a player who is already signed
    // in.
    await page.reload();
    await expectRefusal('otherAccount');
  });
}
