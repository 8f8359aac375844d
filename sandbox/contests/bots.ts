import type { Account } from '../accounts/account.ts';
import type { World } from '../world.ts';

const names =
  'Aarav Diya Vihaan Anaya Arjun Myra Reyansh Kiara Krish Saanvi Dev Pari Rohan Tara Yash Nila'.split(' ');

/** Everybody who plays beside the accounts. They are all there from the start, so that later ids do not depend on them. */
export const addBots = ({ accounts }: World): Account[] =>
  Array.from({ length: 250 }, (_, place) =>
    accounts.add({
      username: `${names[place % names.length]}${Math.floor(place / names.length) + 1}`,
      isLead: place % 50 === 0,
      primeStatus: place % 7 === 0 ? 'prime' : 'non_prime',
    }),
  );
