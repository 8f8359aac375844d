/*
 * Records each text that the app copies in the sink "clipboard".
 */
import type { ClipboardPort } from '../clipboard.ts';
import { answerAs, record } from './phone.ts';

export const clipboard: ClipboardPort = {
  write: (text) => answerAs('clipboard', () => record('clipboard', text)),
};
