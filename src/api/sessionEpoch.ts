import { stateProvider } from '../container/providers.ts';

/**
 * Another number after each sign-in and sign-out. What belongs to the signed-in person declares
 * `{ resetWith: sessionEpochProvider }` and starts anew with it.
 */
export const sessionEpochProvider = stateProvider('sessionEpochProvider', () => 0, { keepAlive: true });
