export interface ScreenAwakePort {
  /** Players may watch a round without touching the screen, which must not go dark. */
  keep(isAwake: boolean): Promise<void>;
}
