import type { Reader } from '../../container/ref.ts';
import type { LaunchMode } from '../../platform/links.ts';
import { platformProvider } from '../../platform/platform.ts';

/** Web, mail, telephone, the app store, the chat apps and UPI payments. */
const allowed = new Set('http https mailto tel sms market whatsapp tg discord upi'.split(' '));

/** False for an address that the phone cannot open, or that has no business in this app. */
export async function openUrl(
  ref: Reader,
  url: string,
  mode: LaunchMode = 'platformDefault',
): Promise<boolean> {
  const scheme = URL.parse(url)?.protocol.slice(0, -1) ?? '';
  const isWeb = scheme === 'http' || scheme === 'https';
  if (mode.startsWith('inApp') && !isWeb) throw new TypeError('Only web pages open inside the app');
  const { links } = ref.read(platformProvider);
  if (!allowed.has(scheme) || !(await links.canOpen(url))) return false;
  await links.open(url, mode);
  return true;
}
