import { useText } from '../../ui/text/useText.tsx';
import { ContestStateLine } from '../card/ContestStateLine.tsx';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import css from './ContestDrawer.module.css';
import { JoinNewTournament } from './JoinNewTournament.tsx';

/** The drawer of a contest that has filled up, begun or ended while it was open. */
export function ClosedView({ contest }: { contest: Contest }) {
  const say = useText();
  const isFull = whyNotJoin(contest) === 'fullHouse';
  return (
    <>
      <p className={css.state} role="status">
        {isFull ? say('contest.cannotJoin.fullHouse') : <ContestStateLine contest={contest} />}
      </p>
      <JoinNewTournament />
    </>
  );
}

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
