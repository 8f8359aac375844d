import { stateFamily } from '../../container/providers.ts';
import { equals } from '../../value/value.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';
import { awaitedPlacesProvider } from './awaitedPlaces.ts';

const member = stateFamily<ContestKey, boolean>(
  'isAwaitedProvider',
  (ref, key) => ref.read(awaitedPlacesProvider).some((place) => equals(contestKey(place), key)),
  { keepAlive: true },
);

/** Whether the player is on their way into a contest. Known here because home draws its cards before it fetches joining. */
export const isAwaitedProvider = (key: ContestKey) => member(contestKey(key));
