/*
 * Tries the building blocks of the interface one at a time in a gallery, apart from the pages that
 * use them. Each test opens a piece by name, some in a given state, and works it by keyboard,
 * touch or mouse. The subjects are text entry, layers and their focus, lists that load in pages,
 * accessibility and motion. Sizes and focus are read from the rendered page.
 */
import { AxeBuilder } from '@axe-core/playwright';
import { expect } from '@playwright/test';
import { test } from './gallery.ts';
import { untilTapCounts } from './player.ts';

const PHONE = { width: 360, height: 800 };

test('an amount is grouped while it is typed, and the caret stays where it was', async ({
  page,
  openPiece,
}) => {
  await openPiece('SmallPieces');
  const field = page.getByRole('textbox', { name: 'Amount' });
  // Digits are grouped the Indian way, the last three and then pairs. With the caret before the 6,
  // typing 7 gives 1234576, then 0 gives 12345706. The x is dropped and 8 gives 123457086. A caret
  // that jumped to the end after regrouping would put the digits behind the 6.
  await field.pressSequentially('123456');
  await expect(field).toHaveValue('₹1,23,456');
  await field.press('ArrowLeft');
  await field.pressSequentially('7');
  await expect(field).toHaveValue('₹12,34,576');
  await field.press('0');
  await expect(field).toHaveValue('₹1,23,45,706');
  await field.pressSequentially('x8');
  await expect(field).toHaveValue('₹12,34,57,086');
  await field.fill('');
  await expect(field).toHaveValue('');
});

test('a keyboard that puts words together doubles nothing', async ({ page, openPiece }) => {
  await openPiece('SmallPieces');
  const field = page.getByRole('textbox', { name: 'Amount' });
  await field.focus();
  // Composition cannot be produced by ordinary key presses, so it goes through the DevTools
  // protocol, which ties this test to Chromium.
  const keyboard = await page.context().newCDPSession(page);
  // Each step replaces the composed text as a whole. Until it is committed the field has to show
  // it untouched, without sign or commas, or the keyboard would lose track of what it is
  // composing.
  for (const text of ['1', '12', '123', '1234']) {
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
    await expect(field).toHaveValue(text);
  }
  // Committing ends the composition, and only now is the amount formatted.
  await keyboard.send('Input.insertText', { text: '1234' });
  await expect(field).toHaveValue('₹1,234');
  await field.pressSequentially('5');
  await expect(field).toHaveValue('₹12,345');
});

test('a control on a card answers alone', async ({ page, openPiece }) => {
  await openPiece('TapCard');
  await page.getByRole('button', { name: 'About' }).tap();
  await expect(page.getByText('Tapped: info')).toBeVisible();
  // Force skips the check that the heading itself would receive the tap, so whatever covers the
  // card at that point may answer.
  await page.getByRole('heading', { name: 'Erangel' }).tap({ force: true });
  await expect(page.getByText('Tapped: card')).toBeVisible();
});

test('a popup closes by a tap beside it and by Escape, and the focus goes back', async ({
  page,
  openPiece,
}) => {
  await page.setViewportSize(PHONE);
  await openPiece('popups');
  const opener = page.getByRole('button', { name: 'Empty popup' });
  const popup = page.getByRole('dialog', { name: 'Empty' });
  // Both ways of closing run through the same steps. The opener is pressed by keyboard, so it
  // holds the focus to which the popup must return it.
  for (const close of [() => page.keyboard.press('Escape'), () => page.mouse.click(5, 5)]) {
    await opener.press('Enter');
    await expect(popup).toBeVisible();
    const box = popup.locator('> div');
    // Polled until the opening movement has settled. Tenths of a pixel are compared: 3250 stands
    // for a width of 325.0 px.
    await expect.poll(async () => Math.round((await box.boundingBox())!.width * 10)).toBe(3250);
    expect((await box.boundingBox())!.height).toBeCloseTo(375, 0);
    await close();
    await expect(popup).toBeHidden();
    await expect(opener).toBeFocused();
    await untilTapCounts(page);
  }
});

test('of two quick answers the first counts, and nothing else closes', async ({ page, openPiece }) => {
  await openPiece('popups');
  await page.getByRole('button', { name: 'Question' }).click();
  const [yes, no] = ['Yes', 'No'].map((name) => page.getByRole('button', { name }));
  // The handle is taken while the popup is open and keeps hold of this very button. A locator
  // would look for it again after the first answer and wait for a button that is gone.
  const second = await no!.elementHandle();
  await yes!.click();
  // Clicks from within the page, without the checks for visibility that a normal click makes, as a
  // second finger would in the same instant.
  await second!.evaluate((button: HTMLElement) => button.click());
  await expect(page.locator('output', { hasText: 'Yes' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Question' })).toBeFocused();
});

test('a popup that cannot be drawn says so and closes', async ({ page, openPiece }) => {
  await openPiece('popups');
  await page.getByRole('button', { name: 'Broken popup' }).click();
  await expect(page.getByRole('dialog').getByText('Something has gone wrong')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a tap puts a message away, and reaches nothing below it', async ({ page, openPiece }) => {
  await openPiece('popups');
  await page.getByRole('button', { name: 'Message' }).click();
  const message = page.getByRole('status').getByRole('paragraph');
  // The page title records where the click arrived, since the message itself is gone afterwards
  // and could not be asked.
  await message.evaluate((message) =>
    document.addEventListener('click', ({ target }) => {
      document.title = message.contains(target as Node) ? 'message' : 'below';
    }),
  );
  await message.tap();
  await expect(page).toHaveTitle('message');
  await expect(message).toHaveCount(0);
});

for (const viewport of [PHONE, { width: 800, height: 360 }]) {
  test(`with the keyboard up, field and button of a sheet are seen at ${viewport.width} px`, async ({
    page,
    openPiece,
    sandbox,
  }) => {
    await page.setViewportSize(viewport);
    await openPiece('popups');
    await page.getByRole('button', { name: 'Firm sheet' }).click();
    const sheet = page.getByRole('dialog');
    await expect(sheet.getByRole('button', { name: 'Close' })).toHaveCount(0);
    await sheet.getByRole('textbox').focus();
    // The keyboard takes 45 percent of the height: 360 of 800 px upright, 162 of 360 px across.
    // The lower edge of the button must then lie within the upper 440 or 198 px, give or take one.
    await sandbox.control('setPhone', { keyboard: Math.round(viewport.height * 0.45) });
    await expect(sheet.getByRole('textbox')).toBeInViewport({ ratio: 1 });
    const free = viewport.height * 0.55;
    const bottom = async () => {
      const { y, height } = (await sheet.getByRole('button', { name: 'Continue' }).boundingBox())!;
      return y + height;
    };
    await expect.poll(bottom).toBeLessThanOrEqual(free + 1);
  });
}

test('a list goes on by itself until it fills the screen, and repeats the page that failed', async ({
  page,
  openPiece,
}) => {
  await openPiece('PagedListView', 'failed');
  const rows = page.getByText(/^Player/);
  // Six rows are there when the next page fails. They must stay, and Retry has to add the missing
  // ones.
  await expect(rows).toHaveCount(6);
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).click();
  // The texts are compared in order from Player 1 to Player 9, so a page loaded twice or skipped
  // would show.
  await expect(rows).toHaveText([...Array(9).keys()].map((row) => `Player ${row + 1}`));
});

test('every control is reached and named, a dialog keeps the focus, a message is heard over it', async ({
  page,
  openPiece,
}) => {
  // Triples the time limit, as five pieces are opened and analysed in one test.
  test.slow();
  for (const piece of ['OutlinedButton', 'AppTextFormField', 'TapCard', 'popups', 'Choice']) {
    await openPiece(piece);
    const { violations } = await new AxeBuilder({ page }).disableRules(['color-contrast']).analyze();
    const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
    // Each finding is turned into a line with the piece, the rule and the first element, so the
    // failure says where to look.
    expect(serious.map(({ id, nodes }) => `${piece} ${id} ${nodes[0]?.html}`)).toEqual([]);
  }
  await openPiece('popups');
  // The message is raised before the popup, so that it has to remain perceivable with a dialog
  // open over it.
  await page.getByRole('button', { name: 'Error' }).press('Enter');
  await page.getByRole('button', { name: 'Popup', exact: true }).press('Enter');
  const popup = page.getByRole('dialog', { name: 'Congrats' });
  // Four presses are meant to carry the focus past the popup's last control. It must never land in
  // a section of the stage that is not directly inside a dialog.
  for (let presses = 0; presses < 4; presses++) {
    await page.keyboard.press('Tab');
    expect(
      await page.evaluate(() => document.activeElement?.closest('#stage div:not([role=dialog]) > section')),
    ).toBeNull();
  }
  await expect(popup).toBeVisible();
  await expect(
    page.getByRole('status').filter({ hasText: 'Please enter a valid phone number' }),
  ).toBeVisible();
});

test('with reduced motion nothing loops', async ({ page, openPiece }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  for (const piece of ['OutlinedButton', 'Choice', 'motion', 'PagedListView']) {
    await openPiece(piece, 'busy');
    // This function runs in the page and so may use nothing from the test around it. Animations
    // that end are allowed; only an infinite number of iterations counts as a loop.
    const loops = () =>
      document.getAnimations().filter((one) => one.effect?.getComputedTiming().iterations === Infinity)
        .length;
    expect(await page.evaluate(loops)).toBe(0);
  }
});
