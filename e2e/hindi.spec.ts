/*
 * Walks the app with its language set to Hindi and fails on Latin words outside a list of names,
 * or on text cut at its side. The tests bring up a screen, mostly wait for some of its words, and
 * poll faultsOn until it gives an empty list. That wait matters: the poll ends at its first empty
 * reading, which could otherwise be the former screen's. The sandbox sets accounts and contests
 * before or between the steps.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';

/**
 * Stringified twice, so the stored value is a JSON string that holds JSON: the first parse gives
 * text, the second the object with langCode and countryCode.
 */
const HINDI = JSON.stringify(JSON.stringify({ langCode: 'hi', countryCode: 'IN' }));

/** Names, codes, official abbreviations, units of times and amounts, an example of an id, and what the player has typed. */
const NAMES =
  /^(Tarvelin|OTP|UPI|KYC|PAN|TDS|ID|GPay|PhonePe|Paytm|Discord|Instagram|YouTube|Twitter|English|Hinglish|Classic|Ranked|Erangel|Livik|Nusa|Bronze|Silver|Gold|Platinum|Diamond|Crown|Ace|Master|Dominator|Conqueror|Whatsapp|Telegram|Mohalla|Cup|Kabir|PLAY|asha|abcd|AM|PM|K|L|V|[dhms])$/i;

/** Words in Latin letters that are seen or said within `scope`, and texts that are cut off at their side. */
async function faultsOn(page: Page, scope = '#root'): Promise<readonly string[]> {
  // Widths change when a web font takes over from its fallback, so nothing is measured before the
  // fonts are in.
  await page.evaluate(() => document.fonts.ready);
  const { words, cut } = await page.evaluate((scope) => {
    // The first half takes the scope's own elements, the second what they hold. :is() keeps a list
    // together: without it, 'h1, nav' followed by * would mean the h1 itself but only the insides
    // of nav.
    const seen = [...document.querySelectorAll(`:is(${scope}), :is(${scope}) *`)].filter(
      (element) => element.checkVisibility() && !element.closest('[inert], [aria-hidden="true"]'),
    );
    // Takes only the element's direct text, so a word is counted where it stands and not again for
    // each ancestor. The space keeps texts on both sides of a child from running into one word.
    const own = (element: Element) =>
      [...element.childNodes].map((node) => (node instanceof Text ? node.data : '')).join(' ');
    const labels = ['aria-label', 'placeholder', 'alt'];
    const isCut = (element: Element) =>
      own(element).trim() &&
      ['hidden', 'clip'].includes(getComputedStyle(element).overflowX) &&
      element.scrollWidth > element.clientWidth + 1;
    return {
      words: seen.flatMap((element) => [own(element), ...labels.map((name) => element.getAttribute(name))]),
      cut: seen.filter(isCut).map((element) => `cut off: ${element.textContent}`),
    };
  }, scope);
  // Six capitals or digits alone are passed over as a code: AB12CD is skipped whole, while AB12C
  // would give AB and C. A missing attribute comes as null and is read as empty.
  const isCode = (text: string | null) => /^\s*[A-Z\d]{6}\s*$/.test(text ?? '');
  const latin = words.flatMap((text) => (!isCode(text) && text?.match(/[A-Za-z]+/g)) || []);
  // NAMES is matched against whole words in either case, so 'UPI ID डालें' leaves nothing, while
  // 'UPI Name' leaves Name.
  return [...latin.filter((word) => !NAMES.test(word)), ...cut];
}

test.use({ viewport: { width: 360, height: 640 } });
// Runs before the page's own scripts on each load, so the language is there at the first render
// and again after each goto.
test.beforeEach(({ page }) =>
  page.addInitScript((locale) => localStorage.setItem('preference currentLocale', locale), HINDI),
);

/**
 * Without exact, Playwright would also take a longer name that merely contains this one.
 */
const key = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('whoever reads Hindi finds no English on the way in', async ({ page }) => {
  await page.goto('/');
  await key(page, 'रेफ़रल कोड है?').click();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  const number = page.getByLabel('फ़ोन नंबर डालें');
  await number.press('Enter');
  await expect(page.getByText('यह फ़ोन नंबर सही नहीं है')).toBeVisible();
  await number.fill('9876543210');
  await key(page, 'आगे बढ़ें').click();
  await expect(page.getByRole('heading', { name: 'अपने नंबर की पुष्टि करें' })).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
});

test('and none from home to the payout, into a contest and to its end', async ({ page, sandbox, openAs }) => {
  await openAs(KABIR, '/home');
  await expect(page.getByRole('heading', { name: 'नमस्ते Kabir!' })).toBeVisible();
  // The lists below have the server's own words.
  await expect.poll(() => faultsOn(page, 'h1, nav, [aria-label="आपके टूर्नामेंट"]')).toEqual([]);
  await key(page, 'मेन्यू').click();
  await key(page, 'सेटिंग्स').click();
  await expect(key(page, 'लॉग आउट करें')).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);

  await page.goto('/home?homeScreenTab=wallet');
  await expect(key(page, '+ कैश जोड़ें')).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await key(page, 'पैसे निकालें').click();
  await page.getByLabel('विड्रॉल की रकम').fill('300');
  // What is typed here may be shown on a later screen, so it is made of words that NAMES lets
  // through: asha@upi splits into asha and upi.
  await page.getByLabel('UPI ID डालें').fill('asha@upi');
  await page.getByLabel('UPI वाला नाम डालें').fill('Asha');
  await page.keyboard.press('Enter');
  await key(page, 'पक्का करें').click();
  await expect(page.getByRole('heading', { name: 'प्रोसेस हो रहा है' })).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await page.goto('/home/cashTransactions');
  await expect(page.getByText('पैसे निकाले').first()).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);

  await page.goto('/home/tournament?id=1006');
  await page.getByRole('button', { name: '₹70 में जुड़ें' }).click();
  // The dialog's button has the same name as the one on the page, so it is looked up inside the
  // dialog.
  const join = page.getByRole('dialog').getByRole('button', { name: '₹70 में जुड़ें' });
  await expect(join).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await join.click();
  await expect(key(page, 'छोड़ दें')).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await sandbox.control('setContest', { contest: '1006', state: 'cancelled' });
  await expect(page.getByText('टूर्नामेंट रद्द हो गया!').last()).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
});

test('whoever makes a tournament in Hindi finds no English', async ({ page, openAs }) => {
  const foot = page.getByRole('main').locator('footer').getByRole('button');
  const goOn = async () => {
    await expect.poll(() => faultsOn(page)).toEqual([]);
    await foot.click();
    // The foot is the same locator on every step, so nothing else here tells that the next step
    // has come; without the pause the poll could read the one that is leaving.
    await page.waitForTimeout(650);
  };
  await openAs(KABIR, '/home/createCustomContest');
  await expect(foot).toBeEnabled();
  await key(page, 'यह कमाई कैसे होगी?').click();
  await expect.poll(() => faultsOn(page, '[role=dialog]')).toEqual([]);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: / बदलें$/ }).first().click();
  await expect(page.getByText('आगे बढ़ने के लिए इनाम ठीक करें')).toBeVisible();
  await key(page, 'हो गया').click();
  await goOn();
  await page.getByRole('textbox').fill('Mohalla Cup');
  for (const tier of ['Silver', 'Gold']) await key(page, tier).click();
  await goOn();
  await goOn();
  await page.locator('[aria-expanded]').click();
  await goOn();
  await expect(page.getByRole('heading', { name: 'Mohalla Cup' })).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
});

test('nor with his rewards and friends', async ({ page, sandbox, openAs }) => {
  await sandbox.control('setAccount', { phone: KABIR, flags: { hasSeenLanguageSelector: true } });
  await openAs(KABIR, '/home');
  const dialog = page.getByRole('dialog');
  await key(page, 'इनाम लें').click();
  await expect(dialog.getByText('कल और इनाम के लिए आएँ!')).toBeVisible();
  await expect.poll(() => faultsOn(page, '[role="dialog"]')).toEqual([]);
  await dialog.getByRole('button', { name: 'सारे इनाम देखें' }).click();
  await dialog.getByRole('button', { name: 'चलिए' }).click();
  await expect(dialog).toHaveCount(0);
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await key(page, 'रेफ़रल').click();
  await expect(page.getByText('दोस्त बुलाए', { exact: true })).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await key(page, 'बुलाएँ').click();
  await expect(key(page, 'अनुमति दें')).toBeVisible();
  await expect.poll(() => faultsOn(page, '[role="dialog"]')).toEqual([]);
});

test('nor in what a contest says by itself, nor before a duel', async ({ page, sandbox, openAs }) => {
  const dialog = page.getByRole('dialog');
  // A page without a dialog has nothing in this scope and would pass at once, so the words have to
  // be seen first.
  const meets = async (words: string) => {
    await expect(dialog.getByText(words).last()).toBeVisible();
    await expect.poll(() => faultsOn(page, '[role="dialog"]')).toEqual([]);
  };
  await sandbox.control('setPhone', { notificationPermission: 'denied' });
  await sandbox.control('setPlayer', { contest: 'open', phone: KABIR });
  await sandbox.control('setPlayer', { contest: 'in review', phone: KABIR });
  await openAs(KABIR, '/home/tournament?id=1002');
  await meets('मुझे बताएँ');
  await page.keyboard.press('Escape');
  await key(page, 'कैसे खेलें').click();
  await meets('गेम मोड');
  await page.goto('/home/tournament?id=1013');
  await meets('नकली नतीजे');
  await page.goto('/home/tournament?id=1009');
  await meets('टूर्नामेंट देखें');

  await page.goto('/home/contestMode?type=head2head');
  await expect(page.getByRole('heading', { name: 'टक्कर' })).toBeVisible();
  // A list that is still empty would have no words to find fault with.
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await expect.poll(() => faultsOn(page)).toEqual([]);
  await key(page, 'फ़िल्टर चुनें').click();
  await meets('लागू करें');
});
