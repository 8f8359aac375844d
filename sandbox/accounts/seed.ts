import type { World } from '../world.ts';
import type { Account } from './account.ts';
import { FARHAN, ISHAAN, KABIR, MEERA, ZOYA } from './players.ts';

const knownPlayer = {
  gameTitleID: '2',
  fingerprint: 'seeded',
  signUpRewardClaimed: true,
} satisfies Partial<Account>;

/** The accounts that are always there. */
export function seedAccounts(world: World): void {
  // No welcome popups: these players know the app and have seen today's reward.
  const flags = {
    hasSeenLanguageSelector: true,
    hasSeenSignUpBonusPopup: true,
    dailyRewardsPopupLastSeen: new Date(world.now()).toISOString(),
  };
  const known: Partial<Account>[] = [
    {
      about: 'Verified, with money and a history',
      username: 'Kabir',
      phoneNumber: KABIR,
      panNumber: 'ABCDE1234F',
      primeStatus: 'prime',
    },
    {
      about: 'Not verified, no device bound, no question answered',
      username: 'Meera',
      phoneNumber: MEERA,
      fingerprint: null,
      flags: {},
    },
    {
      about: 'Organises tournaments; invites friends with ABC123',
      username: 'Ishaan',
      phoneNumber: ISHAAN,
      panNumber: 'FGHIJ5678K',
      referralCode: 'ABC123',
    },
    {
      about: 'Staff',
      username: 'Zoya',
      phoneNumber: ZOYA,
      panNumber: 'KLMNO9012P',
      tags: ['twist_admin'],
      isLead: true,
    },
    {
      about: 'Refused on this device',
      username: 'Farhan',
      phoneNumber: FARHAN,
      deviceRefusal: 'another account',
    },
  ];
  for (const account of known) world.accounts.add({ ...knownPlayer, flags, ...account });
}
