import type { Ref } from '../container/ref.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { appRouterProvider } from './appRouter.ts';
import { deepLinkRouteFromUri, placeOfLink } from './deepLinks.ts';

/** Opens a link that arrives while the app runs. Without a user it is nobody's. */
export function navigateFromDeepLink(ref: Pick<Ref, 'read'>, link: string): void {
  const user = ref.read(appDataLoaderNotifierProvider)?.currUser;
  const wanted = user && deepLinkRouteFromUri(link);
  if (!wanted) return;
  try {
    const place = placeOfLink(wanted, user);
    ref.read(appRouterProvider).visit({ ...place, params: { ...place.params, fromDeepLink: 'true' } });
  } catch (error) {
    reportFailure(ref, `while navigating from deep link to ${wanted.route}`, error);
  }
}
