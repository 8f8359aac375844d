/*
 * Turns topic calls into followTopic with true or false, and drops its answer because the port
 * promises none.
 */
import type { PushTopicsPort } from '../pushTopics.ts';
import { answerAs } from './phone.ts';
import { followTopic } from './push.ts';

export const pushTopics: PushTopicsPort = {
  subscribe: (topic) => answerAs('pushTopics', async () => void (await followTopic(topic, true))),
  unsubscribe: (topic) => answerAs('pushTopics', async () => void (await followTopic(topic, false))),
};
