import { CapacitorContacts } from '@capgo/capacitor-contacts';
import type { ContactsPort } from '../contacts.ts';

const statuses = {
  granted: 'granted',
  limited: 'limited',
  denied: 'permanentlyDenied',
  prompt: 'denied',
  'prompt-with-rationale': 'denied',
} as const;

export const contacts: ContactsPort = {
  permission: async () => statuses[(await CapacitorContacts.checkPermissions()).readContacts],
  // Without a list it would ask for the right to change contacts as well.
  request: async () =>
    statuses[(await CapacitorContacts.requestPermissions({ permissions: ['readContacts'] })).readContacts],
  async read() {
    const { contacts } = await CapacitorContacts.getContacts({ fields: ['displayName', 'phoneNumbers'] });
    // The phone puts names in small letters behind all others.
    const { compare } = new Intl.Collator();
    return contacts
      .map(({ displayName = '', phoneNumbers = [] }) => ({
        name: displayName,
        numbers: phoneNumbers.flatMap(({ value }) => value ?? []),
      }))
      .sort((one, other) => compare(one.name, other.name));
  },
  openSettings: () => CapacitorContacts.openSettings(),
};
