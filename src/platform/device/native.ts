/*
 * Routes a message by its channel: analytics calls are answered here in TypeScript, and the rest
 * go to the phone's own code.
 */
import { registerPlugin } from '@capacitor/core';
import type { NativePort } from '../native.ts';
import { analytics } from './analytics.ts';

interface NativeCallsPlugin {
  send(options: { channel: string; message: readonly unknown[] | null }): Promise<{ reply?: unknown[] }>;
}

const NativeCalls = registerPlugin<NativeCallsPlugin>('NativeCalls');

const analyticsCalls: Readonly<Record<string, (...message: never[]) => Promise<void>>> = analytics;

export const native: NativePort = {
  async send(channel, message) {
    // "x.AnalyticsAPI.trackEvent" gives "trackEvent". A channel without that middle part finds no
    // method and goes on to the plug-in.
    const call = analyticsCalls[channel.split('.AnalyticsAPI.')[1] ?? ''];
    if (call) {
      await call(...((message ?? []) as never[]));
      // Reached only when the call has succeeded; a failure rejects instead.
      return [true];
    }
    const { reply } = await NativeCalls.send({ channel, message });
    return reply ?? null;
  },
};
