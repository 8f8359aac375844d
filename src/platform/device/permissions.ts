import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import { AndroidSettings, NativeSettings } from 'capacitor-native-settings';
import type { PermissionsPort } from '../permissions.ts';

const statuses = {
  granted: 'granted',
  denied: 'permanentlyDenied',
  prompt: 'denied',
  'prompt-with-rationale': 'denied',
} as const;

export const permissions: PermissionsPort = {
  notifications: async () => statuses[(await FirebaseMessaging.checkPermissions()).receive],
  requestNotifications: async () => statuses[(await FirebaseMessaging.requestPermissions()).receive],
  openNotificationSettings: async () => {
    await NativeSettings.openAndroid({ option: AndroidSettings.AppNotification });
  },
};
