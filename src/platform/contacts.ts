import type { PermissionStatus } from './permissions.ts';

export interface PhoneContact {
  readonly name: string;
  /** As the player typed them. */
  readonly numbers: readonly string[];
}

export interface ContactsPort {
  /** Only looks; never asks the user. */
  permission(): Promise<PermissionStatus>;
  /** Asks the user, unless the phone no longer lets an app ask. */
  request(): Promise<PermissionStatus>;
  /** In the order of their names. */
  read(): Promise<readonly PhoneContact[]>;
  /** Where the user can give a permission that the app can no longer ask for. */
  openSettings(): Promise<void>;
}
