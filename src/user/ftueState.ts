import { apiProvider } from '../api/client.ts';
import { Notifier } from '../container/notifier.ts';
import { notifierProvider } from '../container/providers.ts';
import { type BackgroundVolumeState, FTUEState } from '../models/user.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { type Preferences, preferencesServiceProvider } from '../services/storage/preferences.ts';
import { readStoredRecord, storeRecord } from '../services/storage/storedRecord.ts';
import { copy } from '../value/value.ts';
import { currentUserStateNotifierProvider } from './currentUser.ts';
import { updateFTUEState } from './operations.ts';

const KEY = 'ftue_state';
/** Stored while the account does not have the latest state yet. */
const UNSENT = 'ftue_state_unsent';

/** What the player has already seen or done. It is stored on the phone and in the player's account. */
class FTUEStateNotifier extends Notifier<FTUEState> {
  #isUnsent = false;
  #isSending = false;

  build(): FTUEState {
    this.ref.listen(currentUserStateNotifierProvider, (user) => user && this.#takeOver(user.ftueStateV2));
    this.#isUnsent = this.ref.read(preferencesServiceProvider).getBool(UNSENT) === true;
    if (this.#isUnsent) this.ref.afterBuild(() => this.#send());
    const theirs = this.ref.read(currentUserStateNotifierProvider)?.ftueStateV2;
    const known = this.#isUnsent ? undefined : theirs;
    return known ?? readStoredRecord(this.ref, KEY, FTUEState) ?? theirs ?? FTUEState({});
  }

  /** `change({ hasSeenLanguageSelector: true })` */
  change(changes: Partial<FTUEState>): void {
    this.#isUnsent = true;
    this.#note((preferences) => preferences.set(UNSENT, true));
    this.#become(copy(this.state, changes));
    this.#send();
  }

  setBackgroundVolumeState(backgroundVolumeState: BackgroundVolumeState): void {
    this.change({ backgroundVolumeState });
  }

  #become(state: FTUEState): void {
    this.state = state;
    storeRecord(this.ref, KEY, FTUEState, state);
  }

  #note(write: (preferences: Preferences) => Promise<void>): void {
    write(this.ref.read(preferencesServiceProvider)).catch((error) =>
      reportFailure(this.ref, 'noting what the account has heard', error),
    );
  }

  /** The account's state counts, unless it does not have the latest change yet. A new account has none. */
  #takeOver(theirs: FTUEState | null): void {
    if (this.#isUnsent) this.#send();
    else if (theirs && !this.#isSending && theirs !== this.state) this.#become(theirs);
  }

  /** Sends one state at a time, and always the newest. Otherwise two quick changes could undo each other for ever. */
  async #send(): Promise<void> {
    if (this.#isSending) return;
    this.#isSending = true;
    const isSameSession = this.begin('send');
    const user = this.ref.notifier(currentUserStateNotifierProvider);
    try {
      while (this.#isUnsent && user.state) {
        const { state } = this;
        this.#isUnsent = false;
        const isTaken = await this.ref.read(apiProvider).send(updateFTUEState, { opts: state });
        if (!isSameSession()) return;
        if (!isTaken) {
          this.#isUnsent = true;
          return;
        }
        user.change({ ftueStateV2: state });
        if (!this.#isUnsent) this.#note((preferences) => preferences.remove(UNSENT));
      }
    } catch (error) {
      // It is sent with the next change, or when the user is read again.
      this.#isUnsent = true;
      if (isSameSession()) {
        reportFailure(this.ref, 'updating user ftue state', error);
      }
    } finally {
      this.#isSending = false;
    }
  }
}

export const ftueStateNotifierProvider = notifierProvider('ftueStateNotifierProvider', FTUEStateNotifier, {
  keepAlive: true,
});
