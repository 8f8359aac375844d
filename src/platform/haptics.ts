/**
 * Names four kinds of vibration and the port that gives them.
 */
export type HapticKind = 'heavy' | 'light' | 'success' | 'error';

export interface HapticsPort {
  canVibrate(): Promise<boolean>;
  vibrate(kind: HapticKind): Promise<void>;
}
