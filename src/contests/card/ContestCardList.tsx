import type { ReactNode } from 'react';
import { usePreparedPage } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { useDrawnAhead } from '../../ui/lists/useDrawnAhead.ts';
import type { Contest } from '../contest.ts';
import { CatalogueContestCard } from './CatalogueContestCard.tsx';
import css from './ContestCardList.module.css';

interface ContestCardListProps {
  readonly contests: readonly Contest[];
  /** What belongs to a contest and stands over or under its card. */
  readonly above?: (contest: Contest) => ReactNode;
  readonly below?: (contest: Contest) => ReactNode;
}

/** Contests one below the other. Those out of sight are drawn once there is time for it. */
export function ContestCardList({ contests, above, below }: ContestCardListProps) {
  const drawn = useDrawnAhead(contests.length);
  const prepare = usePreparedPage('tournament');
  return (
    <ul ref={prepare}>
      {contests.map((contest, place) => (
        <li
          key={contest.id || `config ${contest.configId}`}
          className={classes(css.item, place < drawn && css.drawn)}
        >
          {above?.(contest)}
          <CatalogueContestCard contest={contest} />
          {below?.(contest)}
        </li>
      ))}
    </ul>
  );
}
