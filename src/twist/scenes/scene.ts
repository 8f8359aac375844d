import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import type { Curve, Track, TrackRow } from '../../ui/motion/timeline.ts';

/** How one thing on the stage moves. Offsets are in `--px`, angles in degrees. */
export interface Motion {
  readonly opacity?: Track<number>;
  readonly translate?: Track<readonly [x: number, y: number]>;
  readonly rotate?: Track<number>;
  readonly scale?: Track<number>;
  /** Goes on for as long as the scene is shown, in rounds of its own length. */
  readonly repeats?: true;
}

/** A film of the show. All times are milliseconds from its start. */
export interface Scene<Part extends string = string> {
  /** Its last frame stands until something else is shown. */
  readonly lasts: number;
  /** The frame that is shown to players who prefer less motion. Absent: the last one. */
  readonly stillAt?: number;
  readonly sounds: readonly (readonly [at: number, sound: SoundEvent])[];
  readonly tracks: Readonly<Record<Part, Motion>>;
}

/** Into its place, a little beyond it, and back. */
export const spring: Curve = [0.2, 1.6, 0.4, 1];
export const softly: Curve = [0.2, 0.9, 0.3, 1];
/** As things fall. */
export const falling: Curve = [0.5, 0, 0.9, 0.4];

export const fadeIn = (start: number, end: number): TrackRow<number> => ({ from: 0, to: 1, start, end });
export const fadeOut = (start: number, end: number): TrackRow<number> => ({ from: 1, to: 0, start, end });
