import { useEffect } from 'react';
import { provider } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';
import type { Ref } from '../container/ref.ts';
import type { BackgroundVolumeState } from '../models/user.ts';
import { useWhileOnTop } from '../navigation/navigation.ts';
import type { Loop } from '../platform/audio.ts';
import { platformProvider } from '../platform/platform.ts';
import { assetAddress } from '../services/config/assetAddress.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { isMusicMutedProvider } from '../services/sound/musicMute.ts';
import { ftueStateNotifierProvider } from './ftueState.ts';

const FADE_MS = 1000;
/** When one page closes and the next one is still loading, the music does not pause. */
const TAKE_OVER_WITHIN_MS = 500;

const VOLUMES: Readonly<Record<BackgroundVolumeState, number>> = { muted: 0, low: 0.05, high: 0.1 };

/** The present volume of the background music. Sound effects can lower it without changing the player's setting. */
export const musicVolumeProvider = provider('musicVolumeProvider', (ref) => {
  const choice = ref.watch(ftueStateNotifierProvider, (flags) => flags.backgroundVolumeState);
  return ref.watch(isMusicMutedProvider) ? 0 : VOLUMES[choice];
});

interface Track {
  /** Undefined until it is loaded. */
  loop?: Loop;
  isPlaying: boolean;
  /** How many open pages have it. */
  pageCount: number;
}

/** Plays the track of the page on top, and pauses those of the pages below it. */
class BackgroundMusic {
  readonly #tracks = new Map<string, Track>();
  /** Of the page on top. While pages change there may be two, of which the later one counts. */
  readonly #wanted: { readonly name: string }[] = [];
  #isInForeground = true;

  constructor(private readonly ref: Ref) {
    ref.onDispose(
      ref.read(platformProvider).appLife.onForegroundChange((isInForeground) => {
        this.#isInForeground = isInForeground;
        this.#update();
      }),
    );
    ref.onDispose(() => {
      for (const { loop } of this.#tracks.values()) loop?.stop();
      this.#tracks.clear();
    });
    ref.listen(musicVolumeProvider, (volume) => {
      for (const { loop } of this.#tracks.values()) loop?.setVolume(volume);
    });
  }

  /** Keeps the track, and its place in it, until the returned function is called. */
  open = (name: string): (() => void) => {
    const track = this.#tracks.get(name) ?? { isPlaying: false, pageCount: 0 };
    this.#tracks.set(name, track);
    track.pageCount += 1;
    return () => {
      track.pageCount -= 1;
      setTimeout(() => {
        if (track.pageCount > 0 || this.#tracks.get(name) !== track) return;
        this.#tracks.delete(name);
        track.loop?.stop();
      }, TAKE_OVER_WITHIN_MS);
    };
  };

  play = (name: string): (() => void) => {
    const entry = { name };
    this.#wanted.push(entry);
    this.#update();
    return () => {
      this.#wanted.splice(this.#wanted.indexOf(entry), 1);
      setTimeout(this.#update, TAKE_OVER_WITHIN_MS);
    };
  };

  #update = (): void => {
    const current = this.#isInForeground ? this.#wanted.at(-1)?.name : undefined;
    for (const [name, track] of this.#tracks) {
      const isPlaying = name === current;
      if (isPlaying === track.isPlaying) continue;
      track.isPlaying = isPlaying;
      if (!isPlaying) track.loop?.pause();
      else if (track.loop) track.loop.resume();
      else this.#start(name, track);
    }
  };

  async #start(name: string, track: Track): Promise<void> {
    try {
      const sound = await this.ref.read(platformProvider).audio.load(assetAddress(name));
      if (track.loop || !track.isPlaying || this.#tracks.get(name) !== track) return;
      track.loop = sound.loop(this.ref.read(musicVolumeProvider), FADE_MS);
    } catch (error) {
      reportFailure(this.ref, 'playing the background track', error);
    }
  }
}

const backgroundMusicProvider = provider('backgroundMusicProvider', (ref) => new BackgroundMusic(ref), {
  keepAlive: true,
});

/** Loops a track while this page is on top, and goes on where it paused. `track` is its path on the asset host. */
export function useBackgroundTrack(track: string): void {
  const music = useProvider(backgroundMusicProvider);
  useEffect(() => music.open(track), [music, track]);
  useWhileOnTop(() => music.play(track), track);
}
