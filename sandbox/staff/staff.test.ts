/*
 * Checks the staff mutations, and how staff start and leave a show, against a freshly seeded world
 * whose clock moves only through `pass`. Mutations are called directly on the registered parts
 * with a chosen viewer, so no request or token is involved. Each test takes its world from
 * `begin`, which also hands it to the clean-up after the test.
 */
import { afterEach, expect, test } from 'vitest';
import type { Account } from '../accounts/account.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { ZOYA } from '../accounts/players.ts';
import { contestID } from '../contests/plans.ts';
import { parts } from '../parts.ts';
import { testWorld } from '../testWorld.ts';

let given = testWorld();
afterEach(() => {
  given.world.changes.end();
});

/**
 * Replaces the shared `given`, so that afterEach ends the changes of the world that this test
 * used.
 */
function begin() {
  given = testWorld();
  const { world } = given;
  // A name that no part registers gives undefined instead of throwing, so the tests that expect a
  // refusal also notice a missing mutation.
  const act = (viewer: Account, name: string, args: object = {}) =>
    parts.find(({ mutations }) => mutations?.[name])?.mutations?.[name]?.(args, { world, phone: '', viewer });
  return { ...given, staff: accountWithPhone(world, ZOYA), act };
}

// Most arguments are empty because the refusal has to come before they are read.
test.each([
  ['endCashBattle', { cashBattleID: contestID('open') }],
  ['makeBotsJoinContest', { opts: { cashBattleID: contestID('open') } }],
  ['scheduleContests', { options: { slots: [] } }],
  ['updateUserProperties', {}],
  ['clearUserKYC', {}],
  ['resetAllBots', {}],
  ['addBotsToTwistTournament', {}],
  ['pauseTwistTournament', {}],
  ['resumeTwistTournament', {}],
])('%s is for staff', (name, args) => {
  const { rich, act } = begin();
  expect(() => act(rich, name, args)).toThrow('Only staff can do this');
});

test('a waiting contest that staff end gives the fees back, a running one goes to review', () => {
  const { world, rich, staff, act, pass, purse } = begin();
  world.joins.join(rich, { cashBattleID: contestID('open') });
  pass(3);
  for (const key of ['open', 'live']) act(staff, 'endCashBattle', { cashBattleID: contestID(key) });
  // 40 bonus, 50 deposit bonus, 100 deposit, 800 winnings and no earnings: the fee for the open
  // contest is back.
  expect(purse(rich)).toEqual([40, 50, 100, 800, 0]);
  expect(['open', 'live'].map((key) => world.contests.get(contestID(key)).state)).toEqual([
    'cancelled',
    'in_review',
  ]);
  expect(() => act(staff, 'endCashBattle', { cashBattleID: contestID('open') })).toThrow('is over');
});

test('a slot opens one contest, and the same bots come to it once', () => {
  const { world, staff, act, pass } = begin();
  // Counted before the refused slot too, so that one must not leave a contest behind.
  const before = world.contests.all().length;
  const slot = (kickOffTime: string) => ({ options: { slots: [{ templateID: 'template-2', kickOffTime }] } });
  // The clock stands at 06:30 UTC: 06:00 is refused, and 06:42 is the 12 minutes that `pass` lets
  // go by below.
  expect(() => act(staff, 'scheduleContests', slot('2026-03-10T06:00:00Z'))).toThrow('has passed');
  const [contest] = act(staff, 'scheduleContests', slot('2026-03-10T06:42:00Z')) as { id: string }[];
  expect(world.contests.all()).toHaveLength(before + 1);

  const opts = { cashBattleID: contest?.id, botIDRangeStart: '20000', botIDRangeEnd: '20002' };
  // The second round finds all three seated and must change nothing.
  for (const _ of [1, 2]) act(staff, 'makeBotsJoinContest', { opts });
  expect([...world.contests.get(String(contest?.id)).players.keys()]).toEqual(['20000', '20001', '20002']);
  pass(12 * 60);
  expect(world.contests.get(String(contest?.id)).state).toBe('live');
});

test('staff start a show with who is in, and may leave it then', () => {
  const { world, staff, pass, purse } = begin();
  const show = world.shows.open({});
  world.shows.addBots(show, 1);
  world.ledger.book(staff.id, [{ paise: 5000, wallet: 'deposit', type: 'deposit' }]);
  world.shows.join(staff, { tournamentID: show.id });
  // Taken after joining, so the last check shows that leaving a started show returns no fee.
  const afterFee = purse(staff);
  world.shows.start(show);
  expect([show.players.size, show.record.startsAt === null]).toEqual([2, false]);
  pass(1);
  world.shows.leave(staff, show.id);
  expect([show.players.has(staff.id), purse(staff)]).toEqual([false, afterFee]);
});
