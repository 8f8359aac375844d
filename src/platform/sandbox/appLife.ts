/*
 * Plays the app's life from a sandbox setting and phone events.
 */
import type { AppLifePort } from '../appLife.ts';
import { onPhoneEvent, record, subscribeToSetting } from './phone.ts';

/**
 * `was` begins as true, so a first value of true is not reported, and neither is a repeated one.
 */
export const appLife: AppLifePort = {
  onForegroundChange: (listener) => {
    let was = true;
    return subscribeToSetting('isInForeground', true, (is) => {
      if (is !== was) listener(is);
      was = is;
    });
  },
  onBack: (listener) => onPhoneEvent('back', listener),
  leave: async () => record('life', 'leave'),
};
