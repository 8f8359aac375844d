import { afterEach, expect, test } from 'vitest';
import type { Account } from '../accounts/account.ts';
import { contestID } from '../contests/plans.ts';
import { testWorld } from '../testWorld.ts';
import { foulOf } from './fouls.ts';

let given = testWorld();
afterEach(() => {
  given.world.changes.end();
});

/** A running contest with the first account in it, one who cheats and one who does not. */
function begin() {
  given = testWorld();
  const { world, rich } = given;
  const contest = world.contests.get(contestID('joined'));
  given.pass(30 * 60);
  const withPoints = world.contests.standings(contest).filter(({ points }) => points > 0);
  const find = (cheats: boolean) =>
    withPoints.find(
      ({ player }) => player.account !== rich && Boolean(foulOf(contest, player.account)) === cheats,
    )?.player as (typeof withPoints)[number]['player'];
  const verdictFor = (viewer: Account, { account }: typeof cheat) =>
    world.fairPlay.reportsOf(viewer, contest).find(({ reportedId }) => reportedId === account.id)
      ?.possibleReviewCase;
  const cheat = find(true);
  return { ...given, contest, cheat, fair: find(false), verdictFor };
}

test('only players of a contest report each other, and only for points', () => {
  const { world, contest, rich, newcomer, cheat } = begin();
  const pointless = world.accounts.add({});
  world.contests.addPlayer(contest, pointless, { games: [] });
  const report = (reporter: Account, id: string) => () =>
    world.fairPlay.report(reporter, contest, id, 'hacking');
  expect(report(newcomer, cheat.account.id)).toThrow('Only players of this tournament');
  expect(report(rich, rich.id)).toThrow('yourself');
  expect(report(rich, newcomer.id)).toThrow('not in this tournament');
  expect(report(rich, pointless.id)).toThrow('no points');
});

test('the review answers each report, throws out who cheats, and is over before prizes are paid', () => {
  const { world, contest, rich, pass, cheat, fair, verdictFor } = begin();
  for (const { account } of [cheat, fair, cheat]) world.fairPlay.report(rich, contest, account.id, 'hacking');
  expect(world.fairPlay.reportsOf(rich, contest)).toHaveLength(2);
  expect(world.fairPlay.reportsOf(fair.account, contest)).toEqual([]);
  expect(verdictFor(rich, cheat)).toBeNull();
  const ranks = () =>
    new Map(world.contests.standings(contest).map(({ player, rank }) => [player.account.id, rank]));

  world.contests.setState(contest, 'in_review');
  const before = ranks();
  pass((contest.reviewEndsAt - contest.endsAt) / 1000 - 1);
  expect(contest.state).toBe('in_review');
  expect([verdictFor(rich, cheat), verdictFor(rich, fair)]).toEqual([
    { verdict: 'bad' },
    { verdict: 'good' },
  ]);
  const cheats = [...contest.players.values()].filter(({ account }) => foulOf(contest, account));
  expect(cheats.every(({ disqualification }) => disqualification)).toBe(true);
  expect(ranks().get(cheat.account.id)).toBeGreaterThan(before.get(cheat.account.id) as number);

  pass(2);
  expect(contest.state).toBe('done');
  expect(cheats.map(({ reward }) => reward)).toEqual(cheats.map(() => 0));
  const other = [...contest.players.values()].find(
    ({ account, disqualification }) => !disqualification && account !== rich && account !== fair.account,
  ) as typeof fair;
  world.fairPlay.report(rich, contest, other.account.id, 'smurfing');
  expect(verdictFor(rich, other)).toEqual({ verdict: 'good' });
});
