import type { NotificationsPort } from '../notifications.ts';
import type { PermissionStatus } from '../permissions.ts';
import { answerAs, setting } from './phone.ts';
import { tray } from './tray/tray.ts';

export const notifications: NotificationsPort = {
  createChannels: () => answerAs('notifications', () => {}),
  show: (notice) =>
    answerAs('notifications', async () => {
      if ((await setting<PermissionStatus>('notificationPermission', 'granted')) === 'granted')
        tray.show(notice, 'app');
    }),
  clear: () => answerAs('notifications', tray.clear),
  onTap: (listener) => tray.onTap('app', listener),
};
