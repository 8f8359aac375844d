import { stateProvider } from '../container/providers.ts';

/** How long the notice stands, in milliseconds. */
export const SHOW_TOO_MANY_CALLS_MS = 5000;

/** When the server last asked for a pause. The app shows a notice at each change; there is none while one stands. */
export const tooManyCallsProvider = stateProvider('tooManyCallsProvider', () => Number.NEGATIVE_INFINITY, {
  keepAlive: true,
  belongsTo: 'phone',
});
