/*
 * Drives routers over the app's real page table without drawing anything, and reads the outcome
 * from the open pages, the address and the promises that callers hold. Each test makes a router of
 * its own, mostly through `open`, which starts it at home and records what `observe` and `leave`
 * are told. The sign-in tests let `decide` read a variable, so changing that variable has no
 * effect until the router asks again, for example in `refresh`.
 */
import { expect, test, vi } from 'vitest';
import { pages } from '../app/routing/allPages.ts';
import { createPage } from './page.ts';
import { createRouter } from './router.ts';
import type { Change } from './shown.ts';
import { save, topOf } from './stack.ts';

const basis = {
  pages,
  waiting: 'splash_widget',
  home: 'home',
  // False means the role is known to be missing, so a requested page that has a role is refused.
  // Undefined would let it open.
  hasRole: () => false,
  leave: () => {},
  observe: () => {},
  prepare: () => new Promise<never>(() => {}),
} as const;

/**
 * `decide` allows an address by returning it unchanged, which is the default here. Any other
 * address it returns is opened instead.
 */
function open(decide = (address: string) => address) {
  const seen: string[] = [];
  const leave = vi.fn();
  const observe = ({ how, page, layer }: Change) => seen.push(`${how} ${layer ? layer.kind : page.name}`);
  const router = createRouter({ ...basis, decide, leave, observe });
  router.start('/home');
  const { navigation, layers } = router;
  const names = () => router.shown().pages.map(({ name }) => name);
  const address = () => router.addressOf();
  const popup = (options: { kind?: 'popover' | 'popup' | 'sheet'; dismissible?: boolean } = {}) => {
    let close = (_?: string) => {};
    const answer = layers.open<string>({
      kind: 'popup',
      ...options,
      render: (layer) => {
        close = layer.close;
        return null;
      },
    });
    // Looks up `close` when it is called, because `render` replaces the empty function only once
    // it runs.
    return { answer, close: (result?: string) => close(result) };
  };
  return { router, navigation, names, address, popup, seen, leave };
}

test('going somewhere keeps what of the way is already open', () => {
  const { router, navigation, names } = open();
  navigation.go('home', { homeScreenTab: 'wallet' });
  const [home] = router.shown().pages;
  navigation.go('tournament', { id: '42' });
  const contest = topOf(router.shown().pages);
  // Both ids fit the tournament that is already open, so it serves as the parent and only the last
  // page is new.
  router.visit({ name: 'contestTransparencyScreen', params: { id: '42', userID: '7' } });
  expect(names()).toEqual(['home', 'tournament', 'contestTransparencyScreen']);
  expect(router.shown().pages.slice(0, 2)).toEqual([home, contest]);

  // Another id means another tournament: the old one closes together with the screen above it,
  // while home stays the very same object.
  navigation.go('tournament', { id: '43' });
  expect(names()).toEqual(['home', 'tournament']);
  expect(topOf(router.shown().pages).id).not.toBe(contest.id);
  expect(router.shown().pages[0]).toBe(home);
});

test('home is one page: its tabs change, it stays', () => {
  const { router, navigation, names, address } = open();
  const { id } = topOf(router.shown().pages);
  navigation.go('cashWallet');
  navigation.push('addCash');
  // `rewards` resolves to home, which is already open below addCash. The push therefore becomes a
  // visit, which closes addCash and changes the tab.
  navigation.push('rewards');
  router.visit({ name: 'rewards', params: {} });
  expect([names(), address()]).toEqual([['home'], '/home?homeScreenTab=rewards']);
  expect(topOf(router.shown().pages).id).toBe(id);
});

test('back goes through the layers by kind, then the page that wants the key, then the pages', async () => {
  const { router, navigation, names, address, popup, leave } = open();
  navigation.go('home', { homeScreenTab: 'wallet' });
  const result = navigation.push('settings');
  const closed: string[] = [];
  // The popover is opened first and still closes first, so the kind decides and not which layer
  // came last.
  for (const kind of ['popover', 'popup', 'sheet'] as const)
    popup({ kind }).answer.then(() => closed.push(kind));
  for (let press = 0; press < 3; press += 1) router.back();
  // Callbacks given to `then` never run at once, so `closed` is filled only after this pause.
  await Promise.resolve();
  expect(closed).toEqual(['popover', 'popup', 'sheet']);

  const take = vi.fn();
  const giveBack = router.takeBackKey(topOf(router.shown().pages).id, take);
  router.back();
  expect([take.mock.calls.length, names()]).toEqual([1, ['home', 'settings']]);
  giveBack();

  router.back();
  expect(await result).toBeUndefined();
  expect(address()).toBe('/home?homeScreenTab=wallet');
  // Home is the last page, but its wallet tab is left first. Only the next press, with no tab to
  // leave, calls `leave`.
  router.back();
  expect([address(), leave.mock.calls.length]).toEqual(['/home', 0]);
  router.back();
  expect([address(), leave.mock.calls.length]).toEqual(['/home', 1]);
});

test('of what covers the app the top one has the Back key, and a notice comes up below a checkout', () => {
  const { router, navigation, names } = open();
  navigation.push('addCash');
  const [pay, offline] = [vi.fn(), vi.fn()];
  const uncover = navigation.coverBackKey(pay);
  // Taken later than the checkout's handler but placed below it, so the first press goes to `pay`.
  // The notice gets the key once the checkout has given it back.
  const goOnline = navigation.coverBackKey(offline, { isBelowOthers: true });
  router.back();
  expect([offline.mock.calls.length, pay.mock.calls.length]).toEqual([0, 1]);
  uncover();
  router.back();
  goOnline();
  // The length of 2 shows that neither press reached addCash: a cover that takes the key ends the
  // matter there.
  expect([offline.mock.calls.length, pay.mock.calls.length, names().length]).toEqual([1, 1, 2]);
  router.back();
  expect(names()).toEqual(['home']);
});

test('a layer closes itself only, once, and one that must be answered stays', async () => {
  const { router, navigation, popup } = open();
  const [first, second] = [popup(), popup({ dismissible: false })];
  first.close('yes');
  first.close('no');
  // The layer that is left cannot be dismissed. It still uses up the press, so nothing below it
  // closes either.
  router.back();
  expect([await first.answer, router.shown().layers.length]).toEqual(['yes', 1]);

  // A push leaves open layers alone, whereas `go` closes them all, and the waiting caller gets
  // undefined.
  navigation.push('settings');
  expect(router.shown().layers).toHaveLength(1);
  navigation.go('home');
  expect([await second.answer, router.shown().layers.length]).toEqual([undefined, 0]);
});

test('a page closes itself only, and gives its result to who has opened it', async () => {
  const { router, navigation, names } = open();
  const result = navigation.push('addCash');
  const page = createPage(router, topOf(router.shown().pages));
  const events: string[] = [];
  page.onEvent((event) => events.push(event));
  navigation.push('kycPro');
  // kycPro lies on top, so the page below may not close: the call returns false and its result is
  // dropped.
  expect(page.navigation.pop('too early')).toBe(false);
  navigation.pop();
  page.navigation.pop('paid');
  // The page has closed by now. These two calls must neither change the result nor add a second
  // "popped".
  page.navigation.pop('again');
  page.navigation.popOrGoHome();
  expect(await result).toBe('paid');
  expect([names(), events]).toEqual([['home'], ['pushed', 'covered', 'uncovered', 'popped']]);
});

test('a page that was drawn ahead is the one that opens, and hears of it only then', () => {
  const { router, navigation, names } = open();
  navigation.go('gameHome');
  const drop = navigation.drawAhead('quickTwistTournaments');
  const ahead = router.shown().ahead!;
  const page = createPage(router, ahead);
  const events: string[] = [];
  page.onEvent((event) => events.push(event));
  expect([names(), page.isOnTop(), events]).toEqual([['home', 'gameHome'], false, []]);

  // Another name for the page that was drawn ahead. It opens under the drawn page's id, but with
  // the parameters asked for now.
  navigation.go('megaTwistTournaments');
  // Dropping comes too late here and must not touch the page that has opened.
  drop();
  const { id, params } = topOf(router.shown().pages);
  expect([id, params, router.shown().ahead]).toEqual([ahead.id, { tournamentType: 'mega' }, undefined]);
  navigation.pop();
  expect([names(), events]).toEqual([
    ['home', 'gameHome'],
    ['pushed', 'popped'],
  ]);
});

test('a page gets its parameters as the table says, or says what is missing', () => {
  const { router, navigation } = open();
  const read = () => createPage(router, topOf(router.shown().pages));
  navigation.push('tryGame', { miniGameId: 'cricket', difficulty: 3 });
  expect(read().route('tryGame').params).toEqual({ miniGameId: 'cricket', difficulty: 3 });
  router.visit({ name: 'tryGame', params: { miniGameId: 'cricket', difficulty: 'x' } });
  expect(read().route('tryGame').params).toEqual({ miniGameId: 'cricket', difficulty: undefined });
  // The visit itself goes through. The unknown tab fails only when the screen's parameters are
  // read, unlike the unreadable difficulty above, which counts as absent.
  router.visit({ name: 'home', params: { homeScreenTab: 'nowhere' } });
  expect(() => read().route('home')).toThrow('nowhere');
  router.visit({ name: 'tournamentWonCrowningScreen', params: { id: '42' } });
  expect(() => read().route('tournamentWonCrowningScreen')).toThrow('only opens from inside');
});

test('only what comes to lie on top is told', () => {
  const { navigation, router, popup, seen } = open();
  navigation.go('tournament', { id: '1' });
  // Closing the popup is told as "pop tournament", by the name of what it uncovers.
  popup().close();
  navigation.replace('settings');
  // Settings is on top already, so nothing is told.
  navigation.go('settings');
  router.back();
  expect(seen).toEqual([
    'push home',
    'push tournament',
    'push popup',
    'pop tournament',
    'replace settings',
    'pop home',
  ]);
});

test('a page that is replaced by the one below it uncovers that one', () => {
  const { navigation, router } = open();
  navigation.push('tournament', { id: '1' });
  const [, below] = router.shown().pages;
  navigation.push('settings');
  // The same place lies directly below, so settings just closes and two pages remain. With id 2
  // further down, a new page takes the place of settings, which makes three.
  navigation.replace('tournament', { id: '1' });
  expect(router.shown().pages.at(-1)).toBe(below);
  expect(router.shown().pages).toHaveLength(2);
  navigation.push('settings');
  navigation.replace('tournament', { id: '2' });
  expect(router.shown().pages).toHaveLength(3);
});

test('whoever may not be somewhere is led elsewhere, whichever way they come', () => {
  let isSignedIn = true;
  const { router, navigation, address } = open((wanted) => (isSignedIn ? wanted : '/signInScreen'));
  navigation.push('settings');
  const saved = save(router.shown().pages);
  isSignedIn = false;
  router.refresh();
  expect(address()).toBe('/signInScreen');
  // Both are led to the sign-in page, which is open already. `forward` shows nothing when `decide`
  // disagrees with the saved address.
  navigation.push('addCash');
  navigation.replace('addCash');
  router.forward(saved);
  expect(address()).toBe('/signInScreen');
});

test('after being led away, nobody finds what was shown before', () => {
  let isSignedIn = true;
  const { router, navigation, names } = open((wanted) => (isSignedIn ? wanted : '/signInScreen'));
  navigation.push('howToPlay', {}, { first: 1 });
  const saved = save(router.shown().pages);
  isSignedIn = false;
  router.refresh();
  // `decide` allows everything again, so howToPlay stays away only because its live object was
  // forgotten when the sign-in page opened.
  isSignedIn = true;
  router.forward(saved);
  expect(names()).toEqual(['home']);
});

test('closed pages come back with what they were given, but not after a reload', () => {
  const { router, navigation, names } = open();
  const extra = { first: 1 };
  navigation.push('howToPlay', {}, extra);
  const saved = save(router.shown().pages);
  router.back();
  router.forward(saved);
  expect(topOf(router.shown().pages).extra).toBe(extra);
  expect(names()).toEqual(['home', 'howToPlay']);

  // The saved pages count only if the first address equals this one. The new router holds no live
  // objects, so howToPlay cannot be restored and home is left.
  const beforeReload = { address: '/home/howToPlay', pages: saved };
  const next = createRouter({ ...basis, decide: (wanted) => wanted, beforeReload });
  next.start('/home/howToPlay');
  expect(next.shown().pages.map(({ name }) => name)).toEqual(['home']);
});

test('an address of a page that needs live objects leads to the page below it', () => {
  const { navigation, start, shown } = createRouter({ ...basis, decide: (wanted) => wanted });
  start('/home/tournament/tournamentWonCrowningScreen?id=42');
  expect(shown().pages.map(({ name }) => name)).toEqual(['home', 'tournament']);
  expect(navigation.isOnTop('tournament')).toBe(true);
});

test('a target lies over what is open, and what is on top already is not opened again', async () => {
  const { router, navigation, names } = open();
  navigation.push('addCash');
  const paying = topOf(router.shown().pages);
  // The page's parent, gameHome, is opened with it, and both lie above addCash.
  await navigation.open({ page: 'tournamentPage', fields: { id: '7' } });
  expect(names()).toEqual(['home', 'addCash', 'gameHome', 'tournamentPage']);
  await navigation.open({ page: 'tournament', fields: { id: '42', fromDeepLink: true } });
  // Differs from the open tournament only in `fromDeepLink`, which does not make it another page.
  await navigation.open({ page: 'tournament', fields: { id: '42' } });
  expect(names()).toEqual(['home', 'addCash', 'gameHome', 'tournamentPage', 'tournament']);
  await navigation.open({ page: 'tournament', fields: { id: '43' } });
  // Four presses close both tournaments, tournamentPage and gameHome, and addCash is still the
  // same object.
  for (let press = 0; press < 4; press += 1) router.back();
  expect(topOf(router.shown().pages)).toBe(paying);
});

test('a target at home closes what lies over it, but no round and no payment', async () => {
  const { router, navigation, names, address } = open();
  const rewards = { page: 'dailyRewards' };
  navigation.push('addCash');
  // While anything covers the app, each open page must stay. `stayOpen` below protects only the
  // page that calls it.
  const endPayment = navigation.coverBackKey(() => {});
  await navigation.open(rewards);
  endPayment();
  const page = createPage(router, topOf(router.shown().pages));
  const endRound = page.stayOpen();
  await navigation.open(rewards);
  expect(names()).toEqual(['home', 'addCash']);
  endRound();
  await navigation.open(rewards);
  expect([names(), address()]).toEqual([['home'], '/home?homeScreenTab=dailyRewards']);
});

test('a target waits for a player who may go there, and the last one counts', async () => {
  let right: string | undefined = '/signInScreen';
  const { router, navigation, names } = open((wanted) => right ?? wanted);
  const first = navigation.open({ page: 'settings' });
  // A newer request settles the one before it with false.
  const second = navigation.open({ page: 'tournament', fields: { id: '42' } });
  // Home is now the lowest page, yet the target still waits, because `decide` keeps leading
  // elsewhere.
  right = '/home/setUsername?onboarding=true';
  router.refresh();
  expect(names()).toEqual(['home', 'set_username']);
  right = undefined;
  // Waiting targets are tried again when what is shown changes, so this visit lets the tournament
  // open.
  navigation.go('home');
  expect(names()).toEqual(['home', 'tournament']);
  expect([await first, await second]).toEqual([false, true]);

  // Nothing leads elsewhere any more. The refusal comes from `hasRole`, and it is immediate
  // instead of leaving the request waiting.
  expect(await navigation.open({ page: 'twistAdmin' })).toBe(false);
  expect(names()).toEqual(['home', 'tournament']);
});
