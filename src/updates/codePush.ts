import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';
import { reportFailure } from '../services/log/errorReporter.ts';

/** Looks once in a run whether the app's code has been repaired. The first reader starts it. */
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
