import type { PushTopicsPort } from '../pushTopics.ts';
import { answerAs, record } from './phone.ts';

const note = (change: 'subscribe' | 'unsubscribe') => (topic: string) =>
  answerAs('pushTopics', () => record('pushTopics', { [change]: topic }));

export const pushTopics: PushTopicsPort = {
  subscribe: note('subscribe'),
  unsubscribe: note('unsubscribe'),
};
