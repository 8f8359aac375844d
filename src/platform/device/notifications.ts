/*
 * Shows notifications that the app makes itself, and tells which one was tapped. The payload
 * travels along as the notification's extra and comes back as text in onTap. Channels have to
 * exist before a notification names one.
 */
import { LocalNotifications } from '@capacitor/local-notifications';
import type { NotificationsPort } from '../notifications.ts';
import { listen } from './listen.ts';

/**
 * Android's own levels for a channel.
 */
const IMPORTANCE = { high: 4, max: 5 } as const;

export const notifications: NotificationsPort = {
  async createChannels(channels) {
    for (const { importance, ...channel } of channels) {
      const options = { ...channel, importance: IMPORTANCE[importance], vibration: true };
      // Caught for each channel, so the loop goes on where channels are unavailable. Any other
      // error ends it, and the channels after that one are not made.
      await LocalNotifications.createChannel(options).catch((error) => {
        // Before Android 8 there are none.
        if (error.code !== 'UNAVAILABLE') throw error;
      });
    }
  },
  async show({ title, text, channel, picture, payload }) {
    // Without the right to show it, the plug-in would ask for it.
    if (!(await LocalNotifications.areEnabled()).value) return;
    // The id is the same each time, so a new notification takes the place of the one before.
    const notification = {
      id: 0,
      title,
      body: text,
      channelId: channel,
      extra: payload,
      ...(picture && { largeIcon: picture }),
      // Otherwise the plug-in opens the phone's settings for alarms.
      isExactNotification: false,
    };
    await LocalNotifications.schedule({ notifications: [notification] });
  },
  clear: () => LocalNotifications.removeAllDeliveredNotifications(),
  onTap: (listener) =>
    listen(
      LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
        listener(String(notification.extra ?? '')),
      ),
    ),
};
