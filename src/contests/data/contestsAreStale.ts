import { stateProvider } from '../../container/providers.ts';

/** Counts how often something happened that changes what open contests ask of the player. Each loads anew. */
export const contestsAreStaleProvider = stateProvider('contestsAreStaleProvider', () => 0, {
  keepAlive: true,
});
