/*
 * Loads the message for the ticker on home and derives from it whether the ticker is shown. The
 * message is kept alive, so it outlasts the screens that use it.
 */
import { apiProvider } from '../api/client.ts';
import { futureProvider, provider } from '../container/providers.ts';
import { getHomeScreenNotificationMessage } from './operations.ts';

/** What the house has to say to everybody. */
export const notificationTickerMessageProvider = futureProvider(
  'notificationTickerMessageProvider',
  (ref) => ref.read(apiProvider).send(getHomeScreenNotificationMessage, {}),
  { keepAlive: true },
);

/**
 * The loose comparison covers undefined and null alike: the ticker stays hidden before there is an
 * answer and when the answer is empty.
 */
export const showNotificationTickerProvider = provider(
  'showNotificationTickerProvider',
  (ref) => ref.watch(notificationTickerMessageProvider).data != null,
);
