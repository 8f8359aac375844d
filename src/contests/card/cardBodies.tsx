import type { ComponentType, ReactNode } from 'react';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { RankText } from '../../ui/text/RankText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import type { CardBody } from '../rules/contestView.ts';
import { featsOf } from '../rules/feats.ts';
import { amountInSight, amountWon, hasPaid, prizePool, sumOf } from '../rules/prizes.ts';
import { ContestEndCountdown } from './ContestEndCountdown.tsx';
import { DisqualifiedAvatar } from './DisqualifiedAvatar.tsx';
import css from './OwnStanding.module.css';
import { PrizeSummary } from './PrizeSummary.tsx';
import { SearchingPlayersAnimation } from './SearchingPlayersAnimation.tsx';

interface BodyProps {
  readonly contest: Contest;
}

const Fact = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <p className={css.fact}>
    <span className={text.soft}>{label}</span>
    <span>{children}</span>
  </p>
);

const Aside = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <p className={classes(css.aside, text.inked)}>
    <span>{label}</span>
    <span>{children}</span>
  </p>
);

/** The player's place and what it would win now; for who looks on, the prize pool. */
function JoinedRankRow({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice } = contest;
  if (!entry) return <PrizeSummary contest={contest} />;
  return (
    <div className={css.me}>
      <UserAvatar userId={entry.user.id} size={53} />
      <Fact label={say('rank')}>
        <RankText rank={entry.rank} />
      </Fact>
      {isPractice ? (
        <Fact label={say('contest.points')}>{say('contest.countedPoints', entry.battlePoints)}</Fact>
      ) : (
        <Fact label={say('contest.winning')}>
          <Money className={text.green} amount={amountInSight(contest)} size="mid" />
        </Fact>
      )}
    </div>
  );
}

function LiveJoinedBody({ contest }: BodyProps) {
  const say = useText();
  return (
    <div className={css.row}>
      <JoinedRankRow contest={contest} />
      {/* A list does not tell who looks on when it ends, and a guess would not match the contest's page. */}
      {(contest.endsAt || contest.entry) && (
        <Aside label={say('contest.timeLeft')}>
          <ContestEndCountdown contest={contest} />
        </Aside>
      )}
    </div>
  );
}

const InReviewBody = ({ contest }: BodyProps) => (
  <div className={css.row}>
    <JoinedRankRow contest={contest} />
    <SearchingPlayersAnimation />
  </div>
);

const FEATS = {
  kills: 'images/kill_icon.webp',
  top: 'contest/game_rank.svg',
  first: 'contest/chicken_dinner.svg',
} as const;

function FinishedBody({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice, prizes } = contest;
  if (!entry) return <p className={classes(text.title, text.inked)}>{say('contest.over')}</p>;
  const won = amountWon(contest);
  const hasWon = won > NO_MONEY || isPractice;
  return (
    <div className={css.row}>
      <div className={css.me}>
        <UserAvatar userId={entry.user.id} size={53} />
        <div className={css.fact}>
          <p>
            <span className={classes(text.small, text.soft)}>{say('rank')}</span>{' '}
            <RankText rank={entry.rank} />
          </p>
          {hasWon ? (
            <p className={css.feats}>
              {featsOf(contest, entry).flatMap(({ kind, label, count }) => [
                <Picture key={kind} name={FEATS[kind]} label={say.plain(...label)} className={css.feat} />,
                count,
              ])}
            </p>
          ) : (
            <p className={text.small}>{say('betterLuck')}</p>
          )}
        </div>
      </div>
      <Aside label={say(hasWon ? 'youWOn' : 'totalGivenOut')}>
        {isPractice ? (
          <span className={text.green}>{say('contest.halfOff')}</span>
        ) : (
          <Money
            className={hasWon ? text.green : undefined}
            amount={hasWon ? won : sumOf(prizes.current)}
            size="mid"
          />
        )}
      </Aside>
    </div>
  );
}

function CancelledNotice({ contest }: BodyProps) {
  const say = useText();
  return (
    <div className={css.row}>
      <div className={css.cancelled}>
        <p className={text.head}>{say('contest.cancelled')}</p>
        {hasPaid(contest) && <p>{say('contest.refunded')}</p>}
      </div>
    </div>
  );
}

function FairPlayBody({ contest }: BodyProps) {
  const say = useText();
  return (
    <div className={css.row}>
      <div className={css.me}>
        <DisqualifiedAvatar user={contest.entry!} size={53} />
        <p className={css.notice}>{say('contest.fairPlay')}</p>
      </div>
      <Aside label={say('contest.missedOut')}>
        <Money amount={prizePool(contest)} size="mid" />
      </Aside>
    </div>
  );
}

/** What the card of a contest says, by the table of states. */
export const cardBodies: Readonly<Record<CardBody, ComponentType<BodyProps>>> = {
  joinable: PrizeSummary,
  filled: PrizeSummary,
  live: LiveJoinedBody,
  inReview: InReviewBody,
  finished: FinishedBody,
  cancelled: CancelledNotice,
  paused: () => null,
  fairPlay: FairPlayBody,
};
