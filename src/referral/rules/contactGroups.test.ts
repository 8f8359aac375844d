import { expect, test } from 'vitest';
import { entriesOf, filterContactsByName, groupContacts } from './contactGroups.ts';
import { inviteLinks } from './inviteLinks.ts';
import { phoneNumberOf } from './phoneNumberOf.ts';

test.each([
  ['098765 00011', '+919876500011'],
  ['+91 98765-00011', '+919876500011'],
  ['98765 00011', '+919876500011'],
  ['+91 (0) 98765 00011', '+919876500011'],
  ['0091 9876500011', '+919876500011'],
  ['+44 20 7946 0018', '+442079460018'],
  ['+1 987 650 001', '+1987650001'],
  ['1909', '1909'],
])('%s is %s', (typed, number) => expect(phoneNumberOf(typed)).toBe(number));

test('a number that a name has twice is one entry, three numbers are three', () => {
  const entries = entriesOf([
    { name: 'Anil', numbers: ['098765 00011', '+91 98765 00011'] },
    { name: 'Office', numbers: ['98765 00012', '98765 00013', '98765 00014'] },
    { name: 'Nobody', numbers: [] },
    // Kept by the phone and by the card in it.
    { name: 'Anil', numbers: ['98765 00011'] },
  ]);
  expect(entries.map(({ name }) => name)).toEqual(['Anil', 'Office', 'Office', 'Office']);
});

test('groups are whole letters, and a search leaves out those without a match', () => {
  const numbers = ['98765 00011'];
  const names = ['anil', 'Arun', 'Bunty', 'कीर्ति', '👩‍🌾 Farm', ''];
  const groups = groupContacts(entriesOf(names.map((name) => ({ name, numbers }))));
  expect([...groups.keys()]).toEqual(['A', 'B', 'की', '👩‍🌾', '#']);
  const found = (text: string) =>
    [...filterContactsByName(groups, text)].map(([title, all]) => [title, all.map(({ name }) => name)]);
  expect(found('RU')).toEqual([['A', ['Arun']]]);
  expect(found('n')).toEqual([
    ['A', ['anil', 'Arun']],
    ['B', ['Bunty']],
  ]);
  expect(filterContactsByName(groups, '')).toBe(groups);
});

test('number and message arrive whole, whatever they hold', () => {
  const message = 'Win & play #1\nat https://tarvelin.example/?a=1&b=2';
  const { chat, sms } = inviteLinks('+919876500011', message);
  const { searchParams } = new URL(chat);
  expect([searchParams.get('phone'), searchParams.get('text')]).toEqual(['+919876500011', message]);
  expect(sms.startsWith('sms:+919876500011?body=')).toBe(true);
  expect(new URL(sms).searchParams.get('body')).toBe(message);
});
