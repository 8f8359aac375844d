/** Where a tournament's players may talk, by the hosts of the invitations. */
const HOSTS = {
  Discord: ['discord.gg', 'discord.com'],
  Telegram: ['t.me', 'telegram.me'],
  Whatsapp: ['chat.whatsapp.com', 'wa.me'],
  Website: ['m.me', 'signal.group'],
} as const satisfies Record<string, readonly string[]>;

export type GroupPlatform = keyof typeof HOSTS;

export interface GroupLink {
  /** With its scheme, so that it can be opened. */
  readonly url: string;
  readonly platform: GroupPlatform;
  /** Without the scheme. */
  readonly shown: string;
}

const ADDRESS = /^(https?:\/\/)?([a-z\d-]+\.)+[a-z]{2,}(\/\S*)?$/i;

/** Whether a text is an address at all. */
export const isAddress = (text: string): boolean => ADDRESS.test(text.trim());

/** Long names are those of a platform's own servers: "eu.west.discord.com". */
function isHostOf(platform: GroupPlatform, host: string): boolean {
  const labels = host.split('.');
  const name = labels.length >= 4 ? labels.slice(-2).join('.') : host;
  return (HOSTS[platform] as readonly string[]).includes(name);
}

/** An invitation to a group, or undefined when the text leads anywhere else. */
export function readGroupLink(text: string): GroupLink | undefined {
  if (!isAddress(text)) return undefined;
  const typed = text.trim();
  const { href, hostname } = new URL(/^https?:/i.test(typed) ? typed : `https://${typed}`);
  const platform = (Object.keys(HOSTS) as GroupPlatform[]).find((one) => isHostOf(one, hostname));
  return platform && { url: href, platform, shown: href.replace(/^https?:\/\//, '') };
}
