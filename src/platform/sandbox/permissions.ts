import type { PermissionStatus, PermissionsPort } from '../permissions.ts';
import { answerAs, setting } from './phone.ts';

export const permissions: PermissionsPort = {
  notifications: () =>
    answerAs('permissions', () => setting<PermissionStatus>('notificationPermission', 'granted')),
};
