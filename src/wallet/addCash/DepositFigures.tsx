/*
 * Turns the shared deposit statistics into two translated rows. The row for the current day
 * carries the sum and the number of users, the row for the current week only the sum. Until the
 * statistics are there, and when they could not be had, nothing is rendered.
 */
import { useProvider } from '../../container/react.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { InfoRowsView } from '../../ui/lists/InfoRowsView.tsx';
import { compactAmountIn } from '../../ui/text/formatAmount.ts';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { globalStatsForAppNotifierProvider } from '../balance/globalStats.ts';
import css from './DepositFigures.module.css';

/** What all players together have added. */
export function DepositFigures() {
  const say = useText();
  const stats = useProvider(globalStatsForAppNotifierProvider);
  if (stats.kind !== 'data') return null;
  const { currentDay, currentWeek } = stats.addCash.aggregateAmountByUser;
  const today = compactAmountIn(say.plain, currentDay.totalAmount);
  // Each entry is a text key followed by the values for its places, so their order matters. The
  // key also serves as the React key below and must therefore differ from row to row.
  const figures: readonly Sentence[] = [
    ['walletScreen.depositAmt', today, formatCompactNumber(currentDay.totalUser)],
    ['walletScreen.addCashData', compactAmountIn(say.plain, currentWeek.totalAmount)],
  ];
  return (
    <InfoRowsView
      rows={figures.map((figure) => <MarkupText key={figure[0]} text={figure} highlight={css.sum} />)}
      label={say.plain('walletScreen.figures')}
      className={css.figures}
    />
  );
}
