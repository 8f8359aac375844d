import { registerPlugin } from '@capacitor/core';
import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import type { PushPort } from '../push.ts';
import { listen } from './listen.ts';

interface PushTokenPlugin {
  remove(): Promise<void>;
}

/** The messaging plug-in's own call returns before the token is deleted. */
const PushToken = registerPlugin<PushTokenPlugin>('PushToken');

/** What Android adds to the fields of a message that it has drawn by itself. */
const SERVICE_FIELDS = /^(google|gcm)\.|^(from|collapse_key)$/;

const fieldsOf = (data: unknown) =>
  Object.fromEntries(Object.entries(Object(data)).filter(([key]) => !SERVICE_FIELDS.test(key)));

export const push: PushPort = {
  token: async () => (await FirebaseMessaging.getToken()).token,
  deleteToken: () => PushToken.remove(),
  onToken: (listener) =>
    listen(FirebaseMessaging.addListener('tokenReceived', ({ token }) => listener(token))),
  onMessage: (listener) =>
    listen(
      FirebaseMessaging.addListener('notificationReceived', ({ notification }) =>
        listener({ data: fieldsOf(notification.data), notification }),
      ),
    ),
  onTap: (listener) =>
    listen(
      FirebaseMessaging.addListener('notificationActionPerformed', ({ notification }) =>
        listener(JSON.stringify(fieldsOf(notification.data))),
      ),
    ),
};
