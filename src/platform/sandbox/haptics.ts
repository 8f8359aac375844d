import type { HapticsPort } from '../haptics.ts';
import { answerAs, record, setting } from './phone.ts';

export const haptics: HapticsPort = {
  canVibrate: () => answerAs('haptics', () => setting('canVibrate', true)),
  vibrate: (kind) => answerAs('haptics', () => record('vibrations', kind)),
};
