import type { Page } from './app.ts';

/** From the page that asks for the phone number, as a player does it. */
export async function signInByHand(page: Page, phone: string): Promise<void> {
  await page.getByLabel('Enter Phone Number').fill(phone.slice('+91'.length));
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('One-time code').pressSequentially('123456');
}
