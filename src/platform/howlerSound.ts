import { Howl } from 'howler';
import type { Loop, Sound } from './audio.ts';

export const loadSound = (address: string): Promise<Sound> =>
  new Promise((resolve, reject) => {
    const howl = new Howl({
      src: [address],
      format: ['mp3'],
      pool: 10,
      onload: () =>
        resolve({ start: startOf(howl), loop: (volume, fade) => new HowlLoop(howl, volume, fade) }),
      onloaderror: (_, problem) => reject(new Error(`${address} cannot be played: ${problem}`)),
    });
  });

const startOf =
  (howl: Howl): Sound['start'] =>
  (volume, onEnd) => {
    // Until the first touch a browser is mute, and would play all that was asked before at that touch.
    if (!navigator.userActivation.hasBeenActive) return undefined;
    const id = howl.play();
    howl.volume(volume, id);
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

class HowlLoop implements Loop {
  #now: number | undefined;
  #leaving: number | undefined;
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly howl: Howl,
    private volume: number,
    private readonly fade: number,
  ) {
    this.#begin();
  }

  setVolume(volume: number): void {
    this.volume = volume;
    this.#endLeaving();
    // A fade under way would go on to the former volume.
    if (this.#now !== undefined) this.howl.volume(volume, this.#now);
  }

  pause(): void {
    clearTimeout(this.#timer);
    this.#endLeaving();
    this.howl.pause(this.#now);
  }

  resume(): void {
    if (this.#now === undefined || this.howl.playing(this.#now)) return;
    this.howl.play(this.#now);
    this.#planNext();
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.howl.stop();
    this.#now = undefined;
  }

  #begin(): void {
    this.#endLeaving();
    this.#leaving = this.#now;
    if (this.#leaving !== undefined) this.#fade(this.volume, 0, this.#leaving);
    this.#now = this.howl.play();
    this.#fade(0, this.volume, this.#now);
    // Before the first touch it only waits.
    if (this.howl.playing(this.#now)) this.#planNext();
    else this.howl.once('play', () => this.#planNext(), this.#now);
  }

  #planNext(): void {
    clearTimeout(this.#timer);
    // The first touch may come after the stop.
    if (this.#now === undefined) return;
    const left = (this.howl.duration() - this.howl.seek(this.#now)) * 1000;
    this.#timer = setTimeout(() => this.#begin(), Math.max(0, left - this.fade));
  }

  #endLeaving(): void {
    if (this.#leaving !== undefined) this.howl.stop(this.#leaving);
    this.#leaving = undefined;
  }

  #fade(from: number, to: number, id: number): void {
    this.howl.volume(from, id);
    // A fade between equal volumes would never end.
    if (from !== to) this.howl.fade(from, to, this.fade, id);
  }
}
