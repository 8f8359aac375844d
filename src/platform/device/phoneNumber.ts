/*
 * Lets the player pick a phone number and passes on the text of messages while somebody listens.
 * Reading lasts from onMessage until the function it returns is called.
 */
import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import type { PhoneNumberPort } from '../phoneNumber.ts';
import { listen } from './listen.ts';

interface PhoneNumberPlugin {
  pick(): Promise<{ number?: string }>;
  startReading(): Promise<void>;
  stopReading(): Promise<void>;
  addListener(event: 'message', listener: (data: { text: string }) => void): Promise<PluginListenerHandle>;
}

const PhoneNumber = registerPlugin<PhoneNumberPlugin>('PhoneNumber');

export const phoneNumber: PhoneNumberPort = {
  pick: async () => (await PhoneNumber.pick()).number,
  onMessage(listener) {
    // The listener is asked for before reading starts, so that an early message finds it there.
    const stop = listen(PhoneNumber.addListener('message', ({ text }) => listener(text)));
    // Without it the code is typed.
    PhoneNumber.startReading().catch(() => {});
    return () => {
      stop();
      PhoneNumber.stopReading().catch(() => {});
    };
  },
};
