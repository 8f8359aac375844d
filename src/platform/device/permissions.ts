import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import type { PermissionsPort } from '../permissions.ts';

const statuses = {
  granted: 'granted',
  denied: 'permanentlyDenied',
  prompt: 'denied',
  'prompt-with-rationale': 'denied',
} as const;

export const permissions: PermissionsPort = {
  notifications: async () => statuses[(await FirebaseMessaging.checkPermissions()).receive],
};
