import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Row } from '../../ui/boards/Row.tsx';
import { classes } from '../../ui/classes.ts';
import { TapCard } from '../../ui/controls/TapCard.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Moment } from '../../value/moment.ts';
import css from './HistoryCard.module.css';
import { openCardsProvider } from './openCards.ts';

interface HistoryCardProps {
  readonly id: string;
  readonly at: Moment;
  readonly picture: 'trophy' | 'pouch';
  readonly isGrey: boolean;
  readonly title: string;
  readonly text?: ReactNode;
  readonly label: string;
  readonly status?: ReactNode;
  readonly amount: ReactNode;
  /** What the card shows once it is opened. Without it there is nothing to open. */
  readonly details?: () => ReactNode;
}

/** When, what and how much. */
export function HistoryCard(card: HistoryCardProps) {
  const say = useText();
  const { id, at, details } = card;
  const isOpen = useProvider(openCardsProvider, (open) => open.has(id));
  const cards = useNotifier(openCardsProvider);
  const toggle = () => {
    const open = new Set(cards.state);
    if (!open.delete(id)) open.add(id);
    cards.state = open;
  };
  return (
    <Board className={css.card}>
      <TapCard label={card.label} isOpen={details && isOpen} onTap={details && toggle}>
        <p className={css.when}>
          <span>{markWords(formatDate(at, 'd MMMM yyyy', say.plain))}</span>
          {formatDate(at, 'hh:mma', say.plain)}
        </p>
        <Row
          className={css.what}
          picture={<span className={classes(css.picture, css[card.picture], card.isGrey && css.grey)} />}
          title={markWords(card.title)}
          text={card.text}
          end={
            <>
              <div className={css.amount}>
                {card.status}
                {card.amount}
              </div>
              {details ? (
                <Glyph name="down" className={classes(css.arrow, isOpen && css.up)} />
              ) : (
                <span className={css.arrow} />
              )}
            </>
          }
        />
      </TapCard>
      {isOpen && details && <div className={css.details}>{details()}</div>}
    </Board>
  );
}
