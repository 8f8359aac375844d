import { futureProvider } from '../container/providers.ts';
import { errorReporterProvider } from '../services/errorReporter.ts';
import { androidUtilsApiProvider } from '../services/native.ts';

/** The first screen waits for the answer, but not for ever. */
const PATIENCE = 3000;

/** Asked once, at the first reading. A device that cannot tell is a phone. */
export const isTabletProvider = futureProvider(
  'isTabletProvider',
  async (ref) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const silence = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('The phone does not answer')), PATIENCE);
    });
    try {
      return await Promise.race([ref.read(androidUtilsApiProvider).isTablet(), silence]);
    } catch (error) {
      ref.read(errorReporterProvider).reportFailure('asking whether this is a tablet', error);
      return false;
    } finally {
      clearTimeout(timer);
    }
  },
  { keepAlive: true },
);
