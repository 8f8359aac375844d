import type { Browser } from '@playwright/test';
import type { Page, Sandbox } from './app.ts';

/** Another player's phone. */
export async function secondPhone(browser: Browser, sandbox: Sandbox, phone: string): Promise<Page> {
  const page = await (await browser.newContext()).newPage();
  const session = JSON.stringify(await sandbox.control('signIn', { phone }));
  await page.addInitScript((text) => localStorage.setItem('secure userIdRefresher', text), session);
  return page;
}
