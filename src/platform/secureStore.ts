/** Texts that only this app can read, encrypted with a key that never leaves the phone. */
export interface SecureStorePort {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  /** Also fine when nothing is stored. */
  remove(key: string): Promise<void>;
}
