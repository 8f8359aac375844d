/*
 * Gathers the phone's adapters into the one object through which the app reaches the phone. Each
 * adapter hides a plug-in or a web API behind a port, so code that uses the ports does not depend
 * on Capacitor. Events mostly take the same path: a plug-in's listener is wrapped by listen, which
 * gives back a plain function to stop it. Importing this module loads all the adapters, and some,
 * such as fold and paymentSdk, register their plug-ins at that moment.
 */
import type { Platform } from '../platform.ts';
import { appLife } from './appLife.ts';
import { appUpdate } from './appUpdate.ts';
import { audio } from './audio.ts';
import { clipboard } from './clipboard.ts';
import { codePatches } from './codePatches.ts';
import { connectivity } from './connectivity.ts';
import { contacts } from './contacts.ts';
import { crashReporter } from './crashReporter.ts';
import { device } from './device.ts';
import { documents } from './documents.ts';
import { fingerprint } from './fingerprint.ts';
import { fold } from './fold.ts';
import { gyroscope } from './gyroscope.ts';
import { haptics } from './haptics.ts';
import { http } from './http.ts';
import { keyboard } from './keyboard.ts';
import { links } from './links.ts';
import { monitoring } from './monitoring.ts';
import { native } from './native.ts';
import { notifications } from './notifications.ts';
import { orientation } from './orientation.ts';
import { paymentSdk } from './paymentSdk.ts';
import { permissions } from './permissions.ts';
import { phoneNumber } from './phoneNumber.ts';
import { preferences } from './preferences.ts';
import { push } from './push.ts';
import { pushTopics } from './pushTopics.ts';
import { remoteConfig } from './remoteConfig.ts';
import { screenAwake } from './screenAwake.ts';
import { secureStore } from './secureStore.ts';
import { shareSheet } from './shareSheet.ts';
import { systemBars } from './systemBars.ts';
import { temporaryFiles } from './temporaryFiles.ts';
import { timeSource } from './timeSource.ts';
import { windows } from './windows.ts';

/**
 * The shorthand makes each import's name the key of its port, so renaming an adapter here changes
 * the key too. The type has the compiler check every adapter against its port.
 */
export const platform: Platform = {
  appLife,
  appUpdate,
  audio,
  clipboard,
  codePatches,
  connectivity,
  contacts,
  crashReporter,
  device,
  documents,
  fingerprint,
  fold,
  gyroscope,
  haptics,
  http,
  keyboard,
  links,
  monitoring,
  native,
  notifications,
  orientation,
  paymentSdk,
  permissions,
  phoneNumber,
  preferences,
  push,
  pushTopics,
  remoteConfig,
  screenAwake,
  secureStore,
  shareSheet,
  systemBars,
  temporaryFiles,
  timeSource,
  windows,
};
