/*
 * Opens a page in a browser context of its own, so another player can be signed in beside the
 * first.
 */
import type { Browser } from '@playwright/test';
import { type Page, type Sandbox, signIn } from './app.ts';

/** Another player's phone. */
export async function secondPhone(browser: Browser, sandbox: Sandbox, phone: string): Promise<Page> {
  const page = await (await browser.newContext()).newPage();
  await signIn(page, sandbox, phone);
  return page;
}
