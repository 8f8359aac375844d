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
/** A slider changes the draft in every frame, so it is stored later. */
const STORE_AFTER_MS = 250;

/** The draft of the player's next tournament. It is stored on the phone, so that it survives the end of the app. */
class CustomTournamentInfoNotifier extends Notifier<CustomTournamentInfo> {
  build(): CustomTournamentInfo {
    return readStoredRecord(this.ref, STORED, CustomTournamentInfo) ?? CustomTournamentInfo({});
  }

  change(changes: Partial<CustomTournamentInfo>): void {
    this.#set(changed(this.state, changes));
  }

  /** Takes over the link of a chat group from its field. If the link is wrong, the field says why. */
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

  /** An old draft gets a new start time. */
  forgetPassedStart(): void {
    const { startTime } = this.state;
    if (startTime !== null && startTime < readServerNow(this.ref)) this.change({ startTime: null });
  }

  /** Figures for other terms are dropped. */
  propose(terms: Terms, proposal: CashBattleRewardBreakup): void {
    this.#set(withProposal(this.state, terms, proposal));
  }

  /** Starts a new draft. */
  clear(): void {
    this.forgetStored();
    this.state = CustomTournamentInfo({});
    this.ref.invalidate(typedLinkProvider);
  }

  /** What is shown stays until the end of the app. */
  forgetStored(): void {
    this.begin('store');
    this.ref.read(preferencesServiceProvider).remove(STORED);
  }

  async #set(next: CustomTournamentInfo): Promise<void> {
    if (next === this.state) return;
    this.state = next;
    // Also false once another player has signed in.
    const isLatest = this.begin('store');
    await wait(STORE_AFTER_MS);
    if (isLatest()) storeRecord(this.ref, STORED, CustomTournamentInfo, next);
  }
}

interface TypedLink {
  readonly text: string;
  readonly fault?: Sentence;
}

/** The text in the field for a group's link, kept while its section is folded. */
export const typedLinkProvider = stateProvider('typedLinkProvider', (): TypedLink => ({ text: '' }), {
  keepAlive: true,
});

export const customTournamentInfoNotifierProvider = notifierProvider(
  'customTournamentInfoNotifierProvider',
  CustomTournamentInfoNotifier,
  { keepAlive: true },
);
