/*
 * Opens outside addresses for controls and tells the player when that fails. The two named links
 * only choose an address and a label, then go through `openLink`, which resolves to whether it
 * worked.
 */
import type { Writer } from '../../container/ref.ts';
import type { LaunchMode } from '../../platform/links.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { termsAddress } from '../../services/config/termsAddress.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { openUrl } from '../../services/phone/openUrl.ts';
import { showMessage } from '../layers/messages.ts';

const COMMUNITY_CHAT = import.meta.env.VITE_COMMUNITY_CHAT ?? 'https://chat.tarvelin.example/';

/** Opens a link. If that fails, a message says that `name` could not be opened. */
export async function openLink(ref: Writer, url: string, name: string, mode?: LaunchMode): Promise<boolean> {
  // A rejection counts as a plain false, so both kinds of failure lead to the same message.
  const isOpen = await openUrl(ref, url, mode).catch(() => false);
  if (!isOpen) showMessage(ref, ref.read(textsProvider)('kit.linkFailed', name));
  return isOpen;
}

export const openCommunityChatLink = (ref: Writer): Promise<boolean> =>
  openLink(ref, COMMUNITY_CHAT, ref.read(textsProvider)('kit.communityChat'));

export function openTerms(ref: Writer): Promise<boolean> {
  // Read at each call, not once at load like the chat's address.
  const address = termsAddress(ref.read(remoteConfigServiceProvider));
  return openLink(ref, address, ref.read(textsProvider)('kit.terms'), 'inAppWebView');
}
