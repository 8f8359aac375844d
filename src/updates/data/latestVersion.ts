import { apiProvider } from '../../api/client.ts';
import { AppTooOldException } from '../../api/failures.ts';
import { lastApiErrorProvider } from '../../api/lastApiError.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import type { AppVersionConfig } from '../AppVersionConfig.ts';
import { getLatestVersion } from '../operations.ts';
import { updateFor } from '../rules/updateFor.ts';

/** The newest published version; null until somebody has asked for it. */
class LatestVersionNotifier extends Notifier<AppVersionConfig | null> {
  build(): AppVersionConfig | null {
    return null;
  }

  /** Fails when the server does not answer. What was known stays. */
  async load(): Promise<AppVersionConfig> {
    const isCurrent = this.begin();
    const latest = await this.ref.read(apiProvider).send(getLatestVersion, {});
    if (isCurrent()) this.state = latest;
    return latest;
  }
}

export const latestVersionProvider = notifierProvider('latestVersionProvider', LatestVersionNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The least build that the server still talks to. Undefined as long as it talks to this one. */
export const minimumBuildProvider = provider(
  'minimumBuildProvider',
  (ref) => {
    const error = ref.watch(lastApiErrorProvider);
    if (!(error instanceof AppTooOldException)) return undefined;
    return error.minVersion ?? Number.POSITIVE_INFINITY;
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** What the player can do about the installed version. */
export const updateProvider = provider(
  'updateProvider',
  (ref) =>
    updateFor(
      ref.watch(packageInfoProvider).buildNumber,
      ref.watch(latestVersionProvider)?.version,
      ref.watch(minimumBuildProvider),
    ),
  { keepAlive: true, belongsTo: 'phone' },
);
