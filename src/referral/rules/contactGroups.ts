import { UserContactInfo } from '../../models/inputs.ts';
import type { RecordOf } from '../../models/kit/record.ts';
import type { PhoneContact } from '../../platform/contacts.ts';
import { phoneNumberOf } from './phoneNumberOf.ts';

export type Contact = RecordOf<typeof UserContactInfo>;
/** By the first letters of the names, in the order in which they come. */
export type ContactGroups = ReadonlyMap<string, readonly Contact[]>;

const WITHOUT_NAME = '#';

/** An entry for each number of each contact, once. A contact without numbers cannot be invited. */
export function entriesOf(contacts: readonly PhoneContact[]): readonly Contact[] {
  const entries = new Map<string, Contact>();
  for (const { name, numbers } of contacts)
    for (const phoneNumber of numbers.map(phoneNumberOf))
      if (phoneNumber !== '') entries.set(`${name} ${phoneNumber}`, UserContactInfo({ name, phoneNumber }));
  return [...entries.values()];
}

/** Made only when the contacts are opened: it takes a cheap phone 40 ms. */
let letters: Intl.Segmenter | undefined;

/** A letter may be made of several signs, as in Hindi. */
function titleOf({ name }: Contact): string {
  letters ??= new Intl.Segmenter('en', { granularity: 'grapheme' });
  const [first] = letters.segment(name.trim());
  return first?.segment.toUpperCase() ?? WITHOUT_NAME;
}

export function groupContacts(contacts: readonly Contact[]): ContactGroups {
  const groups = new Map<string, Contact[]>();
  for (const contact of contacts) {
    const title = titleOf(contact);
    const group = groups.get(title);
    if (group) group.push(contact);
    else groups.set(title, [contact]);
  }
  return groups;
}

/** Those whose names hold the text. Groups without any are left out. */
export function filterContactsByName(groups: ContactGroups, partialName: string): ContactGroups {
  const wanted = partialName.trim().toUpperCase();
  if (wanted === '') return groups;
  const found = [...groups].map(
    ([title, contacts]) =>
      [title, contacts.filter(({ name }) => name.toUpperCase().includes(wanted))] as const,
  );
  return new Map(found.filter(([, contacts]) => contacts.length > 0));
}
