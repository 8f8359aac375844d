import { stateProvider } from '../container/providers.ts';
import { AppTooOldException, type Failure, MaintenanceException } from './failures.ts';

/** Why the app as a whole cannot be used, or simply what failed last. */
export const lastApiErrorProvider = stateProvider<Failure | null>('lastApiErrorProvider', () => null, {
  keepAlive: true,
  belongsTo: 'phone',
});

const isBlocking = (failure: Failure | null) =>
  failure instanceof AppTooOldException || failure instanceof MaintenanceException;

/** What blocks the whole app stays until a request succeeds; a lesser failure does not hide it. */
export const afterFailure = (last: Failure | null, failure: Failure): Failure | null =>
  isBlocking(last) && !isBlocking(failure) ? last : failure;

/** The update screen asks for the latest version while it downloads, and must not vanish by that. */
export const afterSuccess = (last: Failure | null, operation: string): Failure | null =>
  last instanceof AppTooOldException && operation === 'getLatestVersion' ? last : null;
