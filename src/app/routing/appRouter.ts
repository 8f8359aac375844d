/*
 * Builds the router from the page table, the decision function and the observer, publishes it,
 * starts it at the address the app was opened with, and then ties it to later changes and to the
 * browser history.
 */
import { provider } from '../../container/providers.ts';
import { pagesBeforeReload, syncHistory } from '../../navigation/browserHistory.ts';
import { openRouterProvider } from '../../navigation/navigation.ts';
import { createRouter } from '../../navigation/router.ts';
import { platformProvider } from '../../platform/platform.ts';
import { hasRoleProvider } from '../../user/roles.ts';
import { appDataLoaderNotifierProvider } from '../start/appData.ts';
import { pages } from './allPages.ts';
import { createDecide } from './decide.ts';
import { isTabletProvider } from './isTablet.ts';
import { createRouterObserver } from './routerObserver.ts';
import { prepareScreen } from './screenLoader.ts';

/** The one router of the app. When something changes on which the first page depends, it checks the top page again. */
export const appRouterProvider = provider(
  'appRouterProvider',
  (ref) => {
    const opened = location.pathname + location.search;
    // `isPlaying` reads `router` inside its own initializer, so it must not be called before
    // `createRouter` has returned.
    const router = createRouter({
      pages,
      waiting: 'splash_widget',
      home: 'home',
      decide: createDecide(ref, { opened, isPlaying: () => router.mustStay() }),
      hasRole: (role) => ref.read(hasRoleProvider({ role })),
      observe: createRouterObserver(ref),
      leave: () => ref.read(platformProvider).appLife.leave(),
      prepare: prepareScreen,
      beforeReload: pagesBeforeReload(opened),
    });
    // Set before `start`, so that whatever reads the provider during the start finds this router.
    ref.notifier(openRouterProvider).state = router;
    router.start(opened);
    // Without data `redirect` answers with the splash, so it takes a refresh to get any further.
    ref.listen(appDataLoaderNotifierProvider, router.refresh);
    ref.listen(isTabletProvider, router.refresh);
    ref.onDispose(syncHistory(router));
    return router;
  },
  { keepAlive: true, belongsTo: 'phone' },
);
