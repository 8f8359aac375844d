/*
 * Draws the table of winnings over all rounds, with the same `GlidingRows` and `NameCell` as the
 * table of a single round. The rows come ready with place and total; nothing is added up or sorted
 * here.
 */
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import type { Results } from '../rules/results.ts';
import { GlidingRows } from './GlidingRows.tsx';
import { NameCell } from './NameCell.tsx';
import css from './tables.module.css';

interface TotalsTableProps extends Pick<Results, 'totals'> {
  readonly ownId: string;
}

/** What each player has won in all rounds. */
export function TotalsTable({ totals, ownId }: TotalsTableProps) {
  const say = useText();
  // No strip and no own note are passed, so each row lies at a plain multiple of the row height:
  // place 3 at 2 * 27 = 54. A total of nothing is still shown as money, in the `promised` style.
  return (
    <Board aria-label={say.plain('leaderboard')} className={css.table}>
      <div className={classes(surface.inset, css.head, css.totals)}>
        <span>#</span>
        <span>{say('twist.nameWord')}</span>
        <span>{say('twist.totalWon')}</span>
      </div>
      <GlidingRows rows={totals} ownId={ownId} classOf={() => classes(css.cells, css.totals)}>
        {({ userId, place, total }) => (
          <>
            <span className={css.place}>{place}.</span>
            <NameCell userId={userId} isOwn={userId === ownId} />
            <span>
              <Money amount={total} className={total > NO_MONEY ? css.paid : css.promised} />
            </span>
          </>
        )}
      </GlidingRows>
    </Board>
  );
}
