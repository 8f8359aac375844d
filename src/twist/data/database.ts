import { provider } from '../../container/providers.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Where the show's documents lie. */
export const twistDatabaseProvider = provider(
  'twistDatabaseProvider',
  (ref) => ref.read(platformProvider).documents.database('twist'),
  { keepAlive: true, belongsTo: 'phone' },
);
