import type { ReactNode } from 'react';
import type { Contest } from '../contest.ts';
import { CatalogueContestCard } from './CatalogueContestCard.tsx';
import css from './ContestCardList.module.css';

interface ContestCardListProps {
  readonly contests: readonly Contest[];
  /** What belongs to a contest and stands under its card. */
  readonly below?: (contest: Contest) => ReactNode;
}

/** Contests one below the other. Those out of sight are not drawn. */
export const ContestCardList = ({ contests, below }: ContestCardListProps) => (
  <ul className={css.list}>
    {contests.map((contest) => (
      <li key={contest.id || `config ${contest.configId}`} className={css.item}>
        <CatalogueContestCard contest={contest} />
        {below?.(contest)}
      </li>
    ))}
  </ul>
);
