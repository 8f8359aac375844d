/*
 * Plays an app update. The installer's code loads when `execute` needs it, not with this module.
 */
import type { AppUpdatePort } from '../appUpdate.ts';
import { answerAs } from './phone.ts';

export const appUpdate: AppUpdatePort = {
  execute: (address, onEvent) =>
    answerAs('appUpdate', async () => {
      const { installVersion } = await import('./installer/installVersion.tsx');
      return installVersion(address, onEvent);
    }),
};
