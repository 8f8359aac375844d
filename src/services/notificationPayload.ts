import { stateProvider } from '../container/providers.ts';

/** What the last notification that opened a screen had with it; "" at first. */
export const notificationPayloadProvider = stateProvider('notificationPayloadProvider', () => '', {
  keepAlive: true,
});
