import { stateFamily } from '../../container/providers.ts';
import { type ContestKey, contestKey } from '../rules/contestKey.ts';

const member = stateFamily<ContestKey, boolean>('isAwaitedProvider', () => false, { keepAlive: true });

/** Whether the player is on their way into a contest. Known here because home draws its cards before it fetches joining. */
export const isAwaitedProvider = (key: ContestKey) => member(contestKey(key));
