type ConfigDefaults = Readonly<Record<string, string | number | boolean>>;
export type ConfigValues = Readonly<Record<string, string>>;

export interface RemoteConfigPort {
  setDefaults(defaults: ConfigDefaults): Promise<void>;
  /** Gives up after five seconds. What was activated at an earlier start stays in force then. */
  fetchAndActivate(): Promise<void>;
  activate(): Promise<void>;
  /** The values in force. */
  readAll(): Promise<ConfigValues>;
  /** Calls with the keys of each update that can be activated. */
  onUpdate(listener: (keys: readonly string[]) => void): () => void;
}
