import type { World } from '../world.ts';
import type { Account } from './account.ts';

const knownPlayer = {
  gameTitleID: '2',
  fingerprint: 'seeded',
  signUpRewardClaimed: true,
} satisfies Partial<Account>;

/** The accounts that are always there, by what they are for. */
export function seedAccounts({ accounts }: World): void {
  const known: Partial<Account>[] = [
    { username: 'Kabir', panNumber: 'ABCDE1234F', primeStatus: 'prime' },
    // Has proved nothing yet, and has never bound a device.
    { username: 'Meera', fingerprint: null },
    // Organises contests.
    { username: 'Ishaan', panNumber: 'FGHIJ5678K', referralCode: 'ABC123' },
    { username: 'Zoya', panNumber: 'KLMNO9012P', tags: ['twist_admin'] },
    { username: 'Farhan', deviceRefusal: 'another account' },
  ];
  for (const [place, account] of known.entries())
    accounts.add({ ...knownPlayer, phoneNumber: `+91900000000${place + 1}`, ...account });
}
