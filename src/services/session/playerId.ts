import { stateProvider } from '../../container/providers.ts';

/** The signed-in player's id; "" until the server has told it. */
export const playerIdProvider = stateProvider('playerIdProvider', () => '', { keepAlive: true });
