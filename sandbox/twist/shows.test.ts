/*
 * Plays whole tournaments in a test world whose clock moves only by `pass`, and checks purses,
 * documents and boards at chosen seconds. `begin` makes a fresh world, and `started` goes on from
 * there to the moment a show with two people and three bots begins. Its later times are therefore
 * seconds since that start. Helpers such as `prizesIn` read the shared `given`, so `begin` has to
 * run first in each test.
 */
import { afterEach, expect, test } from 'vitest';
import type { GameCategory } from '../../src/games/catalogue.ts';
import type { DocumentData } from '../../src/platform/documents.ts';
import { microsOf } from '../../src/twist/micros.ts';
import { toRupees } from '../../src/value/paise.ts';
import type { Account } from '../accounts/account.ts';
import { testWorld } from '../testWorld.ts';
import { countChange } from './boards.ts';
import { drawGames } from './games.ts';
import type { Show } from './show.ts';

/**
 * Replaced by each `begin`. The hook below ends the changes of whichever world is current when a
 * test is over.
 */
let given = testWorld();
afterEach(() => given.world.changes.end());

function begin() {
  given = testWorld();
  const { world, documents } = given;
  const entryOf = (show: Show, { id }: Account, round = 1) =>
    documents.read(`twist/tournaments/${show.id}/leaderboard/round${round}/users/${id}`);
  const namedBy = ({ id }: Account) => documents.read(`twist/users/${id}`)?.instantTournamentId;
  /** Two rounds of 5, 20 and 8 seconds; three bots are in, five have to be. */
  const open = (config: DocumentData = {}) => {
    // The play of round 1 runs from second 5 to 25, and round 2 begins at 33, so its play runs
    // from 38 to 58. The tests below rely on these numbers.
    const times = { gameRevealTimeInSeconds: 5, playTimeInSeconds: 20, leaderboardTimeInSeconds: 8 };
    const show = world.shows.open({ config: { rounds: [times, times], ...config } });
    world.shows.addBots(show, 3);
    return show;
  };
  return { ...given, entryOf, namedBy, open };
}

/**
 * Reads the ledger rather than the boards, so it shows what was really paid. The filter by show is
 * needed because the same bots can win in other tournaments too.
 */
const prizesIn = (show: Show) =>
  [...show.players.keys()]
    .flatMap((userID) => given.world.ledger.lines(userID))
    .filter(({ type, data }) => type === 'twist_tournament_reward' && data.tournamentID === show.id);

test('joining takes the fee once, names the show in the document, and leaving gives all back', () => {
  const { world, rich, newcomer, purse, namedBy, open } = begin();
  const before = purse(rich);
  const show = open();
  // The second call finds the player in the show and returns before any fee is booked, hence the
  // same id and a single charge.
  const join = () => world.shows.join(rich, { tournamentID: show.id });
  expect([join().id, join().id, namedBy(rich)]).toEqual([show.id, show.id, show.id]);
  expect(purse(rich)).toEqual([39, 41, 100, 800, 0]);
  // The seeded quick show is another one of the instant kind, and a player may be in only one of
  // each kind.
  expect(() => world.shows.join(rich, { configID: 'quick' })).toThrow('already part');
  expect(() => world.shows.join(newcomer, { tournamentID: show.id })).toThrow('Add ₹10');
  // Leaving works because only four of the five needed players are in. With a fifth it would be
  // refused.
  world.shows.leave(rich, show.id);
  expect([purse(rich), namedBy(rich)]).toEqual([before, null]);
});

/** Both accounts are in, and the first reveal begins. */
function started(config?: DocumentData) {
  const world = begin();
  const { rich, newcomer, pass } = world;
  // 5000 paise are 50 rupees, enough for the usual fee of 10. Without them the newcomer could not
  // join, as the test above shows.
  world.world.ledger.book(newcomer.id, [{ paise: 5000, wallet: 'deposit', type: 'deposit' }]);
  const show = world.open(config);
  for (const account of [rich, newcomer]) world.world.shows.join(account, { tournamentID: show.id });
  // The second person is the fifth player, which sets the start ten seconds ahead. The two steps
  // check that it comes neither earlier nor later.
  pass(9.9);
  expect(show.record.startsAt).toBeNull();
  pass(0.1);
  const startsAt = show.record.startsAt!.epochMilliseconds;
  const score = (account: Account, increment: number, seconds: number, round = 1, phone = 'own') => {
    // The time of an answer is counted in the show's own time, without pauses. That matters in the
    // test of the pause, where the clock is a minute ahead of it.
    const at = microsOf(startsAt + seconds * 1000);
    return countChange(world.world, show, account.id, { round, increment, at, phone });
  };
  return { ...world, show, score };
}

test('a change counts once, and only if its answer was given during the play', () => {
  const { rich, show, score, entryOf, pass } = started();
  pass(26);
  // The board of round 2 is there with zero points while round 1 is still on.
  expect(entryOf(show, rich, 2)).toMatchObject({ score: 0, rewardGiven: false });
  // The second call repeats the time of the first, so it is accepted but adds nothing: 5 + 2 = 7.
  // The answer of second 5.5 counts although it arrives after a later one.
  expect([score(rich, 5, 6), score(rich, 5, 6), score(rich, 2, 5.5)]).toEqual([true, true, true]);
  // Second 4.9 is still the reveal, 25 is already past the end of the play, and second 6 does not
  // belong to round 2.
  expect([score(rich, 9, 4.9), score(rich, 9, 25), score(rich, 9, 6, 2)]).toEqual([false, false, false]);
  expect(entryOf(show, rich)).toMatchObject({ score: 7 });
  pass(4);
  // The board closes at second 30, five seconds after the play. From then on new answers are
  // turned down, while a repeat of a counted one is still confirmed.
  expect([score(rich, 9, 7), score(rich, 5, 6)]).toEqual([false, true]);
  expect(entryOf(show, rich)).toMatchObject({ score: 7 });
});

test('the documents of a new board follow one by one, but for who has left meanwhile', () => {
  const { world, rich, show, entryOf, pass } = started();
  const written = () => [...show.players.values()].filter((account) => entryOf(show, account)).length;
  // The board in memory has all five entries at once, but only one document is written at the
  // moment of the start.
  expect([written(), show.rounds[0]!.entries.size]).toEqual([1, 5]);
  // Only staff may leave after the start, so the tag is needed for the next line.
  rich.tags = ['twist_admin'];
  world.shows.leave(rich, show.id);
  pass(0.1);
  // Four players are left and all have documents. The write still due for the one who left must
  // not bring the entry back.
  expect([written(), entryOf(show, rich)]).toEqual([4, undefined]);
});

test('one phone of a player counts in a round, whatever its token is', () => {
  const { world, rich, score, entryOf, show, pass } = started();
  const { sessions } = world;
  const first = sessions.begin(rich.id, 'first');
  const tokens = [
    first,
    sessions.refresh(first.refreshToken),
    sessions.begin(rich.id, 'first'),
    sessions.begin(rich.id, 'second'),
  ];
  const [own, renewed, again, other] = tokens.map(({ accessToken }) => sessions.use(accessToken)!.phone);
  pass(10);
  // A renewed token and a new session with the same phone both count as that phone. The increments
  // 1, 2 and 4 make each sum tell which calls counted.
  expect([score(rich, 1, 6, 1, own), score(rich, 2, 7, 1, renewed), score(rich, 4, 8, 1, again)]).toEqual([
    true,
    true,
    true,
  ]);
  expect(() => score(rich, 7, 9, 1, other)).toThrow('You are playing on another phone');
  expect(entryOf(show, rich)).toMatchObject({ score: 7 });
  pass(30);
  // Second 39 lies in the play of round 2. The phone is bound for one round only, so the second
  // phone may play this one.
  expect(score(rich, 1, 39, 2, other)).toBe(true);
});

test('points count if there was time for them, also when those of a whole round come together', () => {
  const { rich, newcomer, score, entryOf, show, pass } = started({ gameIds: ['colorClash', 'pikPick'] });
  pass(8);
  // The clock stands at second 8. An answer 2.1 seconds ahead of it is refused, while one 1.9
  // seconds ahead passes.
  expect(() => score(rich, 1, 10.1)).toThrow('clock');
  // By `mostPoints`, 4.9 seconds of colorClash allow 10 * (1 + 35) = 360 points, so 300 fit.
  // Another 300 would make 600.
  expect(score(rich, 300, 9.9)).toBe(true);
  expect(() => score(rich, 300, 8)).toThrow('fast');
  pass(20);
  expect(() => score(newcomer, 1_000_000_000, 24)).toThrow('fast');
  // At second 24 the play has lasted 19 seconds, which allows 10 * (1 + 135) = 1360 points, so 900
  // in one change are possible.
  expect(score(newcomer, 900, 24)).toBe(true);
  expect([rich, newcomer].map((account) => entryOf(show, account)?.score)).toEqual([300, 900]);
});

test('the best of a round win its prizes, once, and the show lets its players go', () => {
  const { world, rich, show, score, purse, pass, namedBy } = started({
    gameIds: ['colorClash'],
    rounds: [
      {
        gameRevealTimeInSeconds: 30,
        playTimeInSeconds: 60,
        leaderboardTimeInSeconds: 30,
        rankRewardInfo: [{ minRank: 1, maxRank: 1, amount: 40 }],
      },
    ],
  });
  // Taken after the fee was paid, so the prize is the only difference left at the end.
  const before = purse(rich);
  pass(60);
  score(rich, 999, 59);
  // The play ends at second 90 and the board closes at 95. The clock stops at 94.9 first, to show
  // that nothing is paid before.
  pass(34.9);
  expect(prizesIn(show)).toEqual([]);
  pass(0.1);
  expect(prizesIn(show)).toMatchObject([{ userID: rich.id, paise: 4000, data: { round: 1, rank: 1 } }]);
  // The round is over at second 120, and the document names the show for 30 seconds more. The name
  // is still there at 149.9 and gone at 150.
  pass(54.9);
  expect(namedBy(rich)).toBe(show.id);
  pass(0.1);
  expect([namedBy(rich), purse(rich)[3]]).toEqual([null, before[3]! + 40]);
  expect(prizesIn(show)).toHaveLength(1);
  expect(world.shows.join(rich, { configID: 'quick' })).not.toBe(show);
});

test('a pause stops bots and boards, and the time goes on where it stood', () => {
  const { world, rich, show, score, entryOf, pass } = started();
  const scores = () => [...show.players.values()].map((account) => entryOf(show, account)?.score);
  pass(10);
  world.shows.pause(show);
  const before = scores();
  pass(60);
  expect(scores()).toEqual(before);
  // The answer was given at second 9, before the pause at 10, so it counts even while the show
  // stands still.
  expect(score(rich, 3, 9)).toBe(true);
  world.shows.resume(show);
  expect(show.record).toMatchObject({ pausedAt: null, offset: 60_000 });
  // The clock is now 89 seconds past the start, but the show is at 29. Second 24 is within the
  // play, 26 is not, and one second later the board closes and pays.
  pass(19);
  expect([score(rich, 3, 24), score(rich, 3, 26)]).toEqual([true, false]);
  expect(prizesIn(show)).toEqual([]);
  pass(1);
  expect(prizesIn(show).length).toBeGreaterThan(0);
});

test('nobody looks on for ten minutes, and the shows have run all the same', () => {
  const { world, pass } = begin();
  const seen = new Set<Show>();
  const scheduled = () => world.shows.all().filter(({ record }) => record.scheduled);
  for (const show of scheduled()) seen.add(show);
  pass(290);
  for (const show of scheduled()) seen.add(show);
  // A mega show starts at most 300 seconds after seeding, plays four rounds of a minute and ends
  // 30 seconds later. After 600 seconds the first one is certainly through.
  pass(310);
  // The set keeps the show itself, because a show with bots alone is taken out of `all()` at its
  // end.
  const [first] = seen;
  const [board] = first!.rounds;
  const points = [...board!.entries.values()].map(({ score }) => score ?? 0);
  expect(Math.max(...points) - Math.min(...points)).toBeGreaterThan(50);
  for (const [index, round] of first!.record.config.rounds.entries()) {
    const promised = round.rankRewardInfo.reduce(
      (sum, { minRank, maxRank, amount }) => sum + Number(amount) * (maxRank - minRank + 1),
      0,
    );
    const paid = prizesIn(first!)
      .filter(({ data }) => data.round === index + 1)
      .reduce((sum, { paise }) => sum + paise, 0);
    // Both sums are in paise. The second check keeps a round with no prizes at all from passing as
    // 0 equals 0.
    expect([paid, paid > 0]).toEqual([promised, true]);
  }
});

test('somebody who joins the quick show plays within half a minute', () => {
  const { world, rich, pass } = begin();
  const show = world.shows.join(rich, { configID: 'quick' });
  // One bot joins each second, so the fifth player is in after 4 seconds and the show starts at
  // 14.
  pass(30);
  expect(show.record.startsAt).not.toBeNull();
  expect(() => world.shows.join(given.newcomer, { tournamentID: show.id })).toThrow('has begun');
  // A quick show that starts opens its successor, so there is one to join again.
  expect(world.shows.all().some(({ record }) => record.configId === 'quick' && !record.startsAt)).toBe(true);
});

test('the pool of 72 rupees is shared out whole, and follows each player', () => {
  const { rich, world } = begin();
  const show = world.shows.open({
    config: { entryFee: 20, minPlayersToStart: 4, rounds: [{}, {}, {}, {}] },
  });
  const paid = () =>
    show.record.config.rounds
      .flatMap(({ rankRewardInfo }) => rankRewardInfo)
      .reduce((sum, { minRank, maxRank, amount }) => sum + toRupees(amount) * (maxRank - minRank + 1), 0);
  world.shows.addBots(show, 4);
  // Four players at 20 rupees, less a tenth, make 72. Three rounds pay 12 each and the last pays
  // 19 + 10 + 7 = 36. Rounding leftovers go to the first place, so nothing is lost.
  expect(paid()).toBe(72);
  // A show opened without a plan has its own id as configuration id, so it can be joined by that
  // too.
  world.shows.join(rich, { configID: show.id });
  expect(paid()).toBe(90);
});

test('games are drawn when a show begins, none twice, none that staff have switched off, and more often those that many like', () => {
  const drawn = (likes: readonly GameCategory[]) =>
    Array.from({ length: 200 }, (_, place) => drawGames(String(place), Array(9).fill(likes), 1)[0]);
  const cricket = (games: readonly unknown[]) => games.filter((game) => game === 'cricketShot').length;
  // Nine players who like one of its kinds give a game ten lots instead of one.
  expect(cricket(drawn(['cricket']))).toBeGreaterThan(2 * cricket(drawn(['colors'])));
  const switches = { colorClash: { sandbox: true }, cricketShot: { sandbox: false } };
  const known = drawGames('1', [], 20, switches);
  expect([known.includes('colorClash'), known.includes('cricketShot')]).toEqual([false, true]);
  const { show } = started();
  const { gameIds, rounds } = show.record.config;
  // `started` names no games, so these were drawn at the start: one for each of the two rounds,
  // both different.
  expect([new Set(gameIds).size, gameIds.length]).toEqual([rounds.length, rounds.length]);
});

test('at every moment of three days there are shows soon, in some hours and in two days', () => {
  const { world, pass } = begin();
  for (let hour = 0; hour < 72; hour += 3) {
    const hours = world.shows
      .all()
      .filter(({ record }) => record.scheduled && !record.startsAt)
      .map(({ record }) => (record.scheduledStartsAt!.epochMilliseconds - world.now()) / 3_600_000);
    // The three plans cover one span each. The next start is at most 5 minutes away for the first,
    // 2 to 8 hours for the second and 30 to 54 hours for the third.
    expect([
      hours.some((left) => left < 1),
      hours.some((left) => left > 1 && left < 12),
      hours.some((left) => left > 24),
    ]).toEqual([true, true, true]);
    // Three hours pass in one jump, so this also tries how the plans catch up.
    pass(3 * 3600);
  }
});
