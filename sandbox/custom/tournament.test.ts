import { afterEach, expect, test } from 'vitest';
import type { Account } from '../accounts/account.ts';
import type { Contest } from '../contests/contest.ts';
import { groupsFor } from '../contests/groups.ts';
import { contestFor } from '../contests/view.ts';
import { testWorld } from '../testWorld.ts';
import { faultOf, prizesAmong, proposalFor, sumOf } from './pool.ts';
import { createTournament, type TournamentInput } from './tournament.ts';

let given = testWorld();
afterEach(() => given.world.changes.end());

/** In the test's world it is noon in India. */
const TODAY = '2026-03-10T10:00:00Z';
const cup: TournamentInput = {
  name: 'Mohalla Cup',
  startsAt: TODAY,
  duration: { totalRunningTimeInMins: 45 },
  size: { totalSize: 10, minimumSize: 5 },
  entryFee: 20,
  financeOpts: { takeRate: 0.2 },
  supportedGameModeMaps: [{ map: 'livik' }],
  supportedBGMITiers: ['gold', 'silver'],
  privateGroupLinks: ['discord.gg/abc'],
  isPublicContest: false,
  customRewardsSplit: [
    { minRank: 1, maxRank: 1, cashReward: 100 },
    { minRank: 2, maxRank: 3, cashReward: 30 },
  ],
};

function begin(changes: Partial<TournamentInput> = {}) {
  given = testWorld();
  const { world, rich } = given;
  const host = world.accounts.add({ username: 'ravi12', phoneNumber: '+919000054321' });
  return { ...given, host, rich, contest: createTournament(world, host, { ...cup, ...changes }) };
}

const seat = ({ world }: typeof given, contest: Contest, count: number) => {
  for (let place = 0; place < count; place++) world.contests.addPlayer(contest, world.accounts.add({}));
};
const sixHours = 6 * 3600;

test('five of ten share half of the prizes, and the host earns his share once', () => {
  const { contest, host, pass, purse } = begin();
  seat(given, contest, 5);
  pass(sixHours);
  expect(contest.state).toBe('done');
  const won = [...contest.players.values()].map(({ reward = 0 }) => reward / 100);
  expect(won.sort((a, b) => b - a)).toEqual([50, 15, 15, 0, 0]);
  pass(86_400);
  expect(purse(host)).toEqual([0, 0, 0, 0, 10]);
  expect(given.world.ledger.lines(host.id)).toMatchObject([
    { type: 'tournament_revenue_share', data: { cashBattleID: contest.id } },
  ]);
});

test('with four it is cancelled: the fees come back, and nobody earns', () => {
  const { world, contest, host, newcomer, pass, purse } = begin();
  world.ledger.book(newcomer.id, [{ wallet: 'deposit', type: 'deposit', paise: 10_000 }]);
  const userCreatedContestOpts = { privateCode: contest.plan.hosted?.code ?? '' };
  world.joins.join(newcomer, { cashBattleID: contest.id, userCreatedContestOpts });
  seat(given, contest, 3);
  pass(sixHours);
  expect(contest.state).toBe('cancelled');
  expect([purse(newcomer), purse(host)]).toEqual([
    [0, 0, 100, 0, 0],
    [0, 0, 0, 0, 0],
  ]);
});

test('a private one is for those who have its code, in its tiers', () => {
  const { world, contest, host, rich, pass, purse } = begin();
  const code = contest.plan.hosted?.code ?? '';
  const join = (account: Account, privateCode?: string) => () =>
    world.joins.join(account, {
      cashBattleID: contest.id,
      userCreatedContestOpts: privateCode ? { privateCode } : null,
    });
  expect(join(rich)).toThrow('Join with its code');
  expect(join(rich, 'WRONG3')).toThrow('Join with its code');
  expect(JSON.stringify(contestFor(world, contest, rich))).not.toContain(code);
  expect(contestFor(world, contest, rich).privateGroupLinks).toEqual([]);
  rich.tier = 'ace';
  expect(join(rich, code)).toThrow('other tiers');
  rich.tier = 'silver';
  join(rich, code)();
  join(rich, code)();
  pass(3);
  expect(contest.players.has(rich.id)).toBe(true);
  expect(purse(rich).reduce((sum, rupees) => sum + rupees)).toBe(990 - 20);
  // The host needs money, but no code.
  expect(join(host)).toThrow('Add ₹20');
});

test('a public one fills up by its start, opens once, and is not among those of home', () => {
  const { world, contest, rich, pass } = begin({ isPublicContest: true });
  expect(JSON.stringify(groupsFor(world, rich, '', ['today']).today())).not.toContain('Mohalla');
  pass(4 * 3600);
  expect([contest.state, contest.players.size]).toEqual(['live', 10]);
  pass(sixHours);
  expect(world.contests.all().filter(({ plan }) => plan.name === 'Mohalla Cup')).toHaveLength(1);
});

test.each<[string, Partial<TournamentInput>]>([
  ['from ₹5', { entryFee: 4 }],
  ['to ₹200', { entryFee: 201 }],
  ['from 3 to 200', { size: { totalSize: 2, minimumSize: 2 } }],
  ['need more players', { size: { totalSize: 4, minimumSize: 5 } }],
  ['5 to 15 letters', { name: '  abcd ' }],
  ['two tiers', { supportedBGMITiers: ['gold'] }],
  ['follow each other', { supportedBGMITiers: ['gold', 'bronze'] }],
  ['20 to 300 minutes', { duration: { totalRunningTimeInMins: 305 } }],
  ['at the earliest', { startsAt: '2026-03-10T06:44:59Z' }],
  ['between 2 am', { startsAt: '2026-03-10T20:30:00Z' }],
  ['10 to 30 %', { financeOpts: { takeRate: 15 } }],
  ['up to 3 group links', { privateGroupLinks: Array<string>(4).fill('t.me/a') }],
  ['leads to no group', { privateGroupLinks: ['https://discord.gg.example.org'] }],
  ['the fees bring ₹160', { customRewardsSplit: [{ minRank: 1, maxRank: 1, cashReward: 161 }] }],
])('creation is refused: "%s"', (words, changes) => {
  expect(() => begin(changes)).toThrow(words);
});

test.each([
  [30, 100, 0.2, 2400],
  [10, 25, 0.15, 212],
  [5, 3, 0.3, 10],
  [200, 200, 0.1, 36_000],
])(
  'the proposal for ₹%d and %d players gives all, and none more than to the rank before',
  (fee, players, cut, net) => {
    const prizes = proposalFor(fee, cut, players);
    expect(sumOf(prizes)).toBe(net);
    expect(faultOf(prizes, { fee, takeRate: cut, places: players })).toBeUndefined();
    const paid = prizes.map(({ cashReward }) => cashReward);
    expect(paid).toEqual(paid.toSorted((a, b) => b - a));
    expect(sumOf(prizesAmong(prizes, 3, players))).toBe(Math.floor((net * 3) / players));
  },
);

test.each([
  ['starts at rank 2', [[2, 2, 205]], 'from the first'],
  [
    'has a gap',
    [
      [1, 1, 100],
      [3, 3, 105],
    ],
    'from the first',
  ],
  [
    'names a rank twice',
    [
      [1, 2, 50],
      [2, 3, 50],
    ],
    'from the first',
  ],
  ['goes beyond the players', [[1, 26, 8]], 'more prizes'],
  [
    'has a prize of nothing',
    [
      [1, 1, 205],
      [2, 2, 0],
    ],
    'more than',
  ],
  ['gives ₹1 too much', [[1, 1, 213]], 'fees bring'],
  ['gives ₹1 too little', [[1, 1, 201]], 'left to distribute'],
  ['leaves one fee', [[1, 1, 202]], undefined],
] as const)('a distribution that %s', (_, ranges, fault) => {
  const prizes = ranges.map(([minRank, maxRank, cashReward]) => ({ minRank, maxRank, cashReward }));
  const found = faultOf(prizes, { fee: 10, takeRate: 0.15, places: 25 });
  expect(found).toEqual(fault && expect.stringContaining(fault));
});
