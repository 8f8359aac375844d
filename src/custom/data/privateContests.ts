import { apiProvider } from '../../api/client.ts';
import { futureProvider } from '../../container/providers.ts';
import { getUserPrivateContestsCreated } from '../operations.ts';

/** How many private tournaments the player has created. */
export const privateContestCreatedNotifierProvider = futureProvider(
  'privateContestCreatedNotifierProvider',
  (ref) => ref.read(apiProvider).send(getUserPrivateContestsCreated, {}),
);
