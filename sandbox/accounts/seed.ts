import type { World } from '../world.ts';

/** The accounts that are always there, by what they are for. */
export function seedAccounts({ accounts }: World): void {
  accounts.add({ phoneNumber: '+919000000001', username: 'Kabir', hasKyc: true, primeStatus: 'prime' });
  accounts.add({ phoneNumber: '+919000000002', username: 'Meera' });
  accounts.add({ phoneNumber: '+919000000003', username: 'Ishaan', hasKyc: true, tags: ['organiser'] });
  accounts.add({ phoneNumber: '+919000000004', username: 'Zoya', hasKyc: true, tags: ['staff'] });
  accounts.add({ phoneNumber: '+919000000005', username: 'Farhan' });
}
