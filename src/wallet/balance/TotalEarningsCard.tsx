import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { larger, NO_MONEY, type Paise } from '../../value/paise.ts';
import css from './TotalEarningsCard.module.css';

/** What tournaments have brought their organiser. */
export function TotalEarningsCard({ amount }: { readonly amount: Paise }) {
  const say = useText();
  return (
    <Board kind="lift" className={css.total}>
      <Picture name="things/pouch.svg" className={css.pouch} />
      <p>
        <span className={text.bold}>{say('custom.totalEarnings')}</span>
        <span className={classes(text.green, css.sum)}>
          <Money amount={larger(amount, NO_MONEY)} size="big" />
        </span>
      </p>
    </Board>
  );
}
