import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { TwistRankReward, TwistRoundConfig } from '../records.ts';
import css from './PrizeMoney.module.css';

/** What a round pays: one prize in a sentence, several as a table. */
export function PrizeMoney({ round }: { readonly round: TwistRoundConfig }) {
  const say = useText();
  const prizes = round.rankRewardInfo;
  const [only] = prizes;
  if (!only) return null;
  return (
    <>
      <h2 className={classes(text.head, text.inked)}>{say('twist.prizeMoney')}</h2>
      {prizes.length === 1 ? (
        <Board className={css.only}>
          <p>{placesOf(only)}</p>
          <Money amount={only.amount} format={formatCompactAmount} size="big" className={text.green} />
        </Board>
      ) : (
        <Board className={css.table}>
          {prizes.map((prize) => (
            <p key={prize.minRank} className={classes(css.row, css[`place${prize.minRank}`])}>
              <span className={css.place}>
                {prize.minRank === prize.maxRank ? (
                  say('twist.position', <OrdinalText number={prize.minRank} />)
                ) : (
                  <>
                    <OrdinalText number={prize.minRank} /> - <OrdinalText number={prize.maxRank} />
                  </>
                )}
              </span>
              <Money amount={prize.amount} format={formatCompactAmount} className={text.green} />
            </p>
          ))}
        </Board>
      )}
    </>
  );

  function placesOf({ minRank, maxRank }: TwistRankReward) {
    if (minRank === maxRank)
      return say('twist.positionGets', <OrdinalText number={minRank} className={text.amber} />);
    return say('twist.positionsGet', <span className={text.amber}>{`${minRank} - ${maxRank}`}</span>);
  }
}
