import type { PermissionStatus, PermissionsPort } from '../permissions.ts';
import { control } from './control.ts';
import { answerAs, record, setting } from './phone.ts';

const status = () => setting<PermissionStatus>('notificationPermission', 'granted');

export const permissions: PermissionsPort = {
  notifications: () => answerAs('permissions', status),
  requestNotifications: () =>
    answerAs('permissions', async () => {
      const before = await status();
      if (before !== 'denied') return before;
      const answer = await setting<PermissionStatus>('notificationAnswer', 'granted');
      await control('setPhone', { notificationPermission: answer });
      return answer;
    }),
  openNotificationSettings: () => record('settings', 'notifications'),
};
