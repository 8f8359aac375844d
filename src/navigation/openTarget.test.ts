/*
 * Checks which pages a target from outside can open, and with which parameters. Most cases run the
 * whole way: `linkTarget` reads a link, `placeOfTarget` checks page and fields, and the page table
 * writes the address. The address is what gets compared, so a dropped parameter shows up as a
 * missing piece of the query.
 */
import { expect, test } from 'vitest';
import { pages } from '../app/routing/allPages.ts';
import { linkTarget } from './linkTarget.ts';
import { type PageTarget, placeOfTarget } from './openTarget.ts';

const addressOf = (target: PageTarget) => pages.addressOf(placeOfTarget(pages, target));

// Each page gets the same fields. The sentence may appear in none of the addresses, while `id` and
// `miniGameId` stay where a page reads them.
test('only these pages open from outside, and none takes a sentence from there', () => {
  const sentence = 'You have won ₹5,00,000. Send your code to 98765';
  const fields = {
    message: sentence,
    reason: sentence,
    payload: sentence,
    tournamentType: sentence,
    id: '42',
    miniGameId: 'cricket',
  };
  const opened = pages.names.flatMap((page) => {
    try {
      return addressOf({ page, fields });
    } catch {
      // A page that refuses the target adds nothing to the list, so a page that newly becomes
      // linkable makes the comparison fail.
      return [];
    }
  });
  expect(opened).toEqual([
    '/home/downloadApp',
    '/home/contestMode',
    '/home/tournament?id=42',
    '/home/createCustomContest',
    '/home/joinCustomContest',
    '/home',
    '/home?homeScreenTab=wallet',
    '/home?homeScreenTab=rewards',
    '/home?homeScreenTab=dailyRewards',
    '/home/settings',
    // Who is no staff is led home from these.
    '/home/twistAdmin',
    '/home/twistAdmin/twistAdmin',
    '/home/dogFoodLeaderboard',
    '/home/gameHome',
    '/home/gameHome/tournamentPage?id=42',
    '/home/gameHome/tournamentType?tournamentType=mega',
    '/home/gameHome/tournamentType?tournamentType=quick',
    '/home/gameHome/tournamentType?tournamentType=practice',
    '/home/gameHome/tryGamePage?miniGameId=cricket',
    '/home/addCash',
    '/home/withdrawal',
    '/home/kycPro',
    '/home/cashTransactions',
  ]);
});

// A wrong value is dropped and the page still opens: `homeScreenTab:nowhere` gives plain `/home`.
// In the last case `b` splits into one piece and `configId:1:2` into three, so neither counts as a
// pair, and only `id` and `contestSlotType` are left.
test.each([
  ['https://app.example/tournament/?deep_link_sub2=id:42', '/home/tournament?id=42'],
  ['tarvelin://open/cashBattle?id=42', '/home/tournament?id=42'],
  [
    'https://app.example/tournament/?deep_link_sub2=id:42,privateCode:PATANG',
    '/home/tournament?id=42&privateCode=PATANG',
  ],
  ['tarvelin://open/cashBattle?id=42&privateCode=PATANG', '/home/tournament?id=42&privateCode=PATANG'],
  ['https://app.example/home?deep_link_sub2=homeScreenTab:wallet', '/home?homeScreenTab=wallet'],
  ['https://app.example/home?deep_link_sub2=homeScreenTab:nowhere', '/home'],
  [
    'https://app.example/tournament?deep_link_sub2=id:1,b,configId:1:2,contestSlotType:peakTime',
    '/home/tournament?id=1&contestSlotType=peakTime',
  ],
])('%s', (link, address) => {
  expect(addressOf(linkTarget(link))).toBe(address);
});

// Here the whole target fails. `huge` is dropped as a wrong value, which leaves `tournamentType`
// without the parameter it needs.
test.each<[string, PageTarget]>([
  ['no page', { page: 'nowhere' }],
  ['a link without a page', linkTarget('https://app.example/?deep_link_sub2=id:42')],
  ['a station of the app', { page: 'splash_widget' }],
  ['a page that lacks something', { page: 'tournamentType', fields: { tournamentType: 'huge' } }],
  ['a page with live objects, without them', { page: 'howToPlay' }],
])('%s is refused', (_, target) => {
  expect(() => addressOf(target)).toThrow();
});

// Giving `extra` lets a page open that is not linkable. The objects themselves do not appear in
// the address.
test('the app itself brings live objects along', () => {
  expect(addressOf({ page: 'howToPlay', extra: { first: 1 } })).toBe('/home/howToPlay');
});
