import { useText } from '../../ui/text/useText.tsx';
import { ContestStateLine } from '../card/ContestStateLine.tsx';
import type { Contest } from '../contest.ts';
import css from './ContestDrawer.module.css';
import { JoinNewTournament } from './JoinNewTournament.tsx';

/** The drawer of a contest that has filled up, begun or ended while it was open. */
export const ClosedView = ({ contest }: { contest: Contest }) => (
  <>
    <p className={css.state} role="status">
      <ContestStateLine contest={contest} />
    </p>
    <JoinNewTournament />
  </>
);

export function OtherTiersView() {
  const say = useText();
  return (
    <>
      <p className={css.state} role="status">
        {say('joinDrawer.forOtherTiers')}
      </p>
      <JoinNewTournament />
    </>
  );
}
