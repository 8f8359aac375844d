import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';
import { reportFailure } from '../services/log/errorReporter.ts';

/** Checks once after the start whether there is a fix for the app's code. */
export const codePushNotifierProvider = provider(
  'codePushNotifierProvider',
  (ref) => {
    const { codePatches } = ref.read(platformProvider);
    ref.afterBuild(async () => {
      try {
        if (await codePatches.isAvailable()) await codePatches.download();
      } catch (error) {
        reportFailure(ref, 'looking for a repair of the code', error);
      }
    });
    return codePatches;
  },
  { keepAlive: true, belongsTo: 'phone' },
);
