import { HOUR_MS } from '../../src/value/moment.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { ISHAAN } from '../accounts/players.ts';
import type { World } from '../world.ts';

const NAMES =
  'Meera.R jaspal_77 Dev Anjali ravi_k Sunny Pooja99 Imran Tanvi raju_bhai Kiran Nisha Arjun07 Simran Vikram Leela Harish Bala Gopi Sana Mohit Rekha Yash';

/** The player with the code ABC123 has friends at every step, and has spent the money for them. */
export function seedFriends(world: World): void {
  const host = accountWithPhone(world, ISHAAN);
  const now = world.now();
  for (const [place, username] of NAMES.split(' ').entries()) {
    const at = now - (30 * 24 - place * 24) * HOUR_MS;
    const account = world.accounts.add({ username, createdAt: at });
    world.friends.join(account, host, at);
    if (place % 2 === 0) world.friends.reachStep(account.id, 'first_tournament_played', at);
    if (place % 3 === 0) world.friends.reachStep(account.id, 'first_deposit_made', at);
    if (place % 5 === 4) world.friends.setReminder(account.id, now + (place / 2) * HOUR_MS);
  }
  const { bonus } = world.ledger.balances(host.id);
  world.ledger.book(host.id, [{ type: 'bonus_expired', wallet: 'bonus', paise: -bonus }], {}, now - HOUR_MS);
}
