/*
 * Checks `lockOver` against the places where a player can be while the lock is due, from the start
 * of the app to a page opened by a link.
 */
import { expect, test } from 'vitest';
import type { PageName, ParamTexts } from '../../navigation/pages.ts';
import { LANGUAGE_SHEET } from '../../user/language/languageQuestion.ts';
import { type LockOver, lockOver } from './lockOver.ts';

/**
 * A text, not a boolean, because page parameters are texts and `lockOver` compares with 'true'.
 */
const NEW = { onboarding: 'true' };

// Pages stand from the first to the one on top. Left out, `needs` is false, and there is no open
// layer.
test.each<[string, readonly PageName[], { params?: ParamTexts; layer?: string; needs?: boolean }, LockOver]>([
  ['the app starts', ['splash_widget'], {}, 'nothing'],
  ['a code is checked', ['signIn', 'otp'], {}, 'nothing'],
  ['a friend has sent the player', ['referralCrowning'], {}, 'nothing'],
  ['a new player chooses a name', ['home', 'set_username'], { params: NEW }, 'nothing'],
  ['a known player chooses another name', ['home', 'set_username'], {}, 'app'],
  ['home opens', ['home'], {}, 'app'],
  ['home will ask for the language', ['home'], { needs: true }, 'taps'],
  ['home asks for the language', ['home'], { needs: true, layer: LANGUAGE_SHEET }, 'nothing'],
  ['a fee is about to be paid on home', ['home'], { needs: true, layer: 'a drawer' }, 'app'],
  ['a link has opened a contest', ['home', 'tournament'], { needs: true }, 'app'],
  ['a link has covered the languages', ['home', 'tournament'], { needs: true, layer: LANGUAGE_SHEET }, 'app'],
])('%s', (_, names, { params = {}, layer, needs = false }, over) => {
  // All pages get the same parameters, which does no harm: `lockOver` reads only those of the top
  // page.
  const pages = names.map((name) => ({ name, params }));
  const layers = layer ? [{ name: layer }] : [];
  expect(lockOver({ pages, layers, needsLanguage: needs })).toBe(over);
});
