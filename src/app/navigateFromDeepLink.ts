/*
 * Turns a link into a place, records that place as the opened route and has the router visit it. A
 * failure on the way is reported, not thrown to the caller.
 */
import type { Ref } from '../container/ref.ts';
import { openedRouteProvider } from '../navigation/openedRoute.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { appRouterProvider } from './appRouter.ts';
import { placeOfLink } from './deepLinks.ts';

/** Opens a link that arrives while the app runs. Without a user it is nobody's. */
export function navigateFromDeepLink(ref: Pick<Ref, 'read' | 'notifier'>, link: string): void {
  if (!ref.read(appDataLoaderNotifierProvider)?.currUser) return;
  try {
    const place = placeOfLink(link);
    if (!place) return;
    ref.notifier(openedRouteProvider).state = place;
    // `fromDeepLink` comes last in the spread, so it wins over a parameter of that name in the
    // link.
    ref.read(appRouterProvider).visit({ ...place, params: { ...place.params, fromDeepLink: 'true' } });
  } catch (error) {
    reportFailure(ref, 'following a link', error);
  }
}
