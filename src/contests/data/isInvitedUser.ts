import { provider } from '../../container/providers.ts';
import { openedRouteProvider } from '../../navigation/openedRoute.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';

/** Whether the player has opened the app by a friend's invitation to a contest. What can wait is not shown then. */
export const isInvitedUserNotifierProvider = provider('isInvitedUserNotifierProvider', (ref) => {
  const mayShare = ref.watch(remoteConfigServiceProvider, (config) => config.getBool('enable_contest_share'));
  const opened = ref.watch(openedRouteProvider);
  if (!mayShare || opened?.page !== 'tournament') return false;
  return opened.fields.isDeferredDeepLink === 'true' && Boolean(opened.fields.id);
});
