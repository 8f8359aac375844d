import { FirebaseCrashlytics } from '@capacitor-firebase/crashlytics';
import type { CrashReporterPort } from '../crashReporter.ts';

/** "at send (https://localhost/assets/main.js:12:34)" */
const FRAME = /^\s*at (?:(.*?) \()?(.*?:\d+):(\d+)\)?$/;

/** A line of a build holds dozens of files. So it goes with the file's name, and the column is told as the line. */
function framesOf(stack = '') {
  return stack.split('\n').flatMap((line) => {
    const [, functionName, fileName, column] = FRAME.exec(line) ?? [];
    return fileName ? [{ functionName, fileName, lineNumber: Number(column) }] : [];
  });
}

export const crashReporter: CrashReporterPort = {
  collect: () => FirebaseCrashlytics.setEnabled({ enabled: true }),
  record: ({ name, message, stack }) =>
    FirebaseCrashlytics.recordException({ message: `${name}: ${message}`, stacktrace: framesOf(stack) }),
  setUserIdentifier: (userId) => FirebaseCrashlytics.setUserId({ userId }),
};
