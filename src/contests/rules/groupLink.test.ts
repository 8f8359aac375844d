import { expect, test } from 'vitest';
import { isAddress, readGroupLink } from './groupLink.ts';

test.each([
  ['discord.gg/abc', 'https://discord.gg/abc', 'Discord'],
  ['http://discord.com/invite/abc/', 'https://discord.com/invite/abc', 'Discord'],
  ['https://chat.whatsapp.com/Mohalla42?mode=gi_t', 'https://chat.whatsapp.com/Mohalla42', 'Whatsapp'],
  ['wa.me/919876543210?text=My%20code', 'https://wa.me/919876543210', 'Whatsapp'],
  ['http://t.me/cup', 'https://t.me/cup', 'Telegram'],
  ['t.me/+AbC1-xyz', 'https://t.me/+AbC1-xyz', 'Telegram'],
  ['https://m.me/j/AbY1/', 'https://m.me/j/AbY1', 'Website'],
  ['https://signal.group/#CjQKI', 'https://signal.group/#CjQKI', 'Website'],
  ['https://discord.com/login?redirect_to=a', undefined, undefined],
  ['https://discord.com/oauth2/authorize?client_id=1', undefined, undefined],
  ['https://t.me/prize_bot', undefined, undefined],
  ['https://t.me/+919876543210', undefined, undefined],
  ['https://t.me/share/url?url=a', undefined, undefined],
  ['https://wa.me/message/ABC', undefined, undefined],
  ['https://m.me/somebody', undefined, undefined],
  ['https://signal.group/', undefined, undefined],
  ['mohalla chat', undefined, undefined],
  ['javascript://discord.gg/x', undefined, undefined],
  ['https://discord.gg.example.org', undefined, undefined],
  ['https://xn--a.discord.gg', undefined, undefined],
  ['https://discord.gg@example.org/a', undefined, undefined],
])('the group link "%s"', (text, url, platform) => {
  expect(readGroupLink(text)).toEqual(url && expect.objectContaining({ url, platform }));
  if (url) expect(isAddress(text)).toBe(true);
});
