import type { ReactNode } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import { ContestStateLine } from '../card/ContestStateLine.tsx';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import css from './ContestDrawer.module.css';
import { JoinNewTournament } from './JoinNewTournament.tsx';

/** Why nobody can join a contest any more. Stands where the key to join or pay was, for a finger that taps on. */
export function ClosedReason({ contest }: { contest: Contest }) {
  const say = useText();
  const isFull = whyNotJoin(contest) === 'fullHouse';
  return (
    <Reason>{isFull ? say('contest.cannotJoin.fullHouse') : <ContestStateLine contest={contest} />}</Reason>
  );
}

/** The drawer of a contest that has filled up, begun or ended while it was open. */
export const ClosedView = ({ contest }: { contest: Contest }) => (
  <div className={css.closed}>
    <JoinNewTournament />
    <ClosedReason contest={contest} />
  </div>
);

export const OtherTiersView = () => (
  <div className={css.closed}>
    <JoinNewTournament />
    <Reason>{useText()('joinDrawer.forOtherTiers')}</Reason>
  </div>
);

const Reason = ({ children }: { children: ReactNode }) => (
  <p className={classes(surface.cut, css.reason)} role="status">
    {children}
  </p>
);
