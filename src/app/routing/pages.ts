import type { PageRows } from '../../navigation/pages.ts';

/** What the app itself shows, whichever features it has. */
export const appPages = {
  // Its screen comes with the first script.
  splash_widget: { path: '/splashWidget', transition: 'none' },
  tabs_unsupported: { path: '/tabsUnsupported', load: () => import('../covers/UnsupportedDevice.tsx') },
  bad_network: { path: '/badNetwork', load: () => import('../covers/NoInternet.tsx') },
  userLoadFailure: { path: '/userLoadFailure', load: () => import('../covers/UserLoadFailure.tsx') },
  // These have no page: a guard shows the lost network, and a tap on a notification acts at once.
  network_error: { path: '/networkErrorScreen', leadsTo: ['home', {}] },
  payload: { path: '/payloadScreen', leadsTo: ['home', {}] },
} as const satisfies PageRows;
