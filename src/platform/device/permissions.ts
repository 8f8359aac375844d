import { Device } from '@capacitor/device';
import { LocalNotifications } from '@capacitor/local-notifications';
import { AndroidSettings, NativeSettings } from 'capacitor-native-settings';
import type { PermissionsPort } from '../permissions.ts';

const ANDROID_8 = 26;

const statuses = {
  granted: 'granted',
  denied: 'permanentlyDenied',
  prompt: 'denied',
  'prompt-with-rationale': 'denied',
} as const;

/** Up to Android 12 no app has to ask, but the player can still have turned its notifications off. */
const notifications = async () => statuses[(await LocalNotifications.checkPermissions()).display];

export const permissions: PermissionsPort = {
  notifications,
  async requestNotifications() {
    await LocalNotifications.requestPermissions();
    // The plug-in's answer does not say whether the phone lets the app ask once more.
    return notifications();
  },
  async openNotificationSettings() {
    const { androidSDKVersion = ANDROID_8 } = await Device.getInfo();
    // Before that, only the page of the whole app opens from outside.
    const option =
      androidSDKVersion < ANDROID_8 ? AndroidSettings.ApplicationDetails : AndroidSettings.AppNotification;
    await NativeSettings.openAndroid({ option });
  },
};
