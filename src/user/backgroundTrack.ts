import { useEffect } from 'react';
import type { Container } from '../container/container.ts';
import { provider } from '../container/providers.ts';
import { useContainer } from '../container/react.ts';
import type { BackgroundVolumeState } from '../models/user.ts';
import type { Loop } from '../platform/audio.ts';
import { platformProvider } from '../platform/platform.ts';
import { assetAddress } from '../services/config/assetAddress.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { isMusicMutedProvider } from '../services/sound/musicMute.ts';
import { ftueStateNotifierProvider } from './ftueState.ts';

const FADE_MS = 1000;

const VOLUMES: Readonly<Record<BackgroundVolumeState, number>> = { muted: 0, low: 0.05, high: 0.1 };

/** The present volume of the background music. Sound effects can lower it without changing the player's setting. */
export const musicVolumeProvider = provider('musicVolumeProvider', (ref) => {
  const choice = ref.watch(ftueStateNotifierProvider, (flags) => flags.backgroundVolumeState);
  return ref.watch(isMusicMutedProvider) ? 0 : VOLUMES[choice];
});

/** Loops a track at the volume that the player has set. It pauses while the app is in the background. */
class BackgroundTrackPlayer {
  #loop: Loop | undefined;
  #isOver = false;
  #isInForeground = true;
  readonly #stops: (() => void)[];

  constructor(container: Container, address: string) {
    const { appLife, audio } = container.read(platformProvider);
    this.#stops = [
      appLife.onForegroundChange((isInForeground) => {
        this.#isInForeground = isInForeground;
        if (isInForeground) this.#loop?.resume();
        else this.#loop?.pause();
      }),
      container.listen(musicVolumeProvider, (volume) => this.#loop?.setVolume(volume)),
    ];
    audio.load(address).then(
      (sound) => {
        if (this.#isOver) return;
        this.#loop = sound.loop(container.read(musicVolumeProvider), FADE_MS);
        if (!this.#isInForeground) this.#loop.pause();
      },
      (error) => reportFailure(container, 'playing the background track', error),
    );
  }

  stop(): void {
    this.#isOver = true;
    for (const stop of this.#stops) stop();
    this.#loop?.stop();
  }
}

/** Plays until the returned function is called. `track` is its path on the asset host. */
export function startBackgroundTrack(container: Container, track: string): () => void {
  const player = new BackgroundTrackPlayer(container, assetAddress(track));
  return () => player.stop();
}

/** Plays the track while the view is mounted. */
export function useBackgroundTrack(track: string): void {
  const container = useContainer();
  useEffect(() => startBackgroundTrack(container, track), [container, track]);
}
