import type { SecureStorePort } from '../secureStore.ts';
import { answerAs } from './phone.ts';

const PREFIX = 'secure ';

/** A browser has nowhere safe to keep a secret; the sandbox has none that matter. */
export const secureStore: SecureStorePort = {
  get: (key) => answerAs('secureStore', () => localStorage.getItem(PREFIX + key)),
  set: (key, value) => answerAs('secureStore', () => localStorage.setItem(PREFIX + key, value)),
  remove: (key) => answerAs('secureStore', () => localStorage.removeItem(PREFIX + key)),
};
