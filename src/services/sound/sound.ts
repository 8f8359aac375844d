import { useMemo } from 'react';
import { provider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import type { Ref } from '../../container/ref.ts';
import type { Playback, Sound } from '../../platform/audio.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appConfigProvider } from '../config/appConfig.ts';
import { engineTypeProvider } from '../config/appInfo.ts';
import { reportFailure } from '../log/errorReporter.ts';
import { appLogger } from '../log/log.ts';
import { useUnmountSignal } from '../time/useUnmountSignal.ts';
import { muteMusic } from './musicMute.ts';
import { type SoundEvent, soundFiles } from './soundFiles.ts';

/** Stops this playback. Does nothing when it has ended. */
type StopSound = () => Promise<void>;

interface PlayOptions {
  /** Stops the effect, also one that is still loading. */
  readonly until?: AbortSignal;
  /** Runs when it has ended, was stopped or could not begin. */
  readonly onEnd?: () => void;
}

/** How many copies of one effect are heard at the same time. */
const MAX_COPIES = 10;

const SILENCE: StopSound = async () => {};

/** Plays the app's short sounds, each at the effect volume of the moment it starts. */
class SoundEffectService {
  readonly #sounds = new Map<SoundEvent, Promise<Sound>>();
  readonly #playing = new Map<SoundEvent, Set<Playback>>();
  readonly #reported = new Set<SoundEvent>();
  #isInForeground = true;

  constructor(private readonly ref: Ref) {
    // A game's round goes on in the background, while the player may be on a call.
    ref.read(platformProvider).appLife.onForegroundChange((isInForeground) => {
      this.#isInForeground = isInForeground;
      if (!isInForeground) this.stopAll();
    });
  }

  /** Never fails: a phone that cannot play stays silent. */
  play = (event: SoundEvent, options?: PlayOptions): Promise<StopSound> =>
    this.#play(event, options, () => options?.onEnd?.());

  /** The music is silent from now until the effect has ended, was stopped or could not begin. */
  playWithMusicMuted = (event: SoundEvent, options?: PlayOptions): Promise<StopSound> => {
    const unmute = muteMusic(this.ref);
    return this.#play(event, options, () => {
      unmute();
      options?.onEnd?.();
    });
  };

  stopAll = async (): Promise<void> => {
    for (const copies of this.#playing.values()) for (const copy of [...copies]) copy.stop();
  };

  /** Loads effects before they are needed, so that the first tap is answered at once. */
  prepare = (...events: readonly SoundEvent[]): void => {
    for (const event of events) this.#load(event).catch((error) => this.#report(event, error));
  };

  async #play(event: SoundEvent, { until }: PlayOptions = {}, onEnd: () => void): Promise<StopSound> {
    try {
      // Fails outside the app itself, where no effects play.
      this.ref.read(engineTypeProvider);
      const sound = await this.#load(event);
      const isUnheard = until?.aborted || !this.#isInForeground;
      const copy = isUnheard ? undefined : this.#start(event, sound, onEnd);
      if (!copy) {
        onEnd();
        return SILENCE;
      }
      until?.addEventListener('abort', () => copy.stop(), { once: true });
      return async () => copy.stop();
    } catch (error) {
      onEnd();
      this.#report(event, error);
      return SILENCE;
    }
  }

  #start(event: SoundEvent, sound: Sound, onEnd: () => void): Playback | undefined {
    const copies = this.#playing.get(event) ?? new Set();
    this.#playing.set(event, copies);
    if (copies.size >= MAX_COPIES) [...copies][0]?.stop();
    const copy = sound.start(this.ref.read(appConfigProvider).sfxVolume, () => {
      if (copy) copies.delete(copy);
      onEnd();
    });
    if (copy) copies.add(copy);
    return copy;
  }

  #load(event: SoundEvent): Promise<Sound> {
    let sound = this.#sounds.get(event);
    if (!sound) {
      const address = `${import.meta.env.BASE_URL}assets/audio/${soundFiles[event]}`;
      sound = this.ref.read(platformProvider).audio.load(address);
      this.#sounds.set(event, sound);
      // The next tap tries again.
      sound.catch(() => this.#sounds.delete(event));
    }
    return sound;
  }

  /** Reports each effect once; a phone without sound would otherwise send a report with every tap. */
  #report(event: SoundEvent, error: unknown): void {
    const action = `playing audio for ${event}`;
    if (this.#reported.has(event)) appLogger.error(`Error while ${action}`, error);
    else reportFailure(this.ref, action, error);
    this.#reported.add(event);
  }
}

export const soundEffectServiceProvider = provider(
  'soundEffectServiceProvider',
  (ref) => new SoundEffectService(ref),
  { keepAlive: true, belongsTo: 'phone' },
);

/** The service for a view: its sounds stop when it unmounts, also those that are still loading. */
export function useOwnSounds(): Pick<SoundEffectService, 'play' | 'playWithMusicMuted'> {
  const sounds = useProvider(soundEffectServiceProvider);
  const life = useUnmountSignal();
  return useMemo(() => {
    const withLife = (options?: PlayOptions): PlayOptions => ({
      ...options,
      until: options?.until ? AbortSignal.any([life(), options.until]) : life(),
    });
    return {
      play: (event, options) => sounds.play(event, withLife(options)),
      playWithMusicMuted: (event, options) => sounds.playWithMusicMuted(event, withLife(options)),
    };
  }, [sounds, life]);
}
