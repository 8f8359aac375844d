/*
 * Plays the phone's contacts and their permission from sandbox settings. `request` stores its
 * answer under the setting that `permission` reads, so the two agree afterwards.
 */
import type { ContactsPort, PhoneContact } from '../contacts.ts';
import type { PermissionStatus } from '../permissions.ts';
import { control } from './control.ts';
import { answerAs, record, setting } from './phone.ts';

const PERMISSION = 'contactsPermission';

export const contacts: ContactsPort = {
  permission: () => answerAs('contacts', () => setting<PermissionStatus>(PERMISSION, 'denied')),
  request: () =>
    answerAs('contacts', async () => {
      const status = await setting<PermissionStatus>(PERMISSION, 'denied');
      // Only "denied" leads to a question. "permanentlyDenied", for one, comes back as it is.
      if (status !== 'denied') return status;
      const answer = await setting<PermissionStatus>('contactsAnswer', 'granted');
      await control('setPhone', { [PERMISSION]: answer });
      return answer;
    }),
  read: () =>
    answerAs('contacts', async () => {
      // That it was read, not what.
      record('contacts', 'read');
      // Loaded with the first read. These contacts are the default for the setting `contacts`.
      const { SEEDED_CONTACTS } = await import('./seededContacts.ts');
      return setting<readonly PhoneContact[]>('contacts', SEEDED_CONTACTS);
    }),
  openSettings: () => answerAs('contacts', () => record('contacts', 'settings')),
};
