import type { Sentence } from '../services/language/localization.ts';

const MAX_LETTERS = 12;

/** What the field keeps of what is typed or pasted. */
export const keepNameSigns = (typed: string): string =>
  typed.replace(/[^a-zA-Z0-9]/g, '').slice(0, MAX_LETTERS);

/** Why a name cannot be sent. Everything else is for the backend to say. */
export function usernameFault(name: string): Sentence | undefined {
  if (name === '') return ['editUserScreen.nameEmpty'];
  // Such names are given automatically, until the player has chosen one.
  return /Gamer[0-9]{4}/.test(name) ? ['editUserScreen.nameInvalid', name] : undefined;
}
