import { FirebaseCrashlytics } from '@capacitor-firebase/crashlytics';
import type { CrashReporterPort } from '../crashReporter.ts';

/** "at send (https://localhost/assets/main.js:12:34)" */
const FRAME = /^\s*at (?:(.*?) \()?(.*?):(\d+):\d+\)?$/;

function framesOf(stack = '') {
  return stack.split('\n').flatMap((line) => {
    const [, functionName, fileName, lineNumber] = FRAME.exec(line) ?? [];
    return fileName ? [{ functionName, fileName, lineNumber: Number(lineNumber) }] : [];
  });
}

export const crashReporter: CrashReporterPort = {
  collect: () => FirebaseCrashlytics.setEnabled({ enabled: true }),
  record: ({ name, message, stack }) =>
    FirebaseCrashlytics.recordException({ message: `${name}: ${message}`, stacktrace: framesOf(stack) }),
  setUserIdentifier: (userId) => FirebaseCrashlytics.setUserId({ userId }),
};
