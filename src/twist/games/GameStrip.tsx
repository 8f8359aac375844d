import type { Ref } from 'react';
import type { TwistGame } from '../../games/catalogue.ts';
import { GameCoverCard } from '../../games/GameCoverCard.tsx';
import { classes } from '../../ui/classes.ts';
import css from './GameStrip.module.css';

interface GameStripProps {
  readonly games: readonly TwistGame[];
  readonly className?: string | undefined;
  readonly ref?: Ref<HTMLUListElement>;
}

/** Games side by side. */
export const GameStrip = ({ games, className, ref }: GameStripProps) => (
  <ul ref={ref} className={classes(css.strip, className)}>
    {games.map((game) => (
      <li key={game}>
        <GameCoverCard game={game} className={css.card} />
      </li>
    ))}
  </ul>
);
