/*
 * Lists the app's own pages by name, with their paths and, for some, the import of their screen.
 * `satisfies` checks the rows against `PageRows`, while `as const` keeps their literal types.
 */
import type { PageRows } from '../navigation/pages.ts';
import { optionalText } from '../navigation/paramKinds.ts';

/** What the app itself shows, whichever features it has. */
export const appPages = {
  splash_widget: {
    path: '/splashWidget',
    transition: 'none',
    // The import starts only when `load` is called, not when this table is read.
    load: () => import('./SplashLoadingView.tsx'),
  },
  tabs_unsupported: { path: '/tabsUnsupported', load: () => import('./UnsupportedDevice.tsx') },
  bad_network: { path: '/badNetwork', load: () => import('./NoInternet.tsx') },
  userLoadFailure: { path: '/userLoadFailure', load: () => import('./UserLoadFailure.tsx') },
  network_error: { path: '/networkErrorScreen' },
  payload: { path: '/payloadScreen', params: { payload: optionalText } },
  downloadApp: { parent: 'home', path: 'downloadApp', isLinkable: true },
  releaseNotes: { parent: 'downloadApp', path: 'releaseNotes' },
} as const satisfies PageRows;
