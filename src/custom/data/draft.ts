import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import { isAddress, readGroupLink } from '../../contests/rules/groupLink.ts';
import type { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { readStoredRecord, storeRecord } from '../../services/storage/storedRecord.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { wait } from '../../value/wait.ts';
import { CustomTournamentInfo, changed, type Terms, withProposal } from '../customTournamentInfo.ts';
import { MAX_LINKS } from '../rules/limits.ts';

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

  /** Takes the group's link that stands in its field. Where it can't, the field says why. */
  saveLink(): boolean {
    const field = this.ref.notifier(typedLinkProvider);
    const { text } = field.state;
    const { groupLinks } = this.state;
    if (!text.trim() || groupLinks.length >= MAX_LINKS) return true;
    const link = readGroupLink(text);
    if (!link) {
      field.state = { text, fault: [isAddress(text) ? 'custom.invalidDomain' : 'custom.invalidUrl'] };
      return false;
    }
    if (!groupLinks.includes(link.url)) this.change({ groupLinks: [...groupLinks, link.url] });
    field.state = { text: '' };
    return true;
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
    this.ref.invalidate(typedLinkProvider);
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

interface TypedLink {
  readonly text: string;
  readonly fault?: Sentence;
}

/** What stands in the field for a group's link, also while its section is folded. */
export const typedLinkProvider = stateProvider('typedLinkProvider', (): TypedLink => ({ text: '' }), {
  keepAlive: true,
});

export const customTournamentInfoNotifierProvider = notifierProvider(
  'customTournamentInfoNotifierProvider',
  CustomTournamentInfoNotifier,
  { keepAlive: true },
);
