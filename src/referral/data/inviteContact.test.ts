/*
 * Checks which app an invitation opens, and what the player is told when there is none. Each case
 * names the protocols the played phone can open; the links port notes every opened address, and
 * the messages are read from the container.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../../testing/loadTexts.ts';
import { UserContactInfo } from '../../models/inputs.ts';
import type { LinksPort } from '../../platform/links.ts';
import { TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { inviteContact } from './inviteContact.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  // Vitest runs the returned function after each test, which brings the real timers back.
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

// The first case offers both apps and expects only the chat app, which fixes the preference.
test.each<[string, readonly string[], string | undefined, readonly string[]]>([
  ['the chat app', ['whatsapp:', 'sms:'], 'whatsapp:', []],
  ['a text message without it', ['sms:'], 'sms:', []],
  ['neither', [], undefined, ['Unable to open link for Anil']],
])('an invitation goes by %s', async (_, apps, expected, said) => {
  const opened: string[] = [];
  const links: LinksPort = {
    initial: async () => undefined,
    onLink: () => () => {},
    async canOpen(url) {
      if (apps.includes(new URL(url).protocol)) return true;
      // A missing app is a rejection here, not false, so inviteContact has to cope with a throw.
      throw new Error('No app for it');
    },
    open: async (url) => void opened.push(url),
  };
  const { container } = new TestPhone({ platform: { links } });
  const anil = UserContactInfo({ name: 'Anil', phoneNumber: '+919876500011' });
  await inviteContact(container, anil, 'Come & play');
  // Only the protocol is compared, with its colon, as URL gives it.
  expect(opened.map((url) => new URL(url).protocol)).toEqual(expected ? [expected] : []);
  expect(container.read(messagesProvider).map(({ text }) => text)).toEqual(said);
});
