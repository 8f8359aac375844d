import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';

/** Looks once in a run whether the app's code has been repaired. The first reader starts it. */
export const codePushNotifierProvider = provider(
  'codePushNotifierProvider',
  (ref) => {
    const { codePatches } = ref.read(platformProvider);
    ref.afterBuild(async () => {
      if (await codePatches.isAvailable()) await codePatches.download();
    });
    return codePatches;
  },
  { keepAlive: true, belongsTo: 'phone' },
);
