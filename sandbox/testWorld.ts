import { vi } from 'vitest';
import type { Account } from './accounts/account.ts';
import { accountWithPhone } from './accounts/accountWithPhone.ts';
import { KABIR } from './accounts/players.ts';
import { Clock } from './clock.ts';
import { Sandbox } from './sandbox.ts';
import { World } from './world.ts';

/** The seeded world on a clock that stands still until the test lets time pass. */
export function testWorld() {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-03-10T06:30:00Z') });
  const clock = new Clock();
  const config = new Map([['tds_in_withdrawal', 'true']]);
  const { phone, documents } = new Sandbox();
  const world = new World(clock, phone, (key) => config.get(key), documents);
  return {
    world,
    documents,
    config,
    rich: accountWithPhone(world, KABIR),
    newcomer: world.accounts.add({ phoneNumber: '+919000012345' }),
    pass(seconds: number): void {
      clock.move(seconds * 1000);
      world.events.play();
    },
    /** Rupees, in the order bonus, deposit bonus, deposit, winnings, earnings. */
    purse({ id }: Account): number[] {
      return Object.values(world.ledger.balances(id)).map((paise) => paise / 100);
    },
  };
}
