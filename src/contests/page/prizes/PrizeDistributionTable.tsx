import type { CashBattleRewardSplit } from '../../../models/contestConfig.ts';
import { classes } from '../../../ui/classes.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import text from '../../../ui/text/text.module.css';
import type { Paise } from '../../../value/paise.ts';
import { rankText } from '../../rules/prizes.ts';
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
              <Money amount={split.cashReward} />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  );

/** One prize, for the first. */
const WinnerTakesAllCard = ({ amount }: { amount: Paise | undefined }) => (
  <div className={css.winner}>
    <Picture name="contest/rank1.svg" className={css.medal} />
    {amount !== undefined && <Money amount={amount} size="big" />}
    <p className={classes(text.head, text.amber)}>1ST RANK</p>
    <p className={text.bold}>
      Winner takes <span className={text.lavender}>all</span>!
    </p>
  </div>
);
