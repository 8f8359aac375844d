import { useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { globalStatsForAppNotifierProvider } from '../balance/globalStats.ts';
import css from './DepositFigures.module.css';

/** What all players together have added. */
export function DepositFigures() {
  const stats = useProvider(globalStatsForAppNotifierProvider);
  if (stats.kind !== 'data') return null;
  const { currentDay, currentWeek } = stats.addCash.aggregateAmountByUser;
  const today = formatCompactAmount(currentDay.totalAmount);
  const week = formatCompactAmount(currentWeek.totalAmount);
  return (
    <div className={classes(surface.cut, text.small, text.soft, css.figures)}>
      <p>
        <MarkupText
          text={['walletScreen.depositAmt', today, formatCompactNumber(currentDay.totalUser)]}
          highlight={css.sum}
        />
      </p>
      <p>
        <MarkupText text={['walletScreen.addCashData', week]} highlight={css.sum} />
      </p>
    </div>
  );
}
