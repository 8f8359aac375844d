import type { Writer } from '../container/ref.ts';
import { textsProvider } from '../services/language/localization.ts';
import { openUrl } from '../services/phone/openUrl.ts';
import { showMessage } from '../ui/layers/messages.ts';

/** Opens a group, or a chat app, outside of this one. A phone without that app says so. */
export async function openChat(ref: Writer, url: string): Promise<void> {
  const isOpen = await openUrl(ref, url, 'externalApplication').catch(() => false);
  if (!isOpen) showMessage(ref, ref.read(textsProvider)('custom.appMissing'));
}
