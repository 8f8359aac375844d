/** One playing of a sound. */
export interface Playback {
  stop(): void;
}

/** A sound that repeats until it is stopped. */
export interface Loop extends Playback {
  setVolume(volume: number): void;
  /** `resume` continues from the same place. */
  pause(): void;
  resume(): void;
}

export interface Sound {
  /** `onEnd` is called once, at its end or when stopped. Undefined while the browser does not allow sound yet. */
  start(volume: number, onEnd: () => void): Playback | undefined;
  /** It fades in, and each round begins while the last one fades out. Both take `fade` milliseconds. */
  loop(volume: number, fade: number): Loop;
}

export interface AudioPort {
  /** `address` is that of an MP3 file, whatever its name ends in. */
  load(address: string): Promise<Sound>;
}
