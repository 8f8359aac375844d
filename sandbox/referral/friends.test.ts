import { expect, test } from 'vitest';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { ISHAAN } from '../accounts/players.ts';
import { settleDeposit } from '../ledger/deposits.ts';
import { testWorld } from '../testWorld.ts';

test('each step of a friend pays once, and a tournament only when it begins with him in it', () => {
  const { world, rich, newcomer, pass, purse } = testWorld();
  const bonus = () => purse(rich)[0];
  const before = bonus()!;
  world.friends.join(newcomer, rich);
  expect(bonus()).toBe(before + 10);

  const contest = world.contests.all().find(({ state, plan }) => state === 'open' && !plan.hosted)!;
  world.contests.addPlayer(contest, newcomer);
  world.joins.leave(newcomer, contest.id);
  expect(bonus()).toBe(before + 10);
  world.contests.addPlayer(contest, newcomer);
  world.contests.setState(contest, 'full');
  world.contests.setState(contest, 'live');
  expect(bonus()).toBe(before + 50);

  for (const _ of [1, 2]) {
    const paise = 20_000;
    const id = world.ledger.openPayment(newcomer.id, { kind: 'deposit', paise, data: {} }, 'created');
    settleDeposit(world, world.ledger.payment(id)!, { outcome: 'paid' });
    pass(5);
  }
  expect(bonus()).toBe(before + 100);
  expect(world.friends.of(rich.id)).toMatchObject([{ rupees: 100, nextNudgeState: null }]);
});

test('a friend can be reminded once a day, and a played one then takes his next step', () => {
  const { world, rich, pass } = testWorld();
  const host = accountWithPhone(world, ISHAAN);
  const stepOf = () => world.friends.of(host.id).find(({ user }) => user.username === 'jaspal_77')!;
  const { id } = stepOf();
  expect(() => world.friends.remind(rich, id)).toThrow('your own friends');
  world.friends.remind(host, id);
  expect(() => world.friends.remind(host, id)).toThrow('already');
  pass(60);
  expect(stepOf().steps).toContain('first_tournament_played');
});
