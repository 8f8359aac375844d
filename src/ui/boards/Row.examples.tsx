/*
 * Three rows on one board, each with an avatar, a name, a rank and an amount. Positions count from
 * 0, so adding 4 gives the ranks 4, 5 and 6.
 */
import { fromRupees } from '../../value/paise.ts';
import type { Examples } from '../examples.ts';
import { UserAvatar } from '../pictures/UserAvatar.tsx';
import { Money } from '../text/Money.tsx';
import { Board } from './Board.tsx';
import { Row } from './Row.tsx';

export default {
  Rows: () => (
    <Board>
      {['meera', 'jaspal', 'lata'].map((who, rank) => (
        <Row
          key={who}
          picture={<UserAvatar userId={who} />}
          title={who}
          text={`Rank ${rank + 4}`}
          end={<Money amount={fromRupees(50)} />}
        />
      ))}
    </Board>
  ),
} satisfies Examples;
