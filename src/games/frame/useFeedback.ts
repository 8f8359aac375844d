/*
 * Turns the outcome of a touch into sound and vibration. The hook's callback only schedules the
 * work, so the touch handler is not held up by it, and the services are read from the container
 * when the work runs. The callback stays the same while the container does.
 */
import { useCallback } from 'react';
import { useContainer } from '../../container/react.ts';
import type { HapticKind } from '../../platform/haptics.ts';
import { hapticsServiceProvider } from '../../services/sound/haptics.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { streakSounds } from './roundSounds.ts';

/**
 * Clamped at both ends: -1 and 0 give `streak0`, 3 gives `streak3`, and 10 gives the last one,
 * `streak5`.
 */
export const streakSound = (points: number): SoundEvent =>
  streakSounds[Math.min(Math.max(0, points), streakSounds.length - 1)]!;

/** Vibrates and plays sounds for a touch, after what it changes is painted. */
export function useFeedback(): (pulse: HapticKind | undefined, ...sounds: readonly SoundEvent[]) => void {
  const container = useContainer();
  return useCallback(
    (pulse, ...sounds) => {
      afterPaint(() => {
        if (pulse) container.read(hapticsServiceProvider).play(pulse);
        for (const sound of sounds) container.read(soundEffectServiceProvider).play(sound);
      });
    },
    [container],
  );
}
