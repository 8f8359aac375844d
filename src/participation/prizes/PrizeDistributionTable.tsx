import { rankText } from '../../contests/model/prizes.ts';
import type { CashBattleRewardSplit } from '../../models/contestConfig.ts';
import { classes } from '../../ui/classes.ts';
import { formatAmount } from '../../ui/formatAmount.ts';
import { Money } from '../../ui/Money.tsx';
import { Picture } from '../../ui/Picture.tsx';
import text from '../../ui/text.module.css';
import css from './PrizeDistributionTable.module.css';

interface TableProps {
  readonly prizes: readonly CashBattleRewardSplit[];
  readonly winnerTakesAll: boolean;
}

/** Ranks and what they win. */
export const PrizeDistributionTable = ({ prizes, winnerTakesAll }: TableProps) =>
  winnerTakesAll ? (
    <WinnerTakesAllCard amount={prizes[0]?.cashReward} />
  ) : (
    <table className={css.table}>
      <thead>
        <tr>
          <th>Rank</th>
          <th>Winnings</th>
        </tr>
      </thead>
      <tbody>
        {prizes.map((split) => (
          <tr key={split.minRank}>
            <td>{rankText(split)}</td>
            <td>
              <Money amount={formatAmount(split.cashReward)} />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  );

/** One prize, for the first. */
const WinnerTakesAllCard = ({ amount }: { amount: number | undefined }) => (
  <div className={css.winner}>
    <Picture name="contest/rank1.svg" className={css.medal} />
    {amount !== undefined && <Money amount={formatAmount(amount)} size="big" />}
    <p className={classes(text.head, text.amber)}>1ST RANK</p>
    <p className={text.bold}>
      Winner takes <span className={text.lavender}>all</span>!
    </p>
  </div>
);
