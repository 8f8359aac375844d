import type { Writer } from '../../container/ref.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { openUrl } from '../../services/phone/openUrl.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import type { Contact } from '../rules/contactGroups.ts';
import { inviteLinks } from '../rules/inviteLinks.ts';

/** Opens the chat app with the message written, else a text message. What fails is not reported: it names people. */
export async function inviteContact(
  ref: Writer,
  { name, phoneNumber }: Contact,
  message: string,
): Promise<void> {
  const { chat, sms } = inviteLinks(phoneNumber, message);
  for (const link of [chat, sms]) if (await openUrl(ref, link).catch(() => false)) return;
  showMessage(ref, ref.read(textsProvider)('kit.linkFailed', name || phoneNumber));
}
