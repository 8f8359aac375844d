import type { Account } from '../accounts/account.ts';
import type { World } from '../world.ts';

export const botNames =
  'Aarav Diya Vihaan Anaya Arjun Myra Reyansh Kiara Krish Saanvi Dev Pari Rohan Tara Yash Nila'.split(' ');

/**
 * The bots that play against the accounts. All are made at the start, so that later ids do not depend on how many
 * play.
 */
export const addBots = ({ accounts }: World): Account[] =>
  Array.from({ length: 250 }, (_, place) =>
    accounts.add({
      username: `${botNames[place % botNames.length]}${Math.floor(place / botNames.length) + 1}`,
      isLead: place % 50 === 0,
      primeStatus: place % 7 === 0 ? 'prime' : 'non_prime',
    }),
  );
