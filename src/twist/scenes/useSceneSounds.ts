import { useEffect, useRef } from 'react';
import { useProvider } from '../../container/react.ts';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { soundEffectServiceProvider, useOwnSounds } from '../../services/sound/sound.ts';
import type { Scene } from './scene.ts';
import { sceneTime } from './sceneTime.ts';

/** A sound is skipped if the phone is later than this. Phones hear of a prize, and draw it, a moment late. */
const LATE_MS = 600;

/** A sound belongs to its moment, and ends with the view. */
export function useSceneSounds(scene: Pick<Scene, 'lasts' | 'sounds'>, time: RoundTime): void {
  const { playWithMusicMuted } = useOwnSounds();
  const service = useProvider(soundEffectServiceProvider);
  const heard = useRef(new Set<number>());
  useEffect(() => service.prepare(...scene.sounds.map(([, sound]) => sound)), [service, scene]);
  useEffect(() => {
    if (time.pausedAtMs !== undefined) return;
    const place = sceneTime(scene, time);
    const inMs = (at: number) => ((at - place) * time.lengthMs) / scene.lasts;
    const timers = scene.sounds
      .filter(([at]) => !heard.current.has(at) && inMs(at) > -LATE_MS)
      .map(([at, sound]) =>
        setTimeout(() => {
          heard.current.add(at);
          playWithMusicMuted(sound);
        }, inMs(at)),
      );
    return () => timers.forEach(clearTimeout);
  }, [scene, time, playWithMusicMuted]);
}
