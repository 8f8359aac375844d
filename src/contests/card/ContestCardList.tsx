import type { Contest } from '../contest.ts';
import { CatalogueContestCard } from './CatalogueContestCard.tsx';
import css from './ContestCardList.module.css';

/** Contests one below the other. Those out of sight are not drawn. */
export const ContestCardList = ({ contests }: { contests: readonly Contest[] }) => (
  <ul className={css.list}>
    {contests.map((contest) => (
      <li key={contest.id || `config ${contest.configId}`} className={css.item}>
        <CatalogueContestCard contest={contest} />
      </li>
    ))}
  </ul>
);
