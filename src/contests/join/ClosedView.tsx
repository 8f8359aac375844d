import { ClosedTicket, WhyClosed } from '../../ticket/ClosedTicket.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { ContestStateLine } from '../card/ContestStateLine.tsx';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { JoinNewTournament } from './JoinNewTournament.tsx';

/** Why nobody can join a contest any more. */
export function ClosedReason({ contest }: { contest: Contest }) {
  const say = useText();
  const isFull = whyNotJoin(contest) === 'fullHouse';
  return (
    <WhyClosed>
      {isFull ? say('contest.cannotJoin.fullHouse') : <ContestStateLine contest={contest} />}
    </WhyClosed>
  );
}

/** The drawer of a contest that has filled up, begun or ended while it was open. */
export const ClosedView = ({ contest }: { contest: Contest }) => (
  <ClosedTicket>
    <JoinNewTournament />
    <ClosedReason contest={contest} />
  </ClosedTicket>
);

export const OtherTiersView = () => (
  <ClosedTicket>
    <JoinNewTournament />
    <WhyClosed>{useText()('joinDrawer.forOtherTiers')}</WhyClosed>
  </ClosedTicket>
);
