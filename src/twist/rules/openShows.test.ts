/*
 * Checks which shows a list offers and what is said of a show at one fixed moment: its prize pool,
 * its start, what its key does and whether a player may leave. Two builders make a valid
 * configuration and a valid tournament, and the cases override the fields they are about. Where
 * time matters, the cases count on a round of two minutes, the length that reading gives to a
 * round without times.
 */
import { expect, test } from 'vitest';
import { time } from '../../models/kit/time.ts';
import { toRupees } from '../../value/paise.ts';
import { copy } from '../../value/value.ts';
import { TwistTournament, TwistTournamentConfig } from '../records.ts';
import { mayLeave, openShows, showAction, showFacts, showStart } from './openShows.ts';
import { prizePoolOf } from './prizes.ts';

const NOW = Date.parse('2026-03-10T06:30:00Z');
const MINUTE = 60_000;
const prize = { minRank: 1, maxRank: 1, amount: 10 };

const configOf = (fields: object = {}) =>
  TwistTournamentConfig.read({
    id: 'a config',
    maxPlayers: 10,
    minPlayersToStart: 4,
    entryFee: 10,
    gameIds: [],
    rounds: [{ rankRewardInfo: [prize] }],
    prizePoolConfig: { rewardDistribution: [] },
    ...fields,
  });

/**
 * The configuration is written back first because the reader takes the stored form, not a record.
 * Without a playerCount the tournament counts one player, which is why 9 of 10 are missing in the
 * first start below.
 */
const tournamentOf = (id: string, fields: object = {}, config: object = {}) =>
  copy(
    TwistTournament.read({
      id,
      createdAt: '2026-03-10T06:00:00Z',
      configId: `config of ${id}`,
      config: TwistTournamentConfig.write(configOf(config)),
      ...fields,
    }),
    {},
  );

const at = (ms: number) => time.write(time.read(new Date(NOW + ms).toISOString()));

// The largest of the guarantee, the least number to start and the real number pays. In the second
// row that is 25, so 25 * 0.8 * 10 = 200; in the last one the 2 players count as 4, so 4 * 0.9 *
// 20 = 72.
test.each([
  [{ minPlayersToStart: 10, guaranteedMinPlayers: 5 }, 10, 0.2, 0, 80],
  [{ minPlayersToStart: 10, guaranteedMinPlayers: 20 }, 10, 0.2, 25, 200],
  [{ minPlayersToStart: 5, guaranteedMinPlayers: 0 }, 100, 0.07, 0, 465],
  [{ minPlayersToStart: 4, guaranteedMinPlayers: 0 }, 20, 0.1, 2, 72],
])(
  'the pool of %o, a fee of %i and a cut of %f with %i players is ₹%i',
  (least, entryFee, cut, players, pool) => {
    const { minPlayersToStart, guaranteedMinPlayers } = least;
    const prizePoolConfig = { takeRatePercentage: cut, guaranteedMinPlayers, rewardDistribution: [] };
    const config = configOf({ minPlayersToStart, entryFee, prizePoolConfig });
    expect(toRupees(prizePoolOf(config, players))).toBe(pool);
  },
);

// A round that runs or is over goes before an announced time, and that goes before the number of
// players. The show that is over began exactly two minutes ago, so the end of the last round
// already belongs to what comes after it.
test.each([
  ['a show that needs players', {}, { minPlayersToStart: 10 }, { kind: 'missing', players: 9 }],
  ['in half an hour', { scheduledStartsAt: at(30 * MINUTE) }, {}, { kind: 'in' }],
  ['in three hours', { scheduledStartsAt: at(180 * MINUTE) }, {}, { kind: 'today' }],
  ['in two days', { scheduledStartsAt: at(2880 * MINUTE) }, {}, { kind: 'later' }],
  ['a moment ago', { scheduledStartsAt: at(-1) }, {}, { kind: 'soon' }],
  ['that has begun', { startsAt: at(-MINUTE) }, {}, { kind: 'running', round: 1, rounds: 1 }],
  ['that is over', { startsAt: at(-2 * MINUTE) }, {}, { kind: 'over' }],
  ['one to start', {}, { minPlayersToStart: 1, kickOffWaitTimeInSeconds: 90 }, { kind: 'wait', seconds: 90 }],
])('the start of %s', (_, fields, config, start) => {
  expect(showStart(tournamentOf('1', fields, config), NOW)).toMatchObject(start);
});

const over = { startsAt: at(-2 * MINUTE - 5000) };
const running = { startsAt: at(-MINUTE) };

// The same id is compared first, so a player's own show can be viewed even when it is over.
// Another one blocks the way while it waits or runs, but no longer once its phase is over.
test.each([
  ['its own show', '1', {}, 'view'],
  ['a show beside one that waits', '2', {}, 'elsewhere'],
  ['a show beside one that runs', '2', running, 'elsewhere'],
  ['a show five seconds after the end of the last one', '2', over, 'join'],
  ['the own show that is over', '1', over, 'view'],
])('the way into %s', (_, ownId, fields, way) => {
  const own = { id: ownId, tournament: tournamentOf(ownId, fields) };
  expect(showAction(tournamentOf('1'), own, NOW)).toBe(way);
});

test('a full mega show takes nobody, a full quick one opens another; what is not known keeps nobody out', () => {
  // Ten players reach the maxPlayers of configOf. That limit is checked for scheduled tournaments
  // alone, so the quick one can still be joined.
  const full = (scheduled: boolean) => tournamentOf('1', { scheduled, playerCount: 10 });
  expect([showAction(full(true), undefined, NOW), showAction(full(false), undefined, NOW)]).toEqual([
    'full',
    'join',
  ]);
  // A configuration has no tournament id, so it cannot match the player's own '9'. Neither null
  // nor undefined blocks joining, whether the own tournament is missing or still loading.
  for (const tournament of [null, undefined])
    expect(showAction(configOf(), { id: '9', tournament }, NOW)).toBe('join');
});

test('own ones come first, a configuration shows only through its open tournament, and prizes are a must', () => {
  // One round without prizes is enough to fail, even though the first one pays.
  const unpaid = { rounds: [{ rankRewardInfo: [prize] }, { rankRewardInfo: [] }] };
  const tournaments = [
    tournamentOf('quick'),
    tournamentOf('mega', { scheduled: true }),
    tournamentOf('unpaid quick', {}, unpaid),
    tournamentOf('unpaid mega', { scheduled: true }, unpaid),
  ];
  // The second configuration pays in its round but stays out of the list, because its tournament
  // is open. That tournament counts as open although it is itself left out for its unpaid round.
  const configs = [
    configOf({ id: 'config of quick' }),
    configOf({ id: 'config of unpaid quick' }),
    configOf({ id: 'free' }),
    configOf({ id: 'unpaid', ...unpaid }),
  ];
  // This one is not among the tournaments, so it can come first only by way of own. Having an own
  // show also takes 'unpaid mega' off the mega list, which a player without one still sees.
  const own = { id: 'own', tournament: tournamentOf('own', running) };
  // Configurations have no id among their facts, so the list falls back to the configuration's
  // own.
  const list = (type: 'mega' | 'quick', mine?: typeof own) =>
    openShows(type, { tournaments, configs, own: mine }).map((show) => showFacts(show).id ?? show.id);
  expect(list('quick')).toEqual(['quick', 'free']);
  expect(list('quick', own)).toEqual(['own', 'quick', 'free']);
  expect(list('mega')).toEqual(['mega', 'unpaid mega']);
  expect(list('mega', own)).toEqual(['own', 'mega']);
});

test('one may leave until enough are in', () => {
  expect([3, 4].map((playerCount) => mayLeave(tournamentOf('1', { playerCount })))).toEqual([true, false]);
});
