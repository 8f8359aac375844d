import { apiProvider } from '../../api/client.ts';
import { AppTooOldException } from '../../api/failures.ts';
import { lastApiErrorProvider } from '../../api/lastApiError.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import type { AppVersionConfig } from '../AppVersionConfig.ts';
import { getLatestVersion } from '../operations.ts';
import { updateFor } from '../rules/updateFor.ts';

/** The newest published version. Null until it has loaded. */
class LatestVersionNotifier extends Notifier<AppVersionConfig | null> {
  build(): AppVersionConfig | null {
    return null;
  }

  /** Rejects when the server does not answer, and keeps the last known version. */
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

/** The lowest build that the server accepts. Undefined as long as it accepts this one. */
export const minimumBuildProvider = provider(
  'minimumBuildProvider',
  (ref) => {
    const error = ref.watch(lastApiErrorProvider);
    if (!(error instanceof AppTooOldException)) return undefined;
    return error.minVersion ?? Number.POSITIVE_INFINITY;
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** Whether there is a newer version, and whether it is needed. */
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
