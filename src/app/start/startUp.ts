import { type Container, override } from '../../container/container.ts';
import { contestTopicsProvider } from '../../contests/data/contestTopics.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { deviceIdProvider, engineTypeProvider, packageInfoProvider } from '../../services/config/appInfo.ts';
import {
  loadRemoteConfig,
  type RemoteConfig,
  remoteConfigServiceProvider,
  subscribeToRemoteConfig,
} from '../../services/config/config.ts';
import { startLocalization } from '../../services/language/localization.ts';
import {
  createErrorReporter,
  type ErrorReporter,
  errorReporterProvider,
} from '../../services/log/errorReporter.ts';
import { keepLines } from '../../services/log/log.ts';
import { startMonitoring } from '../../services/log/monitoring.ts';
import { hideWords } from '../../services/log/redact.ts';
import { tellWaiting } from '../../services/log/tellMonitoring.ts';
import { createAndroidUtilsAPI } from '../../services/phone/native.ts';
import { createAppContainer } from '../../services/session/appContainer.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import {
  loadPreferences,
  type Preferences,
  preferencesServiceProvider,
} from '../../services/storage/preferences.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { codePushNotifierProvider } from '../../updates/codePush.ts';
import { connectApi } from './connectApi.ts';

/** 0 after a good start, 1 after a restart because of a failed one. */
const FAILURES = 'app-init-failure-count';

export type Start =
  | { readonly kind: 'ready'; readonly container: Container }
  | { readonly kind: 'restarting' }
  | { readonly kind: 'failed' };

/** Loads what the first view needs. Never throws. */
export async function startUp(platform: Platform): Promise<Start> {
  const errors = createErrorReporter(platform.crashReporter);
  try {
    const configuring = loadRemoteConfig(platform.remoteConfig, errors);
    configuring.catch(() => {});
    // On Android the app is already in portrait, so nothing waits for this.
    platform.orientation
      .allow('portrait')
      .catch((error) => errors.reportFailure('holding the app upright', error));
    const [preferences, packageInfo, deviceId] = await Promise.all([
      loadPreferences(platform.preferences),
      platform.device.packageInfo(),
      platform.device.installationId(),
    ]);
    // Other names are hidden when they are typed or read. This one is kept from an earlier run.
    hideWords(preferences.getString('cash_order_upi_name') ?? '');
    const container = createAppContainer([
      override(platformProvider, platform),
      override(preferencesServiceProvider, preferences),
      override(packageInfoProvider, packageInfo),
      override(deviceIdProvider, deviceId),
      override(engineTypeProvider, 'app'),
    ]);
    // A session that has expired is renewed while the configuration loads.
    const connecting = connectApi(container);
    const config = await configuring.catch((error) => restart(platform, preferences, errors, error));
    if (!config) return { kind: 'restarting' };
    if (preferences.getInt(FAILURES) !== 0) {
      preferences.set(FAILURES, 0).catch((error) => errors.reportFailure('noting a good start', error));
    }
    container.notifier(remoteConfigServiceProvider).state = config;
    keepLines(config.getBool('enable_dev_menu'));
    await startLocalization(container);
    // Opened earlier, the app would show players who are signed in the sign-in page.
    await connecting;
    return { kind: 'ready', container };
  } catch (error) {
    errors.reportFailure('starting the app', error);
    return { kind: 'failed' };
  }
}

/** Restarts the app once when a start fails. Throws if the last start has failed too. */
async function restart(
  platform: Platform,
  preferences: Preferences,
  errors: ErrorReporter,
  error: unknown,
): Promise<undefined> {
  if (preferences.getInt(FAILURES) !== 0) throw error;
  errors.reportFailure('starting the app', error);
  // This must be stored first, or the app could restart for ever.
  await preferences.set(FAILURES, 1);
  await createAndroidUtilsAPI(platform.native).restartApp();
}

/** By then the first view is drawn, and few players tap earlier. */
const PREPARE_SOUNDS_AFTER_MS = 2500;

/** Opening the phone's audio output blocks everything else for a moment. */
const prepareSounds = (container: Container) =>
  container.read(soundEffectServiceProvider).prepare('buttonTap', 'keypadTyping1', 'keypadTyping2');

/** Starts everything that the first view does not need. */
export function startServices(container: Container): void {
  const { crashReporter, remoteConfig } = container.read(platformProvider);
  const errors = container.read(errorReporterProvider);
  const use = (config: RemoteConfig) => {
    keepLines(config.getBool('enable_dev_menu'));
    container.notifier(remoteConfigServiceProvider).state = config;
  };
  subscribeToRemoteConfig(remoteConfig, errors, use);
  container.read(analyticsServiceProvider).trackInstallOrUpdate();
  container.read(codePushNotifierProvider);
  container.read(contestTopicsProvider);
  whileIdle(async () =>
    (await import('../../notifications/startNotifications.ts')).startNotifications(container),
  );
  setTimeout(() => requestIdleCallback(() => prepareSounds(container)), PREPARE_SOUNDS_AFTER_MS);
  const tasks = {
    'turning on crash reports': crashReporter.collect(),
    'joining the monitoring': startMonitoring(container).finally(tellWaiting),
  };
  for (const [action, task] of Object.entries(tasks)) {
    task.catch((error) => errors.reportFailure(action, error));
  }
}
