import type { PictureName } from '../../ui/pictures/Picture.tsx';

interface Platform {
  /** Of its invitations. */
  readonly hosts: readonly string[];
  readonly picture?: PictureName;
  /** Opens its app, where a group is made. */
  readonly app?: string;
}

/** Where a tournament's players may talk. */
export const GROUP_PLATFORMS = {
  Discord: { hosts: ['discord.gg', 'discord.com'], picture: 'custom/discord.svg', app: 'discord://' },
  Whatsapp: { hosts: ['chat.whatsapp.com', 'wa.me'], picture: 'custom/whatsapp.svg', app: 'whatsapp://send' },
  Telegram: { hosts: ['t.me', 'telegram.me'], picture: 'custom/telegram.svg', app: 'tg://' },
  /** All others that have groups. */
  Website: { hosts: ['m.me', 'signal.group'] },
} as const satisfies Record<string, Platform>;

type GroupPlatform = keyof typeof GROUP_PLATFORMS;

export interface GroupLink extends Pick<Platform, 'picture'> {
  /** With its scheme, so that it can be opened. */
  readonly url: string;
  readonly platform: GroupPlatform;
  /** Without the scheme. */
  readonly shown: string;
}

const ADDRESS = /^(https?:\/\/)?([a-z\d-]+\.)+[a-z]{2,}(\/\S*)?$/i;

/** A host such as "xn--a.com" looks like one and is none. */
function addressIn(text: string): URL | null {
  const typed = text.trim();
  if (!ADDRESS.test(typed)) return null;
  return URL.parse(/^https?:/i.test(typed) ? typed : `https://${typed}`);
}

/** Whether a text is an address at all. */
export const isAddress = (text: string): boolean => addressIn(text) !== null;

/** Long names are those of a platform's own servers: "eu.west.discord.com". */
function isHostOf({ hosts }: Platform, host: string): boolean {
  const labels = host.split('.');
  return hosts.includes(labels.length >= 4 ? labels.slice(-2).join('.') : host);
}

/** An invitation to a group, or undefined when the text leads anywhere else. */
export function readGroupLink(text: string): GroupLink | undefined {
  const address = addressIn(text);
  if (!address) return undefined;
  const { href, hostname } = address;
  const found = Object.entries<Platform>(GROUP_PLATFORMS).find(([, one]) => isHostOf(one, hostname));
  if (!found) return undefined;
  const [platform, { picture }] = found as [GroupPlatform, Platform];
  return { url: href, platform, shown: href.replace(/^https?:\/\//, ''), ...(picture && { picture }) };
}
