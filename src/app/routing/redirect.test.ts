/*
 * Checks where `redirect` leads from an address under given facts. Each row names only the facts
 * that differ from the usual ones: a named user with a token, on a phone, outside a round and with
 * no requested address.
 */
import { expect, test } from 'vitest';
import { TarvelinUser } from '../../models/user.ts';
import { AppData } from '../start/appData.ts';
import { type Facts, redirect } from './redirect.ts';

const named = AppData({ currUser: TarvelinUser({ id: '1', slug: 'ravi12' }) });
/**
 * Matches the pattern `Gamer` plus four digits, so this player still has to choose a name;
 * `ravi12` does not match.
 */
const unnamed = AppData({ currUser: TarvelinUser({ id: '1', slug: 'Gamer1234' }) });
const nobody = AppData();

const contest = '/home/tournament?id=42';
const code = '/signInScreen/otpScreen';
const signIn = '/signInScreen';
const chooseName = '/home/setUsername?onboarding=true';
/**
 * Keeps the user, because a missing one is checked before the refusal and, with a token, would
 * lead to `/userLoadFailure`.
 */
const refused = AppData({ currUser: named.currUser, refusal: 'otherDevice' });
const refusal = '/signInScreen/fingerPrintErrorScreen?reason=otherDevice';

// The rows also fix the order of the checks: a refusal comes before the reward page, and that page
// before the choice of a name.
test.each<[string, string, Partial<Facts>, string]>([
  ['nothing is known yet', '/home', { data: null }, '/splashWidget'],
  ['a tablet', '/home', { isTablet: true }, '/tabsUnsupported'],
  ['it may be a tablet', '/splashWidget', { isTablet: undefined }, '/splashWidget'],
  ['it may be a tablet, the app runs', contest, { isTablet: undefined }, contest],
  ['nobody is signed in', contest, { data: nobody, hasToken: false }, signIn],
  ['a code is being typed', code, { data: nobody, hasToken: false }, code],
  ['the user does not come', '/home', { data: nobody }, '/userLoadFailure'],
  ['the user has come after all', '/userLoadFailure', {}, '/home'],
  ['signed in', code, {}, '/home'],
  ['signed in, opened at a contest', code, { requested: contest }, contest],
  ['a new player, opened at a contest', code, { data: unnamed, requested: contest }, chooseName],
  ['who has a name now', chooseName, { requested: contest }, contest],
  ['who has a name now, opened at home', chooseName, {}, '/home'],
  ['a friend has sent them', code, { data: unnamed, wantsCrowning: true }, '/referralCrowning'],
  ['they read of the reward', '/referralCrowning', { data: unnamed }, '/referralCrowning'],
  ['trying out the app needs no user', '/developerMenu', { data: nobody }, '/developerMenu'],
  ['the device is refused', code, { data: refused }, refusal],
  ['a refused device looks elsewhere', '/home', { data: refused, requested: contest }, refusal],
  ['a refused device reads of a reward', '/referralCrowning', { data: refused }, refusal],
  ['a refused device is in a round', contest, { data: refused, isPlaying: true }, contest],
])('%s', (_, address, facts, to) => {
  const usual: Facts = {
    data: named,
    isTablet: false,
    hasToken: true,
    wantsCrowning: false,
    isPlaying: false,
    requested: undefined,
  };
  // The spread copies an explicit `undefined` too, so `isTablet: undefined` does replace the usual
  // false.
  expect(redirect(address, { ...usual, ...facts }).to).toBe(to);
});

test('whoever has opened the app at the developer menu can leave it', () => {
  const menu = '/developerMenu';
  const facts = { data: null, isTablet: false, hasToken: true, wantsCrowning: false, isPlaying: false };
  // Without data other addresses lead to the splash, but the menu is checked first.
  // `isRequestDone` lets `createDecide` forget the request, which would otherwise lead a named
  // player back here.
  expect(redirect(menu, { ...facts, requested: menu })).toEqual({ to: menu, isRequestDone: true });
});
