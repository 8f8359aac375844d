import type { ReactNode } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import { ContestStateLine } from '../card/ContestStateLine.tsx';
import type { Contest } from '../contest.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import css from './ContestDrawer.module.css';
import { JoinNewTournament } from './JoinNewTournament.tsx';

interface ClosedViewProps {
  readonly contest: Contest;
  readonly className?: string | undefined;
}

/** In place of the way into a contest that has filled up, begun or ended: why, and the way to others. */
export function ClosedView({ contest, className }: ClosedViewProps) {
  const say = useText();
  const isFull = whyNotJoin(contest) === 'fullHouse';
  return (
    <Closed className={className}>
      {isFull ? say('contest.cannotJoin.fullHouse') : <ContestStateLine contest={contest} />}
    </Closed>
  );
}

export const OtherTiersView = () => <Closed>{useText()('joinDrawer.forOtherTiers')}</Closed>;

/** The reason stands where the key to join or pay was, for a finger that taps on. */
const Closed = ({ children, className }: { children: ReactNode; className?: string | undefined }) => (
  <div className={classes(css.closed, className)}>
    <JoinNewTournament />
    <p className={classes(surface.cut, css.reason)} role="status">
      {children}
    </p>
  </div>
);
