/*
 * Turns the draft's terms into the server's proposal without a request for each step of a slider.
 * `AskedTermsNotifier` follows the draft at a limited pace, and the last provider fetches figures
 * for the terms it lets through. Until those equal the draft's current terms, the result is
 * loading, so figures never appear beside terms they were not made for.
 */
import { type AsyncValue, loading } from '../../container/async.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { prizePoolBreakupProvider } from '../../contests/data/prizePoolBreakup.ts';
import type { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { equals } from '../../value/value.ts';
import { type Terms, termsOf } from '../customTournamentInfo.ts';
import { areValidTerms } from '../rules/faults.ts';
import { customTournamentInfoNotifierProvider } from './draft.ts';

/** The server's figures for a full tournament. */
export const proposalFor = ({ entryFee, playersCount, serviceTakeRate }: Terms) =>
  prizePoolBreakupProvider({
    entryFee,
    takeRate: serviceTakeRate / 100,
    currPlayerCount: playersCount,
    maxPlayer: playersCount,
  });

const ASK_EVERY_MS = 500;

/** The draft's valid terms, changed only as often as the server may be asked. */
class AskedTermsNotifier extends Notifier<Terms | undefined> {
  #rest: ReturnType<typeof setTimeout> | undefined;

  build(): Terms | undefined {
    this.ref.onDispose(() => clearTimeout(this.#rest));
    this.#rest = undefined;
    this.ref.listen(customTournamentInfoNotifierProvider, () => this.#changed(), termsOf);
    const terms = this.#wanted();
    // The terms at the start are asked about at once, so they begin a rest as well.
    if (terms) this.#wait();
    return terms;
  }

  #wanted(): Terms | undefined {
    const terms = termsOf(this.ref.read(customTournamentInfoNotifierProvider));
    return areValidTerms(terms) ? terms : undefined;
  }

  /** Of several quick changes, the first is sent at once, and then the last. */
  #changed(): void {
    // No timer means that the last rest is over. Changes at 0, 100 and 200 ms are thus asked about
    // at 0 and, with the last terms, at 700 ms, as each change restarts the timer.
    if (this.#rest === undefined) this.state = this.#wanted();
    this.#wait();
  }

  #wait(): void {
    clearTimeout(this.#rest);
    this.#rest = setTimeout(() => {
      this.#rest = undefined;
      const terms = this.#wanted();
      // Terms that are back at the asked ones need no new request, and the rest ends here.
      if (equals(terms, this.state)) return;
      this.state = terms;
      this.#wait();
    }, ASK_EVERY_MS);
  }
}

const askedTermsProvider = notifierProvider('askedTermsProvider', AskedTermsNotifier);

/** The prizes that the server proposes for the draft's terms. */
export const prizePoolDistributionNotifierProvider = provider(
  'prizePoolDistributionNotifierProvider',
  (ref): AsyncValue<CashBattleRewardBreakup> => {
    const terms = ref.watch(customTournamentInfoNotifierProvider, termsOf);
    const asked = ref.watch(askedTermsProvider);
    // Invalid terms are undefined here and stay loading, with no request.
    return asked && equals(asked, terms) ? ref.watch(proposalFor(asked)) : loading();
  },
);
