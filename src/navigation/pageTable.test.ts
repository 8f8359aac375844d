/*
 * Checks the app's real page table in both directions, from a page with its parameters to an
 * address and from an address to a page. Names that stand for another page come back as that page,
 * and paths must match as a whole.
 */
import { expect, test } from 'vitest';
import { pages } from '../app/routing/allPages.ts';
import type { PageName, ParamTexts } from './pages.ts';

test('every address leads back to its page', () => {
  for (const name of pages.names) {
    // Unescaped, the "&" and "=" would split the id into two parameters.
    const place = { name, params: { id: 'a&b=c' } };
    expect(pages.placeAt(pages.addressOf(place))).toEqual(pages.resolve(place));
  }
});

test.each<[PageName, ParamTexts, string]>([
  ['tournament', { id: '42' }, '/home/tournament?id=42'],
  ['gamesAdminPage', {}, '/home/twistAdmin/twistAdmin'],
  ['tryGame', { miniGameId: 'x' }, '/home/gameHome/tryGamePage?miniGameId=x'],
])('%s', (name, params, address) => {
  expect(pages.addressOf({ name, params })).toBe(address);
});

test.each([
  ['/cashWallet', 'home', { homeScreenTab: 'wallet' }],
  ['/home/gameHome/practiceCenter', 'tournamentType', { tournamentType: 'practice' }],
])('%s stands for another page', (address, name, params) => {
  expect(pages.placeAt(address)).toEqual({ name, params });
});

test('what is no address of ours leads nowhere', () => {
  for (const address of ['/', '/nowhere', '/home/nowhere', '/home/settings/more']) {
    expect(pages.placeAt(address)).toBeUndefined();
  }
});
