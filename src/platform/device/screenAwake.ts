/*
 * Keeps the screen on, or lets it go dark again.
 */
import { KeepAwake } from '@capacitor-community/keep-awake';
import type { ScreenAwakePort } from '../screenAwake.ts';

export const screenAwake: ScreenAwakePort = {
  keep: (isAwake) => (isAwake ? KeepAwake.keepAwake() : KeepAwake.allowSleep()),
};
