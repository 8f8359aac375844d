import { provider } from '../container/providers.ts';
import type { CrashReporterPort } from '../platform/crashReporter.ts';
import { platformProvider } from '../platform/platform.ts';
import { appLogger } from './log.ts';

/** Stands before what the app was doing when something failed: "Failure while getting initial link". */
export const ERROR_PREFIX = 'Error while ';

export interface ErrorReporter {
  /** For a failure that the user is not shown: one log line and one report. `action` says what was being done. */
  reportFailure(action: string, error: unknown): void;
}

export const createErrorReporter = (crashReporter: CrashReporterPort): ErrorReporter => ({
  reportFailure(action, error) {
    appLogger.error(ERROR_PREFIX + action, error);
    crashReporter.record(error instanceof Error ? error : new Error(String(error))).catch(() => {});
  },
});

export const errorReporterProvider = provider(
  'errorReporterProvider',
  (ref) => createErrorReporter(ref.read(platformProvider).crashReporter),
  { keepAlive: true },
);
