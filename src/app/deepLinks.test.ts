import { expect, test } from 'vitest';
import { TarvelinUser } from '../models/user.ts';
import { pages } from './allPages.ts';
import { deepLinkRouteFromUri, placeOfLink } from './deepLinks.ts';

const player = TarvelinUser({ id: '1' });
const staff = TarvelinUser({ id: '2', tags: ['twist_admin'] });

const open = (link: string, user = player) => {
  const wanted = deepLinkRouteFromUri(link);
  return wanted && pages.addressOf(placeOfLink(wanted, user));
};

test.each([
  ['https://app.example/tournament/?deep_link_sub2=id:42', '/home/tournament?id=42'],
  ['tarvelin://open/cashBattle?id=42', '/home/tournament?id=42'],
  ['https://app.example/home?deep_link_sub2=homeScreenTab:wallet', '/home?homeScreenTab=wallet'],
  ['https://app.example/home?deep_link_sub2=homeScreenTab:nowhere', '/home'],
  [
    'https://app.example/tournament?deep_link_sub2=id:1,b,configId:1:2,contestSlotType:peakTime',
    '/home/tournament?id=1&contestSlotType=peakTime',
  ],
])('%s', (link, address) => {
  expect(open(link)).toBe(address);
});

test.each(['developerMenu', 'developer_menu', 'nowhere', '', '?deep_link_sub2=id:42'])(
  'a link to "%s" is nobody\'s',
  (path) => expect(deepLinkRouteFromUri(`https://app.example/${path}`)).toBeUndefined(),
);

test('only whole pairs count', () => {
  const { queryParams } = deepLinkRouteFromUri('https://app.example/home?deep_link_sub2=a:1,b,c:1:2,d:4')!;
  expect(queryParams).toEqual({ a: '1', d: '4' });
});

test.each([
  ['a page that lacks something', 'otp', player],
  ['a parameter that cannot be guessed', 'tournamentType?deep_link_sub2=tournamentType:huge', player],
  ['live objects', 'howToPlay', player],
  ['a page that is gone', 'inventory', player],
  ['a page of the staff', 'gamesAdminPage', player],
  ['the leaders’ list', 'dogFoodLeaderboard', staff],
])('%s is not opened by a link', (_, path, user) => {
  expect(() => open(`https://app.example/${path}`, user)).toThrow();
});

test('the staff gets to its pages', () => {
  expect(open('https://app.example/gamesAdminPage', staff)).toBe('/home/twistAdmin/twistAdmin');
});
