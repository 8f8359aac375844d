import { apiProvider } from '../../api/client.ts';
import { sendOnce } from '../../api/sendOnce.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import type { TarvelinUser } from '../../models/user.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { type StateOf, state } from '../../value/states.ts';
import { copy } from '../../value/value.ts';
import { currentUserStateNotifierProvider } from '../currentUser.ts';
import { CurrentUser, UpdateUsername } from '../operations.ts';
import { usernameFault } from './usernameRules.ts';

const UsernameState = state('UsernameState', {
  username: '',
  loading: false,
  error: null as string | null,
});
type UsernameState = StateOf<typeof UsernameState>;

/** Something about the user is being saved. */
export const userUpdateBusyProvider = stateProvider('userUpdateBusyProvider', () => false, {
  keepAlive: true,
});

/** The name in the field, until the server has accepted it. */
class UsernameNotifier extends Notifier<UsernameState> {
  #isSaving = false;

  build(): UsernameState {
    const nameOf = (user: TarvelinUser | null) => user?.username ?? '';
    // A player who comes back while the name is being saved sees the last saved one.
    this.ref.listen(
      currentUserStateNotifierProvider,
      (name, former) => this.state.username === former && this.setUsername(name),
      nameOf,
    );
    return UsernameState({ username: nameOf(this.ref.read(currentUserStateNotifierProvider)) });
  }

  setUsername(username: string): void {
    this.state = copy(this.state, { username, error: null });
  }

  /** Saves the name, or only checks whether it is free. Resolves to true when the server accepts it. */
  async updateUsername(validateOnly: boolean): Promise<boolean> {
    const username = this.state.username.trim();
    const fault = usernameFault(username);
    if (fault) {
      this.state = copy(this.state, { error: this.ref.read(textsProvider)(...fault) });
      return false;
    }
    if (this.#isSaving) return false;
    if (!validateOnly) this.#isSaving = true;
    const isSameSession = this.begin('update');
    this.state = copy(this.state, { loading: true, error: null });
    const outcome = await sendOnce(this.ref, {
      action: 'updating user name',
      send: () => this.ref.read(apiProvider).send(UpdateUsername, { username, validateOnly }),
      hasHappened: async () => !validateOnly && this.#isSaved(username),
      // Sending the same name twice does no harm.
      lookForMs: 0,
    });
    if (!validateOnly) this.#isSaving = false;
    if (!isSameSession()) return false;
    if (outcome.kind !== 'done') {
      this.#refuse(username, outcome);
      return false;
    }
    this.state = copy(this.state, { loading: false, error: null });
    if (!validateOnly) {
      this.ref.notifier(currentUserStateNotifierProvider).change({ username, slug: username });
    }
    return true;
  }

  async #isSaved(username: string): Promise<boolean> {
    const { user } = await this.ref.read(apiProvider).send(CurrentUser, {});
    return user.username === username;
  }

  #refuse(username: string, { reason, error }: { readonly reason: string; readonly error?: unknown }): void {
    trackEvent(this.ref, 'usernameUpdateError', { error: String(error) });
    // The answer is not about the name that is in the field now.
    const isStill = this.state.username.trim() === username;
    this.state = copy(this.state, { loading: false, error: isStill ? reason : null });
  }
}

export const usernameNotifierProvider = notifierProvider('usernameNotifierProvider', UsernameNotifier, {
  keepAlive: true,
});
