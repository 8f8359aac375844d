import type { World } from '../world.ts';
import type { Account } from './account.ts';

/** The account that a command means by its phone number. */
export function accountWithPhone(world: World, phone: unknown): Account {
  const account = world.accounts.withPhone(String(phone));
  if (!account) throw new Error(`Nobody has the number ${phone}`);
  return account;
}
