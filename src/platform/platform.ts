/*
 * Gathers the ports into one `Platform` and hands it out through a provider. Apart from
 * `provider`, it imports types alone, so loading this module does not load any port's
 * implementation. Code that needs a service reads `platformProvider` and takes the port from it,
 * as `httpProvider` does with `http`. The platform must have its value before the first such read.
 */
import { provider } from '../container/providers.ts';
import type { AppLifePort } from './appLife.ts';
import type { AppUpdatePort } from './appUpdate.ts';
import type { AudioPort } from './audio.ts';
import type { ClipboardPort } from './clipboard.ts';
import type { CodePatchesPort } from './codePatches.ts';
import type { ConnectivityPort } from './connectivity.ts';
import type { ContactsPort } from './contacts.ts';
import type { CrashReporterPort } from './crashReporter.ts';
import type { DevicePort } from './device.ts';
import type { DocumentsPort } from './documents.ts';
import type { FingerprintPort } from './fingerprint.ts';
import type { FoldPort } from './fold.ts';
import type { GyroscopePort } from './gyroscope.ts';
import type { HapticsPort } from './haptics.ts';
import type { HttpPort } from './http.ts';
import type { KeyboardPort } from './keyboard.ts';
import type { LinksPort } from './links.ts';
import type { MonitoringPort } from './monitoring.ts';
import type { NativePort } from './native.ts';
import type { NotificationsPort } from './notifications.ts';
import type { OrientationPort } from './orientation.ts';
import type { PaymentSdkPort } from './paymentSdk.ts';
import type { PermissionsPort } from './permissions.ts';
import type { PhoneNumberPort } from './phoneNumber.ts';
import type { PreferencesPort } from './preferences.ts';
import type { PushPort } from './push.ts';
import type { PushTopicsPort } from './pushTopics.ts';
import type { RemoteConfigPort } from './remoteConfig.ts';
import type { ScreenAwakePort } from './screenAwake.ts';
import type { SecureStorePort } from './secureStore.ts';
import type { ShareSheetPort } from './shareSheet.ts';
import type { SystemBarsPort } from './systemBars.ts';
import type { TemporaryFilesPort } from './temporaryFiles.ts';
import type { TimeSourcePort } from './timeSource.ts';
import type { WindowsPort } from './windows.ts';

/**
 * The outside, one small port for each service. There are two of them all: `device/` over well-kept plug-ins,
 * and `sandbox/` over the sandbox that plays the phone. Nothing above this folder knows which one it has.
 */
export interface Platform {
  /**
   * A further port needs its type imported above, a field here and an object in both
   * implementations, since none of these fields is optional.
   */
  readonly appLife: AppLifePort;
  readonly appUpdate: AppUpdatePort;
  readonly audio: AudioPort;
  readonly clipboard: ClipboardPort;
  readonly codePatches: CodePatchesPort;
  readonly connectivity: ConnectivityPort;
  readonly contacts: ContactsPort;
  readonly crashReporter: CrashReporterPort;
  readonly device: DevicePort;
  readonly documents: DocumentsPort;
  readonly fingerprint: FingerprintPort;
  readonly fold: FoldPort;
  readonly gyroscope: GyroscopePort;
  readonly haptics: HapticsPort;
  /**
   * `http.ts` imports `platformProvider` from here as a value. This side must keep to `import
   * type`, which is gone at run time, or the two modules would load each other in a circle.
   */
  readonly http: HttpPort;
  readonly keyboard: KeyboardPort;
  readonly links: LinksPort;
  readonly monitoring: MonitoringPort;
  readonly native: NativePort;
  readonly notifications: NotificationsPort;
  readonly orientation: OrientationPort;
  /**
   * Listen with `onCall` before `process`: the result arrives as a call, and the promise of
   * `process` carries no value.
   */
  readonly paymentSdk: PaymentSdkPort;
  readonly permissions: PermissionsPort;
  readonly phoneNumber: PhoneNumberPort;
  readonly preferences: PreferencesPort;
  readonly push: PushPort;
  readonly pushTopics: PushTopicsPort;
  readonly remoteConfig: RemoteConfigPort;
  readonly screenAwake: ScreenAwakePort;
  readonly secureStore: SecureStorePort;
  readonly shareSheet: ShareSheetPort;
  readonly systemBars: SystemBarsPort;
  readonly temporaryFiles: TemporaryFilesPort;
  readonly timeSource: TimeSourcePort;
  readonly windows: WindowsPort;
}

/**
 * The type has to be written out, since a factory that only throws returns nothing from which it
 * could be inferred.
 */
export const platformProvider = provider<Platform>(
  'platformProvider',
  () => {
    // Reached when the platform is read too early. An empty object here would fail later, at the
    // first use of some port, and hide the cause.
    throw new Error('The start-up gives the platform its value');
  },
  { keepAlive: true, belongsTo: 'phone' },
);
