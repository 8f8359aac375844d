/*
 * Checks that places turn into addresses and back again, using the app's own route table. The
 * round trip covers each name that has a page, and the tables after it pin single addresses and
 * names that stand for another page. The last test covers addresses that match no page and a place
 * that lacks a path parameter.
 */
import { expect, test } from 'vitest';
import { addressOf, isRouteName, placeAt, resolve, type Texts } from './addresses.ts';
import { ROUTE_NAMES, type RouteName, routes } from './routes.ts';

const withoutPage = ROUTE_NAMES.filter((name) => !isRouteName(name));

test('every name but seven has a page, and every address leads back to its page', () => {
  expect(Object.keys(routes)).toHaveLength(42);
  expect(withoutPage).toHaveLength(7);
  for (const name of ROUTE_NAMES.filter(isRouteName)) {
    // Slash, space and plus must survive inside one path segment, and `&` and `=` inside one query
    // value. Unescaped, they would split the text on the way back.
    const params: Texts = name === 'otp' ? { phoneNumber: '+91 98765/43210' } : { id: 'a&b=c' };
    const place = { name, params };
    // `placeAt` resolves what it finds, so a name that leads elsewhere comes back as its target,
    // not as itself.
    expect(placeAt(addressOf(place))).toEqual(resolve(place));
  }
});

test.each<[RouteName, Texts, string]>([
  ['tournament', { id: '42' }, '/home/tournament?id=42'],
  ['gamesAdminPage', {}, '/home/twistAdmin/twistAdmin'],
  ['otp', { phoneNumber: '98' }, '/signInScreen/otpScreen/98'],
  ['tryGame', { miniGameId: 'x' }, '/home/gameHome/tryGamePage?miniGameId=x'],
])('%s', (name, params, address) => {
  expect(addressOf({ name, params })).toBe(address);
});

test.each([
  ['/cashWallet', 'home', { homeScreenTab: 'wallet' }],
  ['/home/gameHome/practiceCenter', 'tournamentType', { tournamentType: 'practice' }],
])('%s stands for another page', (address, name, params) => {
  expect(placeAt(address)).toEqual({ name, params });
});

test('what is no address of ours leads nowhere', () => {
  // `/signInScreen/otpScreen` has two segments where the pattern of `otp` has three, so it does
  // not match.
  for (const address of ['/', '/nowhere', '/home/nowhere', '/signInScreen/otpScreen']) {
    expect(placeAt(address)).toBeUndefined();
  }
  expect(() => addressOf({ name: 'otp', params: {} })).toThrow('phoneNumber');
});
