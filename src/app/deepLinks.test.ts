/*
 * Checks which pages a link from outside can open and what it can hand to them. Each link goes
 * through `placeOfLink`, and the place is turned back into an address, so one text shows both the
 * page and the parameters that were let through.
 */
import { expect, test } from 'vitest';
import { pages } from './allPages.ts';
import { placeOfLink } from './deepLinks.ts';

const open = (link: string) => {
  const place = placeOfLink(link);
  return place && pages.addressOf(place);
};

/**
 * The commas in the amount also split it: `pairsOf` keeps "You have won ₹5" as the value and drops
 * the rest, which has no colon.
 */
const SENTENCE = 'You have won ₹5,00,000. Send your code to 98765';

test('only these pages open by a link, and none takes a sentence from it', () => {
  const given = ['message', 'reason', 'payload', 'tournamentType'].map((key) => `${key}:${SENTENCE}`);
  // `join` puts commas between the pairs, as `pairsOf` expects. Encoding keeps the text whole
  // inside the query, and both query keys get the same pairs below.
  const pairs = encodeURIComponent([...given, 'id:42', 'miniGameId:cricket'].join());
  // Every page name is tried, so a page that becomes linkable changes the list and must be added
  // to it on purpose.
  const opened = pages.names.flatMap((name) => {
    try {
      return open(`https://app.example/${name}?deep_link_sub1=${pairs}&deep_link_sub2=${pairs}`) ?? [];
    } catch {
      // A page whose needed parameter was refused throws and counts as not opened.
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

// Wrong pieces fall away singly: in "id:1,b,configId:1:2" the second has no colon and the third
// has two, so only the id is kept. An unknown tab leaves plain home. A text without a scheme, such
// as "home", has no page name at all.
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
  ['https://app.example/nowhere', undefined],
  ['https://app.example/?deep_link_sub2=id:42', undefined],
  ['home', undefined],
])('%s', (link, address) => {
  expect(open(link)).toBe(address);
});

// The filter drops "huge" because the parameter does not accept it, and then the page lacks a
// value that it cannot do without. Callers of `placeOfLink` must therefore expect an error as well
// as undefined.
test('a page that lacks something is not opened by a link', () => {
  expect(() => open('https://app.example/tournamentType?deep_link_sub2=tournamentType:huge')).toThrow();
});
