/*
 * Puts what would be crash reports into the sink "crash".
 */
import type { CrashReporterPort } from '../crashReporter.ts';
import { answerAs, record } from './phone.ts';

export const crashReporter: CrashReporterPort = {
  collect: () => answerAs('crashReporter', () => record('crash', { collecting: true })),
  // Both are picked out by name, since JSON leaves them out of an `Error`.
  record: async (error) => record('crash', { message: error.message, stack: error.stack }),
  setUserIdentifier: (user) => answerAs('crashReporter', () => record('crash', { user })),
};
