import { expect, test } from 'vitest';
import { isAddress, readGroupLink } from './groupLink.ts';

test.each([
  ['discord.gg/abc', 'https://discord.gg/abc', 'Discord'],
  ['https://chat.whatsapp.com/Mohalla42', 'https://chat.whatsapp.com/Mohalla42', 'Whatsapp'],
  ['http://t.me/cup', 'http://t.me/cup', 'Telegram'],
  ['https://eu.west.discord.com/invite/a', 'https://eu.west.discord.com/invite/a', 'Discord'],
  ['https://signal.group/#a', 'https://signal.group/#a', 'Website'],
  ['mohalla chat', undefined, undefined],
  ['javascript://discord.gg/x', undefined, undefined],
  ['https://discord.gg.example.org', undefined, undefined],
  ['https://xn--a.discord.gg', undefined, undefined],
  ['https://discord.gg@example.org/a', undefined, undefined],
  ['https://www.discord.com/invite/a', undefined, undefined],
])('the group link "%s"', (text, url, platform) => {
  expect(readGroupLink(text)).toEqual(url && expect.objectContaining({ url, platform }));
  if (url) expect(isAddress(text)).toBe(true);
});
