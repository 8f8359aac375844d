/*
 * Shows or hides Android's system bars, both together.
 */
import { SystemBars } from '@capacitor/core';
import type { SystemBarsPort } from '../systemBars.ts';

export const systemBars: SystemBarsPort = {
  setVisible: (isVisible) => (isVisible ? SystemBars.show() : SystemBars.hide()),
};
