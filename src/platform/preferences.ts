export type Preference = string | number | boolean;

/** Small things that this installation remembers. */
export interface PreferencesPort {
  /** Everything that is stored; read once, at the start. */
  readAll(): Promise<Readonly<Record<string, Preference>>>;
  set(key: string, value: Preference): Promise<void>;
  remove(key: string): Promise<void>;
}
