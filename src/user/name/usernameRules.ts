import type { Sentence } from '../../services/language/localization.ts';

export const MAX_LETTERS = 12;

/** Removes characters that a name cannot have from typed or pasted text. */
export const keepNameSigns = (typed: string): string =>
  typed.replace(/[^a-zA-Z0-9]/g, '').slice(0, MAX_LETTERS);

/** Why a name cannot be sent. The server checks everything else. */
export function usernameFault(name: string): Sentence | undefined {
  if (name === '') return ['editUserScreen.nameEmpty'];
  // The server gives such names to players who have not chosen one.
  return /Gamer[0-9]{4}/.test(name) ? ['editUserScreen.nameInvalid', name] : undefined;
}
