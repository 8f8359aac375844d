import { Haptics, ImpactStyle, NotificationType } from '@capacitor/haptics';
import type { HapticKind, HapticsPort } from '../haptics.ts';

const pulses: Record<HapticKind, () => Promise<void>> = {
  heavy: () => Haptics.impact({ style: ImpactStyle.Heavy }),
  light: () => Haptics.impact({ style: ImpactStyle.Light }),
  success: () => Haptics.notification({ type: NotificationType.Success }),
  error: () => Haptics.notification({ type: NotificationType.Error }),
};

export const haptics: HapticsPort = {
  // The plug-in cannot say; a phone without a motor does nothing when asked.
  canVibrate: async () => true,
  vibrate: (kind) => pulses[kind](),
};
