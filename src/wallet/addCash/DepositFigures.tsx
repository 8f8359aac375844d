import { useProvider } from '../../container/react.ts';
import { useText } from '../../services/localization.ts';
import { globalStatsForAppNotifierProvider } from '../../stats/globalStats.ts';
import { classes } from '../../ui/classes.ts';
import { formatCompactInt, formatCompactNumber } from '../../ui/formatAmount.ts';
import { MarkupText } from '../../ui/MarkupText.tsx';
import surface from '../../ui/surfaces.module.css';
import text from '../../ui/text.module.css';
import css from './DepositFigures.module.css';

/** What all players together have added. */
export function DepositFigures() {
  const say = useText();
  const stats = useProvider(globalStatsForAppNotifierProvider);
  if (stats.kind !== 'data') return null;
  const { currentDay, currentWeek } = stats.addCash.aggregateAmountByUser;
  const today = formatCompactNumber(currentDay.totalAmount);
  const week = formatCompactNumber(currentWeek.totalAmount);
  return (
    <div className={classes(surface.cut, text.small, text.soft, css.figures)}>
      <p>
        <MarkupText
          text={say('walletScreen.depositAmt', today, formatCompactInt(currentDay.totalUser))}
          highlight={css.sum}
        />
      </p>
      <p>
        <MarkupText text={say('walletScreen.addCashData', week)} highlight={css.sum} />
      </p>
    </div>
  );
}
