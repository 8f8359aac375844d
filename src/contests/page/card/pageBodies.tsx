import type { ComponentType, ReactNode } from 'react';
import type { CashBattle } from '../../../models/cashBattle.ts';
import { useServerTime } from '../../../services/clock.ts';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import { markWords } from '../../../ui/text/markWords.tsx';
import text from '../../../ui/text/text.module.css';
import { ContestEndCountdown } from '../../card/ContestEndCountdown.tsx';
import { cardBodies, Rank } from '../../card/cardBodies.tsx';
import { SearchingPlayersAnimation } from '../../card/SearchingPlayersAnimation.tsx';
import { UrgentCountdown } from '../../card/UrgentCountdown.tsx';
import { type Contest, factsOf, running } from '../../rules/contestFacts.ts';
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
    <span className={css.label}>{typeof label === 'string' ? markWords(label) : label}</span>
    <span>{children}</span>
  </p>
);

const clock = (label: string) => (
  <>
    <Picture name="things/clock.svg" className={css.clock} />
    {label}
  </>
);

/** How many have joined, and how long it is until the start or the end. */
const Filling = ({ contest }: BodyProps) => (
  <div className={css.figures}>
    <Places contest={contest} />
    {contest.cashBattle && contestView(contest).banner === 'live' ? (
      <TimeLeft cashBattle={contest.cashBattle} />
    ) : (
      <Start contest={contest} />
    )}
  </div>
);

function Places({ contest }: BodyProps) {
  const { joined, config } = factsOf(contest);
  return (
    <Figure label="Players">
      {joined}
      <span className={css.of}>/{config.size.totalSize}</span>
    </Figure>
  );
}

const TimeLeft = ({ cashBattle }: { cashBattle: CashBattle }) => (
  <Figure label={clock('Time Left')}>
    <ContestEndCountdown cashBattle={cashBattle} />
  </Figure>
);

function Start({ contest }: BodyProps) {
  const startsAt = contest.cashBattle?.startsAt;
  const isNear = useServerTime((now) => Boolean(startsAt && startsWithinAnHour(startsAt, now)));
  const length = contestLength(factsOf(contest).config);
  if (startsAt && isNear) {
    return (
      <Figure label={clock('Starts in')}>
        <UrgentCountdown target={startsAt} />
      </Figure>
    );
  }
  return length !== undefined && <Figure label={clock('Duration')}>{length} min</Figure>;
}

function Standing({ cashBattle }: { cashBattle: CashBattle }) {
  const { currentUser, practice } = cashBattle;
  if (!currentUser) return <Places contest={running(cashBattle)} />;
  return (
    <>
      <Figure label="Rank">
        <Rank rank={currentUser.rank} />
      </Figure>
      {practice ? (
        <Figure label="Points">{currentUser.battlePoints}</Figure>
      ) : (
        <Figure label="Winning">
          <Money className={text.green} amount={amountInSight(cashBattle)} />
        </Figure>
      )}
    </>
  );
}

const Live = ({ contest: { cashBattle } }: BodyProps) =>
  cashBattle && (
    <div className={css.figures}>
      <Standing cashBattle={cashBattle} />
      <TimeLeft cashBattle={cashBattle} />
    </div>
  );

const InReview = ({ contest: { cashBattle } }: BodyProps) =>
  cashBattle && (
    <div className={css.figures}>
      <Standing cashBattle={cashBattle} />
      <SearchingPlayersAnimation />
    </div>
  );

/** What is the same in every list. */
const asOnCards = (body: CardBody): ComponentType<BodyProps> => {
  const Body = cardBodies[body];
  return ({ contest }) => contest.cashBattle && <Body contest={contest} cashBattle={contest.cashBattle} />;
};

/** What the page's card says, by the table of states. */
export const pageBodies: Readonly<Record<CardBody, ComponentType<BodyProps> | undefined>> = {
  joinable: Filling,
  filled: Filling,
  live: Live,
  inReview: InReview,
  finished: asOnCards('finished'),
  cancelled: asOnCards('cancelled'),
  fairPlay: asOnCards('fairPlay'),
  empty: undefined,
};
