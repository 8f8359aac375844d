import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { readServerNow } from '../../services/clock.ts';
import { preferencesServiceProvider } from '../../services/preferences.ts';
import { readStoredRecord, storeRecord } from '../../services/storedRecord.ts';
import { wait } from '../../value/wait.ts';
import { CustomTournamentInfo, changed, type Terms, withProposal } from '../customTournamentInfo.ts';

const STORED = 'custom_tournament';
/** A slider changes it with every frame. */
const STORE_AFTER_MS = 250;

/** The one thing that the player changes while he makes a tournament. The phone keeps it when it ends the app. */
class CustomTournamentInfoNotifier extends Notifier<CustomTournamentInfo> {
  build(): CustomTournamentInfo {
    return readStoredRecord(this.ref, STORED, CustomTournamentInfo) ?? CustomTournamentInfo({});
  }

  change(changes: Partial<CustomTournamentInfo>): void {
    this.#set(changed(this.state, changes));
  }

  /** A draft may be from yesterday. It is offered a new start then. */
  forgetPassedStart(): void {
    const { startTime } = this.state;
    if (startTime !== null && startTime < readServerNow(this.ref)) this.change({ startTime: null });
  }

  /** Figures that were asked with other terms are dropped. */
  propose(terms: Terms, proposal: CashBattleRewardBreakup): void {
    this.#set(withProposal(this.state, terms, proposal));
  }

  /** The next one begins anew. */
  clear(): void {
    this.begin('store');
    this.state = CustomTournamentInfo({});
    this.ref.read(preferencesServiceProvider).remove(STORED);
  }

  async #set(next: CustomTournamentInfo): Promise<void> {
    if (next === this.state) return;
    this.state = next;
    // Also false once somebody else has signed in.
    const isLatest = this.begin('store');
    await wait(STORE_AFTER_MS);
    if (isLatest()) storeRecord(this.ref, STORED, CustomTournamentInfo, next);
  }
}

export const customTournamentInfoNotifierProvider = notifierProvider(
  'customTournamentInfoNotifierProvider',
  CustomTournamentInfoNotifier,
  { keepAlive: true },
);
