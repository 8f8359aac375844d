import type { PictureName } from '../../ui/pictures/Picture.tsx';

interface Platform {
  /** Its invitations to a group. Its other pages may ask for a password, or for rights for somebody's program. */
  readonly invitation: RegExp;
  readonly picture?: PictureName;
  /** Opens its app, where a group is made. */
  readonly app?: string;
}

/** Where a tournament's players may talk. */
export const GROUP_PLATFORMS = {
  Discord: {
    invitation: /^discord(\.gg|\.com\/invite)\/[\w-]+$/,
    picture: 'custom/discord.svg',
    app: 'discord://',
  },
  Whatsapp: {
    // Or a chat with one person, by their number.
    invitation: /^(chat\.whatsapp\.com\/(invite\/)?\w+|wa\.me\/\d{8,15})$/,
    picture: 'custom/whatsapp.svg',
    app: 'whatsapp://send',
  },
  Telegram: {
    // Names that end in "bot" are programs.
    invitation: /^(t|telegram)\.me\/((\+(?!\d+$)|joinchat\/)[\w-]+|(?!\w*bot$)\w+)$/i,
    picture: 'custom/telegram.svg',
    app: 'tg://',
  },
  /** All others that have groups. */
  Website: { invitation: /^(m\.me\/j\/[\w-]+|signal\.group\/#[\w=-]+)$/ },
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

/** An invitation to a group, or undefined when the text leads anywhere else. What is added behind a "?" is left out. */
export function readGroupLink(text: string): GroupLink | undefined {
  const address = addressIn(text);
  if (!address) return undefined;
  const { hostname, pathname, hash } = address;
  const shown = `${hostname}${hash ? pathname : pathname.replace(/\/$/, '')}${hash}`;
  const found = Object.entries<Platform>(GROUP_PLATFORMS).find(([, { invitation }]) =>
    invitation.test(shown),
  );
  if (!found) return undefined;
  const [platform, { picture }] = found as [GroupPlatform, Platform];
  return { url: `https://${shown}`, platform, shown, ...(picture && { picture }) };
}
