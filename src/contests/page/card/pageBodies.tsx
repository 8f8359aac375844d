import type { ComponentType, ReactNode } from 'react';
import { useServerTime } from '../../../services/time/clock.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import { RankText } from '../../../ui/text/RankText.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { ContestEndCountdown } from '../../card/ContestEndCountdown.tsx';
import { cardBodies } from '../../card/cardBodies.tsx';
import { SearchingPlayersAnimation } from '../../card/SearchingPlayersAnimation.tsx';
import { UrgentCountdown } from '../../card/UrgentCountdown.tsx';
import type { Contest } from '../../contest.ts';
import { DeductedPointsNote, hasDeductedPoints } from '../../proof/DeductedPointsNote.tsx';
import { contestLength } from '../../rules/contestLength.ts';
import { type CardBody, contestView } from '../../rules/contestView.ts';
import { amountInSight } from '../../rules/prizes.ts';
import { startsWithinAnHour } from '../../rules/startText.ts';
import css from './ContestPageCard.module.css';

interface BodyProps {
  readonly contest: Contest;
}

const Figure = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <p className={css.figure}>
    <span className={css.label}>{label}</span>
    <span>{children}</span>
  </p>
);

const clock = (label: ReactNode) => (
  <>
    <Picture name="things/clock.svg" className={css.clock} />
    {label}
  </>
);

/** How many have joined, and how long it is until the start or the end. */
const Filling = ({ contest }: BodyProps) => (
  <div className={css.figures}>
    <Places contest={contest} />
    {contestView(contest).banner === 'live' ? <TimeLeft contest={contest} /> : <Start contest={contest} />}
  </div>
);

function Places({ contest }: BodyProps) {
  const say = useText();
  const { joined, maxPlayers } = contest;
  return (
    <Figure label={say('contest.players')}>
      {joined}
      <span className={css.of}>/{maxPlayers}</span>
    </Figure>
  );
}

const TimeLeft = ({ contest }: BodyProps) => (
  <Figure label={clock(useText()('contest.timeLeft'))}>
    <ContestEndCountdown contest={contest} />
  </Figure>
);

function Start({ contest }: BodyProps) {
  const say = useText();
  const { startsAt } = contest;
  const isNear = useServerTime((now) => Boolean(startsAt && startsWithinAnHour(startsAt, now)));
  const length = contestLength(contest);
  if (startsAt && isNear) {
    return (
      <Figure label={clock(say('contest.startsInTitle'))}>
        <UrgentCountdown target={startsAt} />
      </Figure>
    );
  }
  return (
    length !== undefined && (
      <Figure label={clock(say('contest.duration'))}>{say('contest.minutes', length)}</Figure>
    )
  );
}

function Standing({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice } = contest;
  if (!entry) return <Places contest={contest} />;
  return (
    <>
      <Figure label={say('rank')}>
        <RankText rank={entry.rank} />
      </Figure>
      {isPractice ? (
        <Figure label={say('contest.points')}>{entry.battlePoints}</Figure>
      ) : (
        <Figure label={say('contest.winning')}>
          <Money className={text.green} amount={amountInSight(contest)} />
        </Figure>
      )}
    </>
  );
}

const Live = ({ contest }: BodyProps) => (
  <div className={css.figures}>
    <Standing contest={contest} />
    <TimeLeft contest={contest} />
  </div>
);

/** What the check has found at the player's own games, or that it goes on. */
export const Checking = ({ contest }: BodyProps) =>
  hasDeductedPoints(contest.entry) ? (
    <DeductedPointsNote contest={contest} entry={contest.entry} />
  ) : (
    <SearchingPlayersAnimation />
  );

const InReview = ({ contest }: BodyProps) => (
  <div className={css.figures}>
    <Standing contest={contest} />
    <Checking contest={contest} />
  </div>
);

/** What the page's card says, by the table of states. The last ones say the same as in every list. */
export const pageBodies: Readonly<Record<CardBody, ComponentType<BodyProps> | undefined>> = {
  joinable: Filling,
  filled: Filling,
  live: Live,
  inReview: InReview,
  finished: cardBodies.finished,
  cancelled: cardBodies.cancelled,
  fairPlay: cardBodies.fairPlay,
  paused: undefined,
};
