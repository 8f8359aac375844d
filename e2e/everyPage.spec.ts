/*
 * Brings up the app's screens in Hindi and puts each through the same checks. The fixture sets
 * motion and language before a test begins. The test then leads to a screen, waits for something
 * on it where that is needed, and calls look with a name that appears in the message of a failure.
 * Failures inside look are soft, so one bad screen does not keep the rest of the test from
 * running. Each call puts text size, bars and keyboard back, because the next screen is reached
 * from there.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { test as app, BARS, expect } from './app.ts';
import {
  enlargeText,
  findCovered,
  findEnglish,
  findLostWords,
  findTightSpots,
  findUntold,
} from './faults.ts';
import { key, tapAgain, topPage, untilStill } from './player.ts';

/** With a camera hole at the side, and keys below. */
const WIDE_BARS = { top: 32, right: 0, bottom: 48, left: 40 };
const KEYBOARD = 300;
/** On the smallest phone seven days stand in a row. */
const THUMB = 40;
/**
 * Encoded twice, so the stored value is a JSON string that holds JSON: parsed once, it is still
 * text.
 */
const HINDI = JSON.stringify(JSON.stringify({ langCode: 'hi', countryCode: 'IN' }));

interface Options {
  /** Selects what the server or another player has written. */
  readonly names?: string;
  /**
   * For screens where the phone's keyboard is up. It is left out otherwise, and never false.
   */
  readonly isTyping?: true;
}

interface Fixtures {
  /**
   * Looks at what is on the screen of a small phone in five ways: nothing lies under the phone's bars, thumbs and long
   * words find room, no word is English, large letters lose none, and a screen reader can tell everything apart.
   */
  readonly look: (name: string, options?: Options) => Promise<void>;
}

const test = app.extend<Fixtures>({
  look: async ({ page, sandbox }, use) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    // Runs before the page's own scripts at every load, so each later goto starts in Hindi as
    // well.
    await page.addInitScript((locale) => localStorage.setItem('preference currentLocale', locale), HINDI);
    await use(async (name, { names, isTyping } = {}) => {
      // Tries a check again until it finds nothing or time runs out. What is left then is noted
      // under a name such as "home: no English", and the test goes on.
      const expectNone = (check: string, find: () => Promise<string[]>) =>
        expect.configure({ soft: true }).poll(find, `${name}: ${check}`).toEqual([]);
      // Comes first, since the checks measure where things lie, and things that still move would
      // give false places.
      await untilStill(page);
      // The names are left out of this check alone. In the others, words from the server count
      // like all the rest.
      await expectNone('no English', () => findEnglish(page, names));
      // It takes long, and nothing moves any more.
      expect.soft(await findUntold(page), `${name}: all told to a screen reader`).toEqual([]);
      // Makes letters 1.3 times as large and returns what undoes it. That has to be called before
      // the next check, which measures thumbs and words at the usual size.
      const shrinkText = await enlargeText(page, 1.3);
      await expectNone('no word lost in large letters', () => findLostWords(page));
      await shrinkText();
      // These scroll the page.
      await expectNone('room for thumbs and words', () => findTightSpots(page, THUMB));
      await sandbox.control('setPhone', { insets: WIDE_BARS, keyboard: isTyping ? KEYBOARD : 0 });
      // The keyboard covers the lower bar, so its height takes the place of the bar's: 300 from
      // below, not 348. The other three sides stay as they are.
      const covered = isTyping ? { ...WIDE_BARS, bottom: KEYBOARD } : WIDE_BARS;
      await expectNone('nothing under the bars', () => findCovered(page, covered));
      await sandbox.control('setPhone', { insets: BARS, keyboard: 0 });
    });
  },
});

// Small and upright, so long words run out of room first. The group at the end has a size of its
// own.
test.use({ viewport: { width: 360, height: 640 } });

test('signing in', async ({ page, look }) => {
  await page.goto('/');
  await look('the number', { isTyping: true });
  await key(page, 'रेफ़रल कोड है?').click();
  await look('the code of a friend');
  const number = page.getByLabel('फ़ोन नंबर डालें');
  // Nothing has been typed yet, and Enter on the empty field is enough to bring up the message.
  await number.press('Enter');
  await expect(page.getByText('यह फ़ोन नंबर सही नहीं है')).toBeVisible();
  await look('a wrong number');
  await number.fill('9876543210');
  await key(page, 'आगे बढ़ें').click();
  await expect(page.getByRole('heading', { name: 'अपने नंबर की पुष्टि करें' })).toBeVisible();
  await look('the one-time code');
});

test('home, its menu and the settings', async ({ page, openAs, look }) => {
  await openAs(KABIR, '/home');
  await expect(page.getByRole('heading', { name: 'नमस्ते Kabir!' })).toBeVisible();
  await look('home');
  await key(page, 'मेन्यू').click();
  await look('menu');
  await key(page, 'सेटिंग्स').click();
  await look('settings');
  await key(page, 'लॉग आउट करें').click();
  await look('log out');
  await page.goto('/home/downloadApp');
  await look('a newer version');
});

test('money', async ({ page, openAs, look }) => {
  await openAs(KABIR, '/home?homeScreenTab=wallet');
  await look('wallet');
  await key(page, '+ कैश जोड़ें').click();
  await look('add cash', { isTyping: true });
  await page.goto('/home/kycPro');
  await look('proof of identity');
  await page.goto('/home/withdrawal');
  await look('withdrawal');
  await page.getByLabel('कितनी रकम निकालनी है').fill('300');
  await page.getByLabel('UPI ID डालें').fill('asha@upi');
  await page.getByLabel('UPI वाला नाम डालें').fill('Asha');
  // The withdrawal is really sent to the sandbox, because the screen that follows exists only for
  // one that is on its way.
  await key(page, 'पक्का करें').click();
  await expect(page.getByRole('heading', { name: 'प्रोसेस हो रहा है' })).toBeVisible();
  await look('a withdrawal on its way');
  await page.goto('/home/cashTransactions');
  await expect(page.getByText('पैसे निकाले').first()).toBeVisible();
  await look('history');
});

test('a contest from its fee to its end', async ({ page, sandbox, openAs, look }) => {
  // Paise make a fee as long as it gets.
  await sandbox.control('setBalances', { phone: KABIR, bonus: 24.35, deposit: 100 });
  await openAs(KABIR, '/home/tournament?id=1006');
  await look('a contest to join');
  // The bonus pays its part: 75.65 and the 24.35 from above make 100.
  await page.getByRole('button', { name: '₹75.65 में जुड़ें' }).click();
  // The key on the page has the same words, so the one that joins is looked for inside the dialog.
  const join = page.getByRole('dialog').getByRole('button', { name: '₹75.65 में जुड़ें' });
  await expect(join).toBeVisible();
  await look('its fee');
  await join.click();
  await expect(key(page, 'छोड़ दें')).toBeVisible();
  await look('a contest that was joined');
  // Cancelled while the page is open, so the news has to arrive without a reload.
  await sandbox.control('setContest', { contest: '1006', state: 'cancelled' });
  await expect(page.getByText('टूर्नामेंट रद्द हो गया!').last()).toBeVisible();
  await look('a contest that was cancelled');
});

test('what contests say by themselves, and the choice of them', async ({ page, sandbox, openAs, look }) => {
  // Waits until the words stand in a dialog and then looks at the screen under that name. The same
  // words can occur more than once, and the last of them is taken.
  const meet = async (words: string) => {
    await expect(page.getByRole('dialog').getByText(words).last()).toBeVisible();
    await look(words);
  };
  // With the permission refused, the contest has a reason to offer a reminder.
  await sandbox.control('setPhone', { notificationPermission: 'denied' });
  await sandbox.control('setPlayer', { contest: 'open', phone: KABIR });
  await sandbox.control('setPlayer', { contest: 'in review', phone: KABIR });
  await openAs(KABIR, '/home/tournament?id=1002');
  await meet('मुझे बताएँ');
  await page.keyboard.press('Escape');
  await key(page, 'कैसे खेलें').click();
  await meet('गेम मोड');
  await page.goto('/home/tournament?id=1013');
  await meet('नकली नतीजे');
  await page.goto('/home/tournament?id=1009');
  await meet('टूर्नामेंट देखें');
  await page.goto('/home/contestMode?type=head2head');
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await look('duels');
  await key(page, 'फ़िल्टर चुनें').click();
  await meet('लागू करें');
});

test('contests that wait, run, are checked, were won, were cancelled or are for training', async ({
  page,
  sandbox,
  openAs,
  look,
}) => {
  await sandbox.control('setPlayer', { contest: '1002', phone: KABIR });
  await sandbox.control('setPlayer', { contest: '1012', phone: KABIR, points: 12_345 });
  await openAs(KABIR, '/home');
  // Names in lists and the text about a compensation may be in English without being a fault of
  // the translation.
  const names = 'li, [class*=_compensation] p';
  for (const id of ['1002', '1012', '1013', '1019', '1020', '1021', '1022', '1024']) {
    await page.goto(`/home/tournament?id=${id}`);
    // The id becomes part of the name, so a failure tells which contest it was.
    await look(`contest ${id}`, { names });
  }
});

test('a tournament of the player’s own', async ({ page, openAs, look }) => {
  // Found by its place and not by its words, which differ from step to step. A locator searches
  // anew at each use, so this one serves all steps.
  const next = topPage(page).locator('footer').getByRole('button');
  await openAs(KABIR, '/home/createCustomContest');
  await expect(next).toBeEnabled();
  await look('its fee');
  await key(page, 'यह कमाई कैसे होगी?').click();
  await look('what it earns');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: / बदलें$/ }).first().click();
  await look('its prizes');
  await key(page, 'हो गया').click();
  await tapAgain(next);
  await page.getByRole('textbox').fill('Mohalla Cup');
  for (const tier of ['Silver', 'Gold']) await key(page, tier).click();
  await look('its game');
  await tapAgain(next);
  await look('its time');
  await tapAgain(next);
  // Unfolds what is closed at first, so that the look includes what lies inside.
  await page.locator('[aria-expanded]').click();
  await look('its last step');
  await tapAgain(next);
  await expect(page.getByRole('heading', { name: 'Mohalla Cup' })).toBeVisible();
  await look('its page');
});

test('rewards and friends', async ({ page, sandbox, openAs, look }) => {
  await sandbox.control('setAccount', { phone: KABIR, flags: { hasSeenLanguageSelector: true } });
  await openAs(KABIR, '/home');
  const dialog = page.getByRole('dialog');
  await key(page, 'इनाम लें').click();
  await expect(dialog.getByText('कल और इनाम के लिए आएँ!')).toBeVisible();
  await look('the reward of the day');
  await key(dialog, 'सारे इनाम देखें').click();
  await key(dialog, 'चलिए').click();
  // The dialog has to be gone, or the look would be at the dialog and not at the rewards behind
  // it.
  await expect(dialog).toHaveCount(0);
  await look('all rewards');
  await key(page, 'रेफ़रल').click();
  await expect(page.getByText('दोस्त बुलाए', { exact: true })).toBeVisible();
  await look('friends');
  await key(page, 'बुलाएँ').click();
  await expect(key(page, 'अनुमति दें')).toBeVisible();
  await look('the question for the contacts');
});

// A group without a name, there only so that the wide screen holds for this test and not for those
// above.
test.describe(() => {
  test.use({ viewport: { width: 915, height: 412 } });

  test('live shows, and contests on a phone held across', async ({ page, sandbox, openAs, look }) => {
    const names = 'article, li';
    await sandbox.control('setConfig', { key: 'enable_contest_landscape_screen', value: 'true' });
    await sandbox.control('setPlayer', { contest: 'live and open', phone: KABIR });
    await openAs(KABIR, '/home/gameHome');
    await look('live shows', { names });
    await page.goto('/home/gameHome/quickTwistTournaments');
    await look('shows to join', { names });
    await page.getByRole('button', { name: '₹10 में जुड़ें' }).first().click();
    await look('the fee of a show', { names });
    await page.goto('/home/tournament?id=1010');
    await look('players', { names });
    await page.goto('/home/tournament/contestTransparencyScreen?id=1020&userID=1001');
    await look('the games of a player', { names });
    await page.goto('/home/tournament?id=1006');
    await look('a contest', { names });
    // Takes whatever fee is shown, such as ₹10 or ₹75.65, since this test sets no balance that
    // would fix it.
    await page
      .getByRole('button', { name: /₹[\d.]+ में जुड़ें/ })
      .last()
      .click();
    await look('the fee of a contest', { names });
  });
});
