/*
 * Joins and leaves Firebase topics, whose messages then reach each phone that has joined.
 */
import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import type { PushTopicsPort } from '../pushTopics.ts';

export const pushTopics: PushTopicsPort = {
  subscribe: (topic) => FirebaseMessaging.subscribeToTopic({ topic }),
  unsubscribe: (topic) => FirebaseMessaging.unsubscribeFromTopic({ topic }),
};
