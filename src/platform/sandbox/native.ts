import type { NativePort } from '../native.ts';
import { answerAs, record, setting } from './phone.ts';

export const native: NativePort = {
  send: (channel, message) =>
    answerAs('native', async () => {
      const method = channel.split('.').at(-1) ?? '';
      const recorded = record('native', { method, message });
      const replies = await setting<Readonly<Record<string, unknown[] | null>>>('nativeReplies', {});
      const reply = replies[method];
      if (reply !== undefined) return reply;
      if (method === 'isTablet') return [await setting('isTablet', false)];
      if (method === 'restartApp') recorded.then(() => location.reload());
      return [true];
    }),
};
