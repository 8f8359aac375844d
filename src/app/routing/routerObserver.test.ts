/*
 * Checks which way the phone turns for a page with or without a popup over it. The page comes from
 * the real page table, so its own wish counts too: landscape wins as soon as the page or the popup
 * wants it.
 */
import { expect, test } from 'vitest';
import { contestOrientation } from '../../contests/pages.ts';
import type { OpenLayer } from '../../navigation/openLayers.ts';
import type { PageName, WantedOrientation } from '../../navigation/pages.ts';
import { openPage } from '../../navigation/stack.ts';
import { createRemoteConfig } from '../../services/config/config.ts';
import { pages } from './allPages.ts';
import { orientationFor } from './routerObserver.ts';

test.each<[PageName, WantedOrientation | undefined, boolean, string]>([
  ['home', undefined, true, 'portrait'],
  ['gameHome', undefined, false, 'landscape'],
  ['gameHome', contestOrientation, false, 'landscape'],
  ['home', 'landscape', false, 'landscape'],
  ['home', contestOrientation, true, 'landscape'],
  ['tournament', undefined, false, 'portrait'],
  ['tournament', undefined, true, 'landscape'],
])('%s under a popup that wants %s, contests turned: %s', (name, popup, turnsContests, orientation) => {
  const page = openPage(pages, { name, params: {} });
  // Without a popup, `layer` stays undefined and the page decides alone. The cast is enough
  // because `orientationFor` reads nothing but `orientation` from a layer.
  const layer = popup && ({ orientation: popup } as OpenLayer);
  const config = createRemoteConfig({ enable_contest_landscape_screen: String(turnsContests) });
  expect(orientationFor({ how: 'push', page, layer }, config)).toBe(orientation);
});
