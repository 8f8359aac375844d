import { streamProvider } from '../../container/providers.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Whether the display has a fold or a hinge. */
export const hasFoldProvider = streamProvider<boolean>(
  'hasFoldProvider',
  (ref) => (next) => ref.read(platformProvider).fold.subscribe(next),
  { belongsTo: 'phone' },
);
