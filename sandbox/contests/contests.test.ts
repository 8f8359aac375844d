import { afterEach, expect, test } from 'vitest';
import type { Account } from '../accounts/account.ts';
import { testWorld } from '../testWorld.ts';
import type { Contest } from './contest.ts';
import { configID, usualOutcome } from './joins.ts';
import { contestsPart } from './part.ts';
import { contestID, plans } from './plans.ts';
import { prizesFor } from './prizes.ts';
import { contestFor } from './view.ts';

let given = testWorld();
afterEach(() => {
  given.world.changes.end();
});

function begin() {
  given = testWorld();
  const { world } = given;
  return { ...given, contest: (key: string) => world.contests.get(contestID(key)) };
}

test('joining takes what the contest has shown, leaving gives the same back', () => {
  const { world, contest, rich, newcomer, pass, purse } = begin();
  const cashBattleID = contestID('open');
  const shownTo = (viewer: Account) => contestFor(world, contest('open'), viewer).entryInfo.feeBreakUp;
  expect(shownTo(rich)).toMatchObject({ bonus: 15, depositBonus: 35, deposit: 0, winnings: 0 });
  expect(shownTo(newcomer)).toMatchObject({ depositRequired: -50 });
  expect(() => world.joins.join(newcomer, { cashBattleID })).toThrow('Add ₹50');

  const request = world.joins.join(rich, { cashBattleID });
  expect(world.joins.join(rich, { cashBattleID })).toBe(request);
  expect(purse(rich)).toEqual([25, 15, 100, 800, 0]);
  pass(3);
  expect(request.state).toBe('assigned');
  expect(world.joins.join(rich, { cashBattleID })).toBe(request);

  world.joins.leave(rich, cashBattleID);
  expect(purse(rich)).toEqual([40, 50, 100, 800, 0]);
  expect(world.ledger.lines(rich.id).slice(0, 4)).toMatchObject(
    Array(4).fill({ data: { cashBattleID, contestRequestID: request.id } }),
  );
  expect(world.joins.join(rich, { cashBattleID })).not.toBe(request);
});

test('a second join by configuration enters another contest and pays again', () => {
  const { world, rich, pass, purse } = begin();
  const plan = plans.find(({ onDemand }) => onDemand);
  const join = () => world.joins.join(rich, { configID: plan && configID(plan) });
  const [first, second] = [join(), join()];
  pass(3);
  expect(first.contest).not.toBe(second.contest);
  expect([first.state, second.state]).toEqual(['assigned', 'assigned']);
  expect(purse(rich).reduce((sum, rupees) => sum + rupees)).toBe(990 - 50);
});

test.each([
  ['join fails', usualOutcome, 'errored', 'Contest is full'],
  ['open', { ...usualOutcome, outcome: 'timed_out' }, 'timed_out', null],
  ['quick', { ...usualOutcome, outcome: 'in_queue' }, 'errored', 'This tournament is over'],
] as const)('a request in "%s" that gets no place gives the fee back', (key, course, state, reason) => {
  const { world, rich, pass, purse } = begin();
  world.joins.nextOutcome = course;
  const request = world.joins.join(rich, { cashBattleID: contestID(key) });
  expect(purse(rich)).not.toEqual([40, 50, 100, 800, 0]);
  pass(90);
  expect(request).toMatchObject({ state, errorReason: reason });
  expect(purse(rich)).toEqual([40, 50, 100, 800, 0]);
});

test('a full contest, one that has begun and one that is over take nobody', () => {
  const { world, rich } = begin();
  const join = (key: string) => () => world.joins.join(rich, { cashBattleID: contestID(key) });
  expect(join('full')).toThrow('This tournament is full');
  expect(join('live')).toThrow('cannot be joined now');
  expect(join('in review')).toThrow('is over');
  expect(join('locked')).toThrow('Finish your running tournament');
  expect(join('live and open')).not.toThrow();
});

test('a cancelled contest gives back the fee and pays what it promised', () => {
  const { world, contest, rich, newcomer, pass, purse } = begin();
  world.joins.join(rich, { cashBattleID: contestID('duel') });
  pass(3);
  world.contests.cancel(contest('duel'), 'The servers are down');
  expect(purse(rich)).toEqual([40, 50, 100, 800, 0]);
  expect(contestFor(world, contest('duel'), newcomer)).toMatchObject({
    state: 'cancelled',
    currentUser: null,
  });
});

const prizesPaid = ({ id, players }: Contest) =>
  [...players.keys()]
    .flatMap((userID) => given.world.ledger.lines(userID))
    .filter(({ type, data }) => type === 'cash_battle_leaderboard_reward' && data.cashBattleID === id)
    .reduce((sum, { paise }) => sum + paise / 100, 0);

const prizesPromised = ({ plan, players }: Contest) =>
  prizesFor(plan, players.size).reduce(
    (sum, { minRank, maxRank, cashReward }) => sum + cashReward * (maxRank - minRank + 1),
    0,
  );

test('a contest without a set start begins with the last player whom it needs', () => {
  const { world, contest, rich, pass } = begin();
  const waiting = contest('with enough players');
  const seen = () => contestFor(world, waiting, rich);
  world.joins.join(rich, { cashBattleID: waiting.id });
  pass(3);
  world.contests.addBots(waiting, 6);
  expect(seen()).toMatchObject({ state: 'open', startsAt: null, endsAt: null, secondsToStart: null });
  world.contests.addBots(waiting, 1);
  expect(seen()).toMatchObject({ state: 'live', startsAt: world.now(), currentSize: 10 });
});

test.each([
  ['second by second', Array<number>(90).fill(1)],
  ['in one leap of a day', [86_400]],
])('a contest of 90 seconds runs to its prizes before all who watch, %s', async (_, steps) => {
  const { world, contest, rich, newcomer, pass } = begin();
  const quick = contest('quick');
  const watch = (viewer: Account) => {
    const stream = contestsPart.subscriptions?.getCashBattle?.(
      { id: quick.id },
      { world, phone: '', viewer },
    );
    const events = stream?.[Symbol.asyncIterator]() as AsyncIterator<ReturnType<typeof contestFor>>;
    return { first: events.next(), events };
  };
  const watching = [watch(rich), watch(newcomer)];
  await Promise.all(watching.map(({ first }) => first));
  world.joins.join(rich, { cashBattleID: quick.id });
  for (const seconds of steps) pass(seconds);
  world.changes.end();

  const seen = await Promise.all(
    watching.map(async ({ events }) => {
      const all = [];
      for (let next = await events.next(); !next.done; next = await events.next()) all.push(next.value);
      return all;
    }),
  );
  for (const all of seen)
    expect([...new Set(all.map(({ state }) => state))]).toEqual(['open', 'live', 'in_review', 'done']);
  const points = seen[0]?.map(({ currentUser }) => currentUser?.battlePoints ?? 0) ?? [];
  expect(new Set(points).size).toBeGreaterThan(5);
  expect(points).toEqual(points.toSorted((a, b) => a - b));
  expect(seen[1]?.every(({ currentUser }) => currentUser === null)).toBe(true);

  expect(prizesPaid(quick)).toBe(prizesPromised(quick));
  expect(prizesPaid(quick)).toBeGreaterThan(0);
  expect(world.contests.all().some(({ plan, state }) => plan.key === 'quick' && state === 'open')).toBe(true);
});
