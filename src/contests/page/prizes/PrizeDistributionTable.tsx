/*
 * Draws prizes in one of two forms: a table with a row for each split of ranks, or a single card
 * when the winner takes everything. The caller decides which prizes come in; nothing is computed
 * or sorted here, so the rows stand in the order given.
 */
import type { CashBattleRewardSplit } from '../../../models/contestConfig.ts';
import { classes } from '../../../ui/classes.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../../ui/text/MarkupText.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import type { Paise } from '../../../value/paise.ts';
import { rankText } from '../../rules/prizes.ts';
import css from './PrizeDistributionTable.module.css';

interface TableProps {
  readonly prizes: readonly CashBattleRewardSplit[];
  readonly winnerTakesAll: boolean;
}

/** Ranks and what they win. */
export function PrizeDistributionTable({ prizes, winnerTakesAll }: TableProps) {
  const say = useText();
  // Only the first split counts here, so the winner's has to lead the list. An empty list gives an
  // undefined amount, and the card then appears without a sum.
  if (winnerTakesAll) return <WinnerTakesAllCard amount={prizes[0]?.cashReward} />;
  // Rows are keyed by `minRank`, so no two splits may begin at the same rank.
  return (
    <table className={css.table}>
      <thead>
        <tr>
          <th>{say('rank')}</th>
          <th>{say('joinDrawer.winning')}</th>
        </tr>
      </thead>
      <tbody>
        {prizes.map((split) => (
          <tr key={split.minRank}>
            <td>{rankText(split)}</td>
            <td>
              <Money amount={split.cashReward} />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  );
}

/** One prize, for the first. */
function WinnerTakesAllCard({ amount }: { amount: Paise | undefined }) {
  const say = useText();
  return (
    <div className={css.winner}>
      <Picture name="contest/rank1.svg" className={css.medal} />
      {amount !== undefined && <Money amount={amount} size="big" />}
      <p className={classes(text.head, text.amber)}>{say('contest.firstRank')}</p>
      <p className={text.bold}>
        <MarkupText text={['contest.winnerTakesAll']} highlight={text.lavender} />
      </p>
    </div>
  );
}
