import { apiProvider } from '../../api/client.ts';
import { failed } from '../../container/async.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierProvider } from '../../container/providers.ts';
import { ReferralContactOptsList } from '../../models/inputs.ts';
import type { PermissionStatus } from '../../platform/permissions.ts';
import { platformProvider } from '../../platform/platform.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { checkContactsForReferral } from '../operations.ts';
import { type ContactGroups, entriesOf, groupContacts } from '../rules/contactGroups.ts';

const isAllowed = (status: PermissionStatus): boolean => status === 'granted' || status === 'limited';

/**
 * Whom the player can invite; null until they have allowed it. Names and numbers go out in one request and are kept
 * nowhere else. With another player, or after a restart, the phone asks again.
 */
class UserContactsNotifier extends AsyncNotifier<ContactGroups | null> {
  #stopWaiting = () => {};

  async build(): Promise<ContactGroups | null> {
    this.ref.onDispose(() => this.#stopWaiting());
    return null;
  }

  /** Asks the phone, and leads to its settings when it lets nobody ask any more. Also the retry after a failure. */
  async allow(): Promise<void> {
    const { contacts } = this.ref.read(platformProvider);
    const isCurrent = this.begin('allow');
    try {
      const before = await contacts.permission();
      const status = before === 'denied' ? await contacts.request() : before;
      if (!isCurrent()) return;
      if (isAllowed(status)) await this.#read();
      else if (before === 'permanentlyDenied') await this.#openSettings();
    } catch (error) {
      if (isCurrent()) this.state = failed(error, this.state);
    }
  }

  #read(): Promise<void> {
    return this.load(async () => {
      const entries = entriesOf(await this.ref.read(platformProvider).contacts.read());
      const contacts = ReferralContactOptsList({ contacts: entries });
      return groupContacts(await this.ref.read(apiProvider).send(checkContactsForReferral, { contacts }));
    });
  }

  async #openSettings(): Promise<void> {
    const { contacts } = this.ref.read(platformProvider);
    this.#stopWaiting();
    this.#stopWaiting = onReturn(this.ref, async () => {
      this.#stopWaiting();
      const isCurrent = this.begin('allow');
      if (isAllowed(await contacts.permission()) && isCurrent()) this.#read();
    });
    await contacts.openSettings();
  }
}

export const userContactsProvider = asyncNotifierProvider('userContactsProvider', UserContactsNotifier, {
  keepAlive: true,
});
