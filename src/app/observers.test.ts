/*
 * Checks which way the phone is held for a page, alone or under a popup, with the contest setting
 * off and on.
 */
import { expect, test } from 'vitest';
import type { PopupName, RouteName } from '../navigation/routes.ts';
import { openPage } from '../navigation/stack.ts';
import { orientationFor } from './observers.ts';

// `home` stays upright with the setting on, so under `joinTwistContestPopup` the landscape comes
// from the popup. `tournament` turns only with the setting.
test.each<[RouteName, PopupName | undefined, boolean, string]>([
  ['home', undefined, true, 'portrait'],
  ['gameHome', undefined, false, 'landscape'],
  ['gameHome', 'howToPlayPopup', false, 'landscape'],
  ['home', 'joinTwistContestPopup', false, 'landscape'],
  ['home', 'skillCheckPopup', true, 'portrait'],
  ['tournament', undefined, false, 'portrait'],
  ['tournament', undefined, true, 'landscape'],
  ['contestTransparencyScreen', undefined, false, 'landscape'],
])('%s under %s, contests turned: %s', (name, popup, turnsContests, orientation) => {
  const page = openPage({ name, params: {} });
  const change = { how: 'push', name: popup ?? name, isLayer: popup !== undefined, page } as const;
  expect(orientationFor(change, turnsContests)).toBe(orientation);
});
