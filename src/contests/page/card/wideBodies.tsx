import type { ComponentType, ReactNode } from 'react';
import { useProvider } from '../../../container/react.ts';
import { useServerTime } from '../../../services/time/clock.ts';
import { classes } from '../../../ui/classes.ts';
import { Glyph } from '../../../ui/pictures/Glyph.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { Money } from '../../../ui/text/Money.tsx';
import { markWords } from '../../../ui/text/markWords.tsx';
import { RankText } from '../../../ui/text/RankText.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import { NO_MONEY } from '../../../value/paise.ts';
import { ContestEndCountdown } from '../../card/ContestEndCountdown.tsx';
import { EntryFeeButton } from '../../card/EntryFeeButton.tsx';
import { PrizeSummary } from '../../card/PrizeSummary.tsx';
import { UrgentCountdown } from '../../card/UrgentCountdown.tsx';
import { MissingPlayers } from '../../card/WaitingStatusLine.tsx';
import type { Contest } from '../../contest.ts';
import type { ContestSlotTypeEnum } from '../../contestSlots.ts';
import { isJoining, joinNotifierProvider } from '../../join/join.ts';
import type { CardBody } from '../../rules/contestView.ts';
import { featsOf } from '../../rules/feats.ts';
import { mayJoin } from '../../rules/mayJoin.ts';
import { amountInSight, amountWon, hasPaid, prizePool, sumOf } from '../../rules/prizes.ts';
import { startsWithinAnHour, startText } from '../../rules/startText.ts';
import { Checking } from './pageBodies.tsx';
import css from './WideContestCard.module.css';

interface BodyProps {
  readonly contest: Contest;
  /** The special time or offer under which the contest was opened. */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

const Halves = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <>
    <div className={css.left}>{left}</div>
    <div className={classes(css.right, text.inked)}>{right}</div>
  </>
);

/** What the right half says: one word, and below it what counts. */
const Says = ({ word, children }: { word: ReactNode; children?: ReactNode }) => (
  <>
    <span className={css.word}>{word}</span>
    {children && <b className={css.large}>{children}</b>}
  </>
);

const Portrait = ({ mood }: { mood: 'proud' | 'joy' | 'sad' }) => (
  <Picture name={`people/ravi_${mood}.svg`} className={css.portrait} />
);

function Joinable({ contest, slot }: BodyProps) {
  const isOnTheWay = useProvider(joinNotifierProvider(contest), isJoining);
  return (
    <Halves
      left={<PrizeSummary contest={contest} />}
      right={mayJoin(contest) && !isOnTheWay && <EntryFeeButton contest={contest} slot={slot} />}
    />
  );
}

const Lobby = ({ contest }: BodyProps) => (
  <Halves left={<PrizeSummary contest={contest} />} right={<StartStatus contest={contest} />} />
);

function StartStatus({ contest }: BodyProps) {
  const say = useText();
  const { startsAt } = contest;
  const isNear = useServerTime((now) => startsAt && startsWithinAnHour(startsAt, now));
  const start = useServerTime((now) => startsAt && startText(startsAt, now, 'card', say.plain));
  if (!startsAt) return <Says word={<MissingPlayers contest={contest} />} />;
  return isNear ? (
    <Says word={say('contest.startsInTitle')}>
      <UrgentCountdown target={startsAt} />
    </Says>
  ) : (
    <Says word={say('contest.startsAtTitle')}>
      <span className={css.when}>{start && markWords(start)}</span>
    </Says>
  );
}

/** The player's place, and what it would win now; for who looks on, the prize pool. */
function Standing({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice } = contest;
  if (!entry) return <PrizeSummary contest={contest} />;
  return (
    <>
      <Portrait mood="proud" />
      <dl className={css.facts}>
        <dt>{say('rank')}</dt>
        <dd>
          <RankText rank={entry.rank} />
        </dd>
        <dt>{say(isPractice ? 'contest.points' : 'contest.estWin')}</dt>
        <dd className={text.green}>
          {isPractice ? entry.battlePoints : <Money amount={amountInSight(contest)} />}
        </dd>
      </dl>
    </>
  );
}

function Live({ contest }: BodyProps) {
  const say = useText();
  const word = (
    <>
      <Picture name="things/sand.svg" className={css.sand} />
      {say('contest.timeLeft')}
    </>
  );
  return (
    <Halves
      left={<Standing contest={contest} />}
      right={
        <Says word={word}>
          <ContestEndCountdown contest={contest} />
        </Says>
      }
    />
  );
}

const InReview = ({ contest }: BodyProps) => (
  <Halves
    left={<Standing contest={contest} />}
    right={
      <>
        <Says word={useText()('contest.checkingResults')} />
        <Checking contest={contest} />
      </>
    }
  />
);

const FEATS = { kills: 'aim', top: 'topTen', first: 'first' } as const;

function Finished({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice, prizes } = contest;
  const won = amountWon(contest);
  const hasWon = won > NO_MONEY || isPractice;
  return (
    <Halves
      left={
        entry ? (
          <>
            <Portrait mood={hasWon ? 'joy' : 'sad'} />
            <div className={css.result}>
              <p>
                <span className={css.label}>{say('rank')}</span> <RankText rank={entry.rank} />
              </p>
              {hasWon ? (
                <p className={css.feats}>
                  {featsOf(contest, entry).map(({ kind, label, count }) => (
                    <span key={kind} role="img" aria-label={`${say.plain(...label)}: ${count}`}>
                      <Glyph name={FEATS[kind]} />
                      {count}
                    </span>
                  ))}
                </p>
              ) : (
                <p className={css.better}>{say('betterLuck')}</p>
              )}
            </div>
          </>
        ) : (
          <p className={text.title}>{say('contest.over')}</p>
        )
      }
      right={
        <Says word={say(isPractice ? 'trainingGround' : hasWon ? 'youWOn' : 'totalGivenOut')}>
          <span className={text.green}>
            {isPractice ? say('ended') : <Money amount={hasWon ? won : sumOf(prizes.current)} />}
          </span>
        </Says>
      }
    />
  );
}

/** Only who has paid gets something back. */
const Cancelled = ({ contest }: BodyProps) => {
  const say = useText();
  return (
    <Halves
      left={
        <div className={css.result}>
          <p className={text.title}>{say('contest.cancelled')}</p>
          {hasPaid(contest) && <p className={css.better}>{say('contest.refunded')}</p>}
        </div>
      }
      right={null}
    />
  );
};

function Paused({ contest }: BodyProps) {
  const say = useText();
  return (
    <Halves
      left={
        <div className={css.result}>
          <p className={css.better}>{say('contest.paused')}</p>
          {contest.entry && <p className={classes(css.better, text.soft)}>{say('contest.placeKept')}</p>}
        </div>
      }
      right={null}
    />
  );
}

function FairPlay({ contest }: BodyProps) {
  const say = useText();
  return (
    <Halves
      left={
        <>
          <Picture name="people/ravi_sad.svg" grey className={css.portrait} />
          <p className={css.better}>{say('contest.fairPlayOnly')}</p>
        </>
      }
      right={
        <Says word={say('contest.missedOutOn')}>
          <Money amount={prizePool(contest)} />
        </Says>
      }
    />
  );
}

/** What the wide card says, by the table of states. */
export const wideBodies: Readonly<Record<CardBody, ComponentType<BodyProps>>> = {
  joinable: Joinable,
  filled: Lobby,
  live: Live,
  inReview: InReview,
  finished: Finished,
  cancelled: Cancelled,
  fairPlay: FairPlay,
  paused: Paused,
};
