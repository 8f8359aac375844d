import { Howl, Howler, type HowlOptions } from 'howler';
import type { Loop, Sound } from './audio.ts';

// No sound plays through an audio element. Making some would hold up the first tap.
Howler.html5PoolSize = 0;

export const loadSound = (address: string): Promise<Sound> =>
  new Promise((resolve, reject) => {
    const file = { src: [address], format: ['mp3'], pool: 10 };
    // A loop fades in.
    const silent = new Howl({
      ...file,
      volume: 0,
      onload: () =>
        resolve({ start: startOf(file), loop: (volume, fade) => new HowlLoop(silent, volume, fade) }),
      onloaderror: (_, problem) => reject(new Error(`${address} cannot be played: ${problem}`)),
    });
  });

/**
 * After a quiet time Howler has to wake the phone's sound, and sets the volume of a single copy only once it is heard. So
 * each copy begins with the volume of its `Howl`, and another volume takes another one. They share the loaded file.
 */
function startOf(file: HowlOptions): Sound['start'] {
  let latest: Howl | undefined;
  return (volume, onEnd) => {
    // Browsers are mute until the first touch, and would then play all earlier sounds at once.
    if (!navigator.userActivation.hasBeenActive) return undefined;
    if (latest?.volume() !== volume) latest = new Howl({ ...file, volume });
    const howl = latest;
    const id = howl.play();
    let isOver = false;
    const end = () => {
      if (isOver) return;
      isOver = true;
      // Howler keeps each listener until its event comes, and most sounds neither fail nor, once stopped, end.
      howl.off('end', end, id).off('playerror', end, id);
      onEnd();
    };
    howl.once('end', end, id);
    howl.once('playerror', end, id);
    return {
      stop() {
        if (isOver) return;
        howl.stop(id);
        end();
      },
    };
  };
}

class HowlLoop implements Loop {
  #currentId: number | undefined;
  #fadingId: number | undefined;
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly howl: Howl,
    private volume: number,
    private readonly fade: number,
  ) {
    this.#startRound();
  }

  setVolume(volume: number): void {
    this.volume = volume;
    this.#stopFading();
    // A fade under way would go on to the former volume.
    if (this.#currentId !== undefined) this.howl.volume(volume, this.#currentId);
  }

  pause(): void {
    clearTimeout(this.#timer);
    this.#stopFading();
    this.howl.pause(this.#currentId);
  }

  resume(): void {
    if (this.#currentId === undefined || this.howl.playing(this.#currentId)) return;
    this.howl.play(this.#currentId);
    this.#scheduleNextRound();
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.howl.stop();
    this.#currentId = undefined;
  }

  #startRound(): void {
    this.#stopFading();
    this.#fadingId = this.#currentId;
    if (this.#fadingId !== undefined) this.#fade(this.volume, 0, this.#fadingId);
    this.#currentId = this.howl.play();
    this.#fade(0, this.volume, this.#currentId);
    // Before the first touch the browser does not play yet.
    if (this.howl.playing(this.#currentId)) this.#scheduleNextRound();
    else this.howl.once('play', () => this.#scheduleNextRound(), this.#currentId);
  }

  #scheduleNextRound(): void {
    clearTimeout(this.#timer);
    // The first touch may come after the stop.
    if (this.#currentId === undefined) return;
    const left = (this.howl.duration() - this.howl.seek(this.#currentId)) * 1000;
    this.#timer = setTimeout(() => this.#startRound(), Math.max(0, left - this.fade));
  }

  #stopFading(): void {
    if (this.#fadingId !== undefined) this.howl.stop(this.#fadingId);
    this.#fadingId = undefined;
  }

  #fade(from: number, to: number, id: number): void {
    this.howl.volume(from, id);
    // A fade between equal volumes would never end.
    if (from !== to) this.howl.fade(from, to, this.fade, id);
  }
}
