import type { ComponentType, ReactNode } from 'react';
import { useServerTime } from '../../../services/time/clock.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import { ContestProgressBar } from '../../card/ContestProgressBar.tsx';
import { type CardBodyProps, cardBodies } from '../../card/cardBodies.tsx';
import { FigureText } from '../../card/FigureText.tsx';
import { SearchingPlayersAnimation } from '../../card/SearchingPlayersAnimation.tsx';
import type { Contest } from '../../contest.ts';
import { DeductedPointsNote, hasDeductedPoints } from '../../proof/DeductedPointsNote.tsx';
import { type Fact, startFact } from '../../rules/cardFacts.ts';
import type { CardBody } from '../../rules/contestView.ts';
import { countsDownToStart } from '../../rules/progress.ts';
import css from './ContestPageCard.module.css';

interface LabelledFigureProps {
  readonly contest: Contest;
  readonly fact: Fact;
  /** Stands before the label. */
  readonly sign?: ReactNode;
}

function LabelledFigure({ contest, fact, sign }: LabelledFigureProps) {
  const say = useText();
  return (
    <p className={css.figure}>
      <span className={css.label}>
        {sign}
        {say(...fact.label)}
      </span>
      <span>
        <FigureText contest={contest} figure={fact.figure} />
      </span>
    </p>
  );
}

const Standing = ({ contest, facts }: CardBodyProps) =>
  facts.standing.map((fact) => <LabelledFigure key={fact.label[0]} contest={contest} fact={fact} />);

const Clock = () => <Picture name="things/clock.svg" className={css.clock} />;

/** How the player stands or how many have joined, and how long it is until the start or the end. */
const Running = ({ contest, facts }: CardBodyProps) => (
  <div className={css.figures}>
    <Standing contest={contest} facts={facts} />
    {facts.main ? (
      <LabelledFigure contest={contest} fact={facts.main} sign={<Clock />} />
    ) : (
      <Start contest={contest} />
    )}
  </div>
);

function Start({ contest }: { readonly contest: Contest }) {
  const start = useServerTime((now) => startFact(contest, 'page', now));
  if (!start) return null;
  return (
    <div className={css.start}>
      <LabelledFigure contest={contest} fact={start} sign={<Clock />} />
      {start.figure?.kind === 'countdown' && countsDownToStart(contest) && (
        <ContestProgressBar contest={contest} />
      )}
    </div>
  );
}

/** The points that the check has taken from the player, or that it still goes on. */
export const Checking = ({ contest }: { readonly contest: Contest }) =>
  hasDeductedPoints(contest.entry) ? (
    <DeductedPointsNote contest={contest} entry={contest.entry} />
  ) : (
    <SearchingPlayersAnimation />
  );

const InReview = ({ contest, facts }: CardBodyProps) => (
  <div className={css.figures}>
    <Standing contest={contest} facts={facts} />
    <Checking contest={contest} />
  </div>
);

/** How the page's card lays out its facts, by the table of states. The last ones look the same as in a list. */
export const pageBodies: Readonly<Record<CardBody, ComponentType<CardBodyProps> | undefined>> = {
  joinable: Running,
  filled: Running,
  live: Running,
  review: InReview,
  done: cardBodies.done,
  cancelled: cardBodies.cancelled,
  disqualified: cardBodies.disqualified,
  paused: undefined,
};
