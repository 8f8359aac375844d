import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import type { PhoneNumberPort } from '../phoneNumber.ts';
import { listen } from './listen.ts';

interface PhoneNumberPlugin {
  pick(): Promise<{ number?: string }>;
  startReading(): Promise<void>;
  stopReading(): Promise<void>;
  addListener(event: 'message', tell: (data: { text: string }) => void): Promise<PluginListenerHandle>;
}

const PhoneNumber = registerPlugin<PhoneNumberPlugin>('PhoneNumber');

export const phoneNumber: PhoneNumberPort = {
  pick: async () => (await PhoneNumber.pick()).number,
  onMessage(tell) {
    const stop = listen(PhoneNumber.addListener('message', ({ text }) => tell(text)));
    // Without it the code is typed.
    PhoneNumber.startReading().catch(() => {});
    return () => {
      stop();
      PhoneNumber.stopReading().catch(() => {});
    };
  },
};
