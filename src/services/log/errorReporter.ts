import { provider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { CrashReporterPort } from '../../platform/crashReporter.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appLogger } from './log.ts';
import { redact } from './redact.ts';

/** Stands before what the app was doing when something failed. */
const ERROR_PREFIX = 'Error while ';

export interface ErrorReporter {
  /** For a failure that the user is not shown: one log line and one report. `action` says what was being done. */
  reportFailure(action: string, error: unknown): void;
  /** Only the report, for errors that nobody caught. */
  record(error: unknown): void;
}

export function createErrorReporter(crashReporter: CrashReporterPort): ErrorReporter {
  const record = (error: unknown) => {
    // A report that fails cannot be reported either.
    crashReporter.record(withoutSecrets(error)).catch(() => {});
  };
  return {
    record,
    reportFailure(action, error) {
      appLogger.error(ERROR_PREFIX + action, error);
      record(error);
    },
  };
}

function withoutSecrets(error: unknown): Error {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  return Object.assign(new Error(redact(message)), { name, stack: stack && redact(stack) });
}

export const errorReporterProvider = provider(
  'errorReporterProvider',
  (ref) => createErrorReporter(ref.read(platformProvider).crashReporter),
  { keepAlive: true, belongsTo: 'phone' },
);

/** For a failure that the user is not shown. `action` says what was being done. */
export const reportFailure = (ref: Reader, action: string, error: unknown): void =>
  ref.read(errorReporterProvider).reportFailure(action, error);
