import { apiProvider } from '../../api/client.ts';
import { futureProvider, provider } from '../../container/providers.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { updateProvider } from '../../updates/data/latestVersion.ts';
import { getHomeScreenNotificationMessage } from '../operations.ts';

/** A message from the server to all players. */
export const notificationTickerMessageProvider = futureProvider(
  'notificationTickerMessageProvider',
  (ref) => ref.read(apiProvider).send(getHomeScreenNotificationMessage, {}),
  { keepAlive: true },
);

/** The news at the top of home: the server's message, or else that there is a newer version. */
export const tickerTextProvider = provider('tickerTextProvider', (ref) => {
  const message = ref.watch(notificationTickerMessageProvider).data;
  if (message) return message;
  return ref.watch(updateProvider) === 'none' ? undefined : ref.watch(textsProvider)('appUpdateAvailable');
});
