export type Preference = string | number | boolean;

/** The phone's store for small things. It keeps texts; `services/storage/preferences.ts` makes values of them. */
export interface PreferencesPort {
  readAll(): Promise<Readonly<Record<string, string>>>;
  read(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}
