import { streamProvider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';

/** Whether the phone has a network. To invalidate it is to ask anew. */
export const isOnlineProvider = streamProvider<boolean>(
  'isOnlineProvider',
  (ref) => (next) => ref.read(platformProvider).connectivity.subscribe(next),
  { keepAlive: true, belongsTo: 'phone' },
);
