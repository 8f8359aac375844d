import type { AudioPort } from './audio.ts';

/** Phone and browser sound alike. The player loads with the first sound. */
export const howlerAudio: AudioPort = {
  load: async (address) => (await import('./howlerSound.ts')).loadSound(address),
};
