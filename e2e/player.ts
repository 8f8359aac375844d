import type { Locator } from '@playwright/test';
import { expect, type Page } from './app.ts';

/** The key with exactly this name. */
export const key = (within: Page | Locator, name: string | RegExp): Locator =>
  within.getByRole('button', { name, exact: true });

/** The page on top. Those below it are still there. */
export const topPage = (page: Page): Locator => page.getByRole('main').last();

/** In which any fee is paid. */
export const joinDrawer = (page: Page): Locator => page.getByRole('dialog', { name: 'Join the tournament' });

/** Where the payment provider asks for money. */
export const checkout = (page: Page): Locator => page.getByRole('dialog', { name: 'Checkout' });

/** No control takes longer after a tap until it takes another one. */
const SECOND_TAP_COUNTS_AFTER_MS = 650;

/** Until then a tap on what was just tapped, or on what came up under the finger, is taken for the same tap. */
export const untilTapCounts = (page: Page): Promise<void> => page.waitForTimeout(SECOND_TAP_COUNTS_AFTER_MS);

export async function tapAgain(target: Locator): Promise<void> {
  await untilTapCounts(target.page());
  await target.click();
}

/** Joins the contest whose fee is in sight, for somebody who can pay it. */
export async function joinContest(page: Page): Promise<void> {
  await page
    .getByRole('button', { name: /^Join for/ })
    .first()
    .click();
  await tapAgain(joinDrawer(page).getByRole('button', { name: /^Join ₹/ }));
  await expect(page.getByText("YOU'RE IN").first()).toBeVisible();
}

/** Joins the live show that costs so many rupees, from a list of shows. */
export async function joinShow(page: Page, fee: number): Promise<void> {
  await key(page, `Join for ₹${fee}`).click();
  await key(joinDrawer(page), /^Join/).click();
  // Some begin at once.
  await expect(page).toHaveURL(/tournamentPage\?id=/);
}

/** A message is in sight as a whole, and so is the key below it that the player needs next. */
export async function expectMessageAbove(next: Locator, message: string): Promise<void> {
  const note = next.page().getByRole('status').getByRole('paragraph').filter({ hasText: message });
  const gap = async () => {
    const [above, below] = await Promise.all([note.boundingBox(), next.boundingBox()]);
    return below!.y - (above!.y + above!.height);
  };
  await expect.poll(gap).toBeGreaterThan(0);
  await expect(note).toBeInViewport({ ratio: 1 });
  await expect(next).toBeInViewport({ ratio: 1 });
}

/** What the app does by itself, it does within this time. */
const SOON_MS = 1500;

/** Fails as soon as any of these comes into the page. */
export async function expectToStayAway(target: Locator, forMs = SOON_MS): Promise<void> {
  await expectToStay(() => target.count(), 0, forMs);
}

/** Fails as soon as this is anything else. */
export async function expectToStay<T>(read: () => Promise<T>, value: T, forMs = SOON_MS): Promise<void> {
  const untilMs = performance.now() + forMs;
  do {
    expect<unknown>(await read()).toEqual(value);
    await new Promise((resolve) => setTimeout(resolve, 100));
  } while (performance.now() < untilMs);
}

/** Each page of the address is there with all that it loads, and nothing moves. */
export const untilStill = (page: Page): Promise<unknown> =>
  page.waitForFunction(() => {
    const pages = [...document.querySelectorAll('main')];
    if (pages.length < location.pathname.split('/').length - 1) return false;
    const loading = pages.at(-1)!.querySelectorAll('[aria-busy=true], [role=status][aria-label]');
    if ([...loading].some((element) => element.checkVisibility())) return false;
    // Some follow a list's place instead of the time, and some have no end.
    return document
      .getAnimations()
      .filter(({ timeline, playState }) => timeline === document.timeline && playState === 'running')
      .every(({ effect }) => effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY);
  });
