import { registerPlugin } from '@capacitor/core';
import type { NativePort } from '../native.ts';

interface NativeCallsPlugin {
  send(options: { channel: string; message: readonly unknown[] | null }): Promise<{ reply?: unknown[] }>;
}

const NativeCalls = registerPlugin<NativeCallsPlugin>('NativeCalls');

export const native: NativePort = {
  async send(channel, message) {
    const { reply } = await NativeCalls.send({ channel, message });
    return reply ?? null;
  },
};
