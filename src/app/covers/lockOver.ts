import type { OpenLayer } from '../../navigation/openLayers.ts';
import type { OpenPage } from '../../navigation/stack.ts';
import { LANGUAGE_SHEET } from '../../user/language/languageQuestion.ts';

interface Place {
  /** From the first page to the one on top. */
  readonly pages: readonly Pick<OpenPage, 'name' | 'params'>[];
  readonly layers: readonly Pick<OpenLayer, 'name'>[];
  /** The player has still to be asked for their language. */
  readonly needsLanguage: boolean;
}

/**
 * How the account lock lies over the app while it is due: not yet; only against taps, until home asks for the language;
 * or with its question.
 */
export type LockOver = 'nothing' | 'taps' | 'app';

export function lockOver({ pages, layers, needsLanguage }: Place): LockOver {
  const top = pages.at(-1);
  // The player is not in the app yet, or reads of a friend's reward.
  if (pages[0]?.name !== 'home') return 'nothing';
  if (top?.name === 'set_username' && top.params.onboarding === 'true') return 'nothing';
  if (!needsLanguage || pages.length > 1) return 'app';
  if (layers.length === 0) return 'taps';
  return layers.every(({ name }) => name === LANGUAGE_SHEET) ? 'nothing' : 'app';
}
