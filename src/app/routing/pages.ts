import type { PageRows } from '../../navigation/pages.ts';

/** Pages that belong to no feature. */
export const appPages = {
  // Its screen is part of the start script.
  splash_widget: { path: '/splashWidget', transition: 'none' },
  tabs_unsupported: { path: '/tabsUnsupported', load: () => import('../covers/UnsupportedDevice.tsx') },
  bad_network: { path: '/badNetwork', load: () => import('../covers/NoInternet.tsx') },
  userLoadFailure: { path: '/userLoadFailure', load: () => import('../covers/UserLoadFailure.tsx') },
  // Addresses without a page of their own.
  network_error: { path: '/networkErrorScreen', leadsTo: ['home', {}] },
  payload: { path: '/payloadScreen', leadsTo: ['home', {}] },
} as const satisfies PageRows;
