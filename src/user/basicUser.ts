import { apiProvider } from '../api/client.ts';
import { futureFamily } from '../container/providers.ts';
import type { TarvelinUser } from '../models/user.ts';
import { getBasicUser } from './operations.ts';

/** What everybody may know of another player, above all the name: `tarvelinUserForDozeriProvider({ userId })`. */
export const tarvelinUserForDozeriProvider = futureFamily<{ readonly userId: string }, TarvelinUser>(
  'tarvelinUserForDozeriProvider',
  (ref, { userId }) => ref.read(apiProvider).send(getBasicUser, { id: userId }),
  // Tables ask again for each row that comes back into sight.
  { keepAlive: true },
);
