/** One playing of a sound. */
export interface Playback {
  stop(): void;
}

/** A sound that goes round and round. */
export interface Loop extends Playback {
  setVolume(volume: number): void;
  /** It goes on from there. */
  pause(): void;
  resume(): void;
}

export interface Sound {
  /** `onEnd` is told once: when it has played to its end, or was stopped. Undefined when nobody can hear it yet. */
  start(volume: number, onEnd: () => void): Playback | undefined;
  /** It fades in, and each round begins while the last one fades out. Both take `fade` milliseconds. */
  loop(volume: number, fade: number): Loop;
}

export interface AudioPort {
  /** `address` is that of an MP3 file, whatever its name ends in. */
  load(address: string): Promise<Sound>;
}
