import { Board } from '../../ui/boards/Board.tsx';
import type { Contest } from '../contest.ts';
import css from './DisqualifiedStrip.module.css';
import { DisqualifiedTicker } from './DisqualifiedTicker.tsx';

/** The names of disqualified players. It keeps its height while they load, so that nothing below it moves. */
export const DisqualifiedStrip = ({ contest }: { readonly contest: Contest }) => (
  <Board className={css.strip} kind="live">
    <DisqualifiedTicker contest={contest} />
  </Board>
);
