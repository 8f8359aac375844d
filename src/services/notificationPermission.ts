import { futureProvider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';

/** Whether the user lets the app notify him. Stays as it was first read until it is invalidated. */
export const notificationPermissionStatusProvider = futureProvider(
  'notificationPermissionStatusProvider',
  (ref) => ref.read(platformProvider).permissions.notifications(),
  { keepAlive: true, belongsTo: 'phone' },
);
