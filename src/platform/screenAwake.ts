export interface ScreenAwakePort {
  /** A round is watched and thought about, and the phone must not go dark meanwhile. */
  keep(isAwake: boolean): Promise<void>;
}
