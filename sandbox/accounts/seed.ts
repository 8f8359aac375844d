import type { World } from '../world.ts';
import type { Account } from './account.ts';

/** The number of one of the accounts that are always there, counted from 1. */
export const phoneOf = (place: number): string => `+91900000000${place}`;
export const FIRST_ACCOUNT = phoneOf(1);
export const ORGANISER = phoneOf(3);

const knownPlayer = {
  gameTitleID: '2',
  fingerprint: 'seeded',
  signUpRewardClaimed: true,
} satisfies Partial<Account>;

/** The accounts that are always there. */
export function seedAccounts(world: World): void {
  // They have been here before, and today.
  const flags = {
    hasSeenLanguageSelector: true,
    hasSeenSignUpBonusPopup: true,
    dailyRewardsPopupLastSeen: new Date(world.now()).toISOString(),
  };
  const known: Partial<Account>[] = [
    {
      about: 'Verified, with money and a history',
      username: 'Kabir',
      panNumber: 'ABCDE1234F',
      primeStatus: 'prime',
    },
    {
      about: 'Not verified, no device bound, no question answered',
      username: 'Meera',
      fingerprint: null,
      flags: {},
    },
    {
      about: 'Organises tournaments; friends join with ABC123',
      username: 'Ishaan',
      panNumber: 'FGHIJ5678K',
      referralCode: 'ABC123',
    },
    { about: 'Staff', username: 'Zoya', panNumber: 'KLMNO9012P', tags: ['twist_admin'], isLead: true },
    { about: 'Refused on this device', username: 'Farhan', deviceRefusal: 'another account' },
  ];
  for (const [place, account] of known.entries())
    world.accounts.add({ ...knownPlayer, flags, phoneNumber: phoneOf(place + 1), ...account });
}
