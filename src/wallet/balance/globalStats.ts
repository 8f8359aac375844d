import { apiProvider } from '../../api/client.ts';
import { answeredBy } from '../../api/operation.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { type DepositSummary, GlobalStatsForApp, type OrderSummary } from '../../models/globalStats.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import type { Paise } from '../../value/paise.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import { getGlobalStatsForApp } from '../operations.ts';

const globalStatsRepositoryProvider = provider('globalStatsRepositoryProvider', (ref) => ({
  getGlobalStats: () =>
    ref.read(apiProvider).send(answeredBy(getGlobalStatsForApp, GlobalStatsForApp.read), {}),
}));

export type GlobalStatsForAppState = UnionOf<typeof GlobalStatsForAppState>;
export const GlobalStatsForAppState = union('GlobalStatsForAppState', {
  loading: nothing,
  error: holds<{ message: string }>(),
  data: holds<{
    account: GlobalStatsForApp;
    /** For a ticker. */
    shop: readonly Sentence[];
    /** What was won today. */
    joinBattle: Paise;
    addCash: DepositSummary;
  }>(),
});

/** The one figure behind "won by gamers", wherever it is shown. */
export const wonByGamers = (stats: GlobalStatsForAppState): Paise | undefined =>
  stats.kind === 'data' ? stats.account.winning.aggregate.lifetime : undefined;

const tickerTexts = ({ aggregate, aggregateByProduct }: OrderSummary): readonly Sentence[] => [
  ['walletScreen.ordersFulfilled', formatCompactNumber(aggregate.lifetime)],
  ...aggregateByProduct.lifetime.map(
    ({ name, count }): Sentence => ['walletScreen.givenTillDate', formatCompactNumber(count), name],
  ),
];

/** Figures of the whole platform, loaded when somebody shows them first. */
class GlobalStatsForAppNotifier extends Notifier<GlobalStatsForAppState> {
  build(): GlobalStatsForAppState {
    this.ref.afterBuild(() => this.fetch());
    const tryAgain = () => {
      if (this.state.kind === 'error') this.fetch();
    };
    this.ref.onDispose(onCatchUp(this.ref, tryAgain));
    return GlobalStatsForAppState.loading;
  }

  async fetch(): Promise<void> {
    const isCurrent = this.begin();
    try {
      const account = await this.ref.read(globalStatsRepositoryProvider).getGlobalStats();
      if (!isCurrent()) return;
      this.state = GlobalStatsForAppState.data({
        account,
        shop: tickerTexts(account.order),
        joinBattle: account.winning.aggregate.currentDay,
        addCash: account.deposit,
      });
    } catch (error) {
      reportFailure(this.ref, 'fetching global stats', error);
      if (isCurrent()) this.state = GlobalStatsForAppState.error({ message: String(error) });
    }
  }
}

export const globalStatsForAppNotifierProvider = notifierProvider(
  'globalStatsForAppNotifierProvider',
  GlobalStatsForAppNotifier,
  { keepAlive: true, staleWith: indianDayProvider },
);
