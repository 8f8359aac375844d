import { expect, test } from 'vitest';
import { DAY_MS } from '../../src/value/moment.ts';
import { testWorld } from '../testWorld.ts';
import { rewards } from './calendars.ts';

function begin() {
  const { world, newcomer, pass } = testWorld();
  const { calendars } = world;
  return {
    ...{ world, newcomer, calendars },
    visit: () => calendars.visit(newcomer.id),
    collect: (day: number) => calendars.collect(newcomer.id, calendars.idOf(newcomer.id, rewards[day - 1]!)),
    passDays: (days: number) => pass((days * DAY_MS) / 1000),
  };
}

test('the first request of a day unlocks one reward, and what is not collected waits', () => {
  const { world, newcomer, calendars, visit, collect, passDays } = begin();
  visit();
  visit();
  expect(calendars.of(newcomer.id).reached).toBe(1);
  passDays(3);
  visit();
  expect(calendars.of(newcomer.id).reached).toBe(2);
  expect(() => collect(3)).toThrow('still locked');
  collect(2);
  collect(1);
  expect(() => collect(1)).toThrow('reward already claimed');
  expect(() => calendars.collect(newcomer.id, 'of-somebody-else')).toThrow('not a reward of yours');
  expect(world.ledger.lines(newcomer.id).map(({ paise, type, data }) => [paise, type, data.reason])).toEqual([
    [500, 'claim_loot_box_reward', 'daily_login_reward'],
    [1000, 'claim_loot_box_reward', 'daily_login_reward'],
  ]);
});

test('a new calendar begins the day after the last reward was collected', () => {
  const { newcomer, calendars, collect, passDays } = begin();
  calendars.set(newcomer.id, 28);
  passDays(2);
  expect(calendars.of(newcomer.id).reached).toBe(28);
  collect(28);
  expect(calendars.todays(newcomer.id)).toMatchObject({ reward: { day: 28 }, isCollected: true });
  passDays(1);
  expect(calendars.todays(newcomer.id)).toMatchObject({ reward: { day: 1 }, isCollected: false });
});
