import { useProvider } from '../../container/react.ts';
import { Board } from '../../ui/boards/Board.tsx';
import type { Contest } from '../contest.ts';
import css from './DisqualifiedStrip.module.css';
import { DisqualifiedTicker } from './DisqualifiedTicker.tsx';
import { getDQUserForContestProvider } from './disqualifiedUsers.ts';

/** The names of disqualified players. It keeps its height while they load, so that nothing below it moves. */
export function DisqualifiedStrip({ contest }: { readonly contest: Contest }) {
  const { status, data } = useProvider(getDQUserForContestProvider({ id: contest.id }));
  if (!data && status === 'error') return null;
  return (
    <Board className={css.strip} kind="live">
      <DisqualifiedTicker contest={contest} />
    </Board>
  );
}
