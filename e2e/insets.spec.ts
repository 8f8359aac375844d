/*
 * Checks that what a player reads or taps can be brought clear of the system bars and the
 * keyboard. A table of cases names a path, the player, the taps that lead to a layer, and whether
 * the keyboard is up or the phone lies across. One test is made from each entry: it sets up the
 * sandbox, opens the page, makes the taps and then asks the page itself which elements remain
 * covered. The expected answer is an empty list, so a failure shows the texts of the covered
 * elements.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, test } from './app.ts';

const BARS = { top: 32, right: 0, bottom: 48, left: 40 };
const KEYBOARD = 300;

/** All that is read or tapped, and of which a part lies under the bars or the keyboard, however it is scrolled. */
const findCovered = (page: Page, covered: typeof BARS) =>
  page.locator('#stage').evaluate((stage, { top, right, bottom, left }) => {
    // Boxes are compared with the parent of the stage, so the result does not depend on where that
    // parent sits in the window.
    const screen = stage.parentElement!.getBoundingClientRect();
    // An element counts if it is a control or has text of its own. Wrappers whose text belongs
    // only to their children are left out, or one covered word would report each ancestor too.
    const isRead = (element: Element) =>
      element.matches('button, a, input') ||
      Array.from(element.childNodes).some(
        (node) => node.nodeType === Node.TEXT_NODE && node.nodeValue?.trim(),
      );
    return Array.from(stage.querySelectorAll<HTMLElement>('*'))
      .filter((element) => isRead(element) && element.checkVisibility({ visibilityProperty: true }))
      .filter((element) => !element.closest('[inert], [aria-hidden=true], [aria-roledescription=carousel]'))
      .filter((element) => {
        // Scrolling comes before measuring: content that lies under a bar now but can be scrolled
        // free is no failure. Nearest moves the page as little as possible, so it is the page's
        // own scroll padding that has to keep the element off the bars.
        element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
        const box = element.getBoundingClientRect();
        // One pixel of tolerance on each side absorbs fractional layout. With a screen from 0 to
        // 412 and bars of 32 and 48, a box may reach from 31 to 365.
        return (
          box.top < screen.top + top - 1 ||
          box.left < screen.left + left - 1 ||
          box.right > screen.right - right + 1 ||
          box.bottom > screen.bottom - bottom + 1
        );
      })
      .map((element) => element.textContent || element.ariaLabel || element.tagName);
  }, covered);

interface Case {
  readonly path: string;
  readonly phone?: string;
  /** What is tapped one after the other to open a layer or the next page. */
  readonly taps?: readonly (string | RegExp)[];
  readonly hasKeyboard?: true;
  readonly isAcross?: true;
}

/**
 * The keys become parts of the test titles, so they must stay distinct.
 */
const cases: Readonly<Record<string, Case>> = {
  'sign in': { path: '/signInScreen' },
  'sign in, typing': { path: '/signInScreen', hasKeyboard: true },
  home: { path: '/home', phone: KABIR },
  menu: { path: '/home', phone: KABIR, taps: ['Menu'] },
  'a newer version': { path: '/home/downloadApp', phone: KABIR },
  'log out': { path: '/home/settings', phone: KABIR, taps: ['Log out'] },
  wallet: { path: '/home?homeScreenTab=wallet', phone: KABIR },
  history: { path: '/home/cashTransactions?homeScreenTab=wallet', phone: KABIR },
  'add cash': { path: '/home?homeScreenTab=wallet', phone: KABIR, taps: ['+ Add Cash'] },
  'add cash, typing': {
    path: '/home?homeScreenTab=wallet',
    phone: KABIR,
    taps: ['+ Add Cash'],
    hasKeyboard: true,
  },
  withdrawal: { path: '/home?homeScreenTab=wallet', phone: KABIR, taps: ['Withdraw'] },
  contest: { path: '/home/tournament?id=1006', phone: KABIR },
  join: { path: '/home/tournament?id=1006', phone: KABIR, taps: [/^Join/] },
  "a tournament of one's own": { path: '/home/createCustomContest', phone: KABIR },
  'live shows, across': { path: '/home/gameHome', phone: KABIR, isAcross: true },
  'shows to join, across': { path: '/home/gameHome/quickTwistTournaments', phone: KABIR, isAcross: true },
  'the fee of a show, across': {
    path: '/home/gameHome/quickTwistTournaments',
    phone: KABIR,
    taps: ['Join for ₹10'],
    isAcross: true,
  },
  'contest, across': { path: '/home/tournament?id=1006', phone: KABIR, isAcross: true },
  'players, across': { path: '/home/tournament?id=1010', phone: KABIR, isAcross: true },
  "a player's games, across": {
    path: '/home/tournament/contestTransparencyScreen?id=1020&userID=1001',
    phone: KABIR,
    isAcross: true,
  },
  'join, across': { path: '/home/tournament?id=1006', phone: KABIR, taps: [/^Join/], isAcross: true },
};

for (const [name, { path, phone, taps = [], hasKeyboard, isAcross }] of Object.entries(cases)) {
  // The sandbox is set up before the page opens, so the first layout already has the bars.
  test(`nothing lies under the phone's bars: ${name}`, async ({ page, sandbox, openAs }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await sandbox.control('setPhone', { insets: BARS });
    await sandbox.control('setPlayer', { contest: 'live and open', phone: KABIR });
    if (isAcross) {
      await page.setViewportSize({ width: 915, height: 412 });
      await sandbox.control('setConfig', { key: 'enable_contest_landscape_screen', value: 'true' });
    }
    if (phone) await openAs(phone, path);
    else await page.goto(path);
    // The last match is tapped because a layer opened by an earlier tap may repeat a name that is
    // still on the page below.
    for (const tap of taps) await page.getByRole('button', { name: tap }).last().click();
    if (hasKeyboard) await sandbox.control('setPhone', { keyboard: KEYBOARD });
    await expect(page.locator('#stage').getByRole('button').first()).toBeVisible();
    await page.waitForTimeout(1000);
    // The keyboard takes the place of the bottom bar instead of adding to it: 300 px are covered
    // below, not 348.
    const covered = hasKeyboard ? { ...BARS, bottom: KEYBOARD } : BARS;
    expect(await findCovered(page, covered)).toEqual([]);
  });
}
