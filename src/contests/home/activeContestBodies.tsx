import type { ComponentType } from 'react';
import { useServerTime } from '../../services/time/clock.ts';
import { RankBadge } from '../../ui/boards/RankBadge.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { ContestEndCountdown } from '../card/ContestEndCountdown.tsx';
import { ContestProgressBar } from '../card/ContestProgressBar.tsx';
import { UrgentCountdown } from '../card/UrgentCountdown.tsx';
import type { Contest } from '../contest.ts';
import type { TileBody } from '../rules/contestView.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { amountInSight, amountWon, sumOf } from '../rules/prizes.ts';
import { startsWithinAnHour, startText } from '../rules/startText.ts';
import css from './ActiveContestCard.module.css';

interface BodyProps {
  readonly contest: Contest;
}

const Clock = () => <Picture name="things/clock.svg" className={css.sign} />;

function Waiting({ contest }: BodyProps) {
  const say = useText();
  const { startsAt, isScheduled } = contest;
  const isFar = useServerTime((now) => startsAt !== null && !startsWithinAnHour(startsAt, now));
  const start = useServerTime((now) => startsAt && startText(startsAt, now, 'tile', say.plain));
  if (isFar) {
    return (
      <p>
        <span className={classes(text.small, text.soft)}>{say('contest.starts')}</span>
        <br />
        <b className={text.bold}>{start && markWords(start)}</b>
      </p>
    );
  }
  const missing = missingPlayers(contest, 'start');
  if (!isScheduled && missing > 0) {
    return (
      <p className={css.line}>
        {say('contest.waitingFor', missing, <Picture name="svgs/player.svg" className={css.player} />)}
      </p>
    );
  }
  if (!startsAt) return <p className={text.bold}>{say('contest.startsSoon')}</p>;
  return (
    <div className={css.start}>
      <p className={css.line}>
        {say(
          'contest.tileStartsIn',
          <span className={css.line}>
            <Clock />
            <UrgentCountdown target={startsAt} />
          </span>,
        )}
      </p>
      <ContestProgressBar contest={contest} />
    </div>
  );
}

function Live({ contest }: BodyProps) {
  const say = useText();
  const { entry, isPractice } = contest;
  return (
    <>
      {isPractice ? (
        <p className={text.bold}>{say('trainingGround')}</p>
      ) : (
        <div className={css.rank}>
          {entry && entry.rank > 0 && <RankBadge rank={entry.rank} />}
          <p>
            <span className={classes(text.small, text.soft)}>{say('contest.winning')}</span>
            <br />
            <Money className={text.green} amount={amountInSight(contest)} size="mid" />
          </p>
        </div>
      )}
      <p className={css.line}>
        <Clock />
        {say('contest.left', <ContestEndCountdown contest={contest} />)}
      </p>
    </>
  );
}

function Checking({ contest }: BodyProps) {
  const say = useText();
  return (
    <div className={css.start}>
      <p className={text.bold}>{say('contest.checking')}</p>
      <ContestProgressBar contest={contest} />
    </div>
  );
}

function Result({ contest }: BodyProps) {
  const say = useText();
  const won = amountWon(contest);
  const hasWon = won > NO_MONEY || contest.isPractice;
  return (
    <>
      <p className={text.bold}>{say(hasWon ? 'contest.congrats' : 'betterLuck')}</p>
      {contest.isPractice ? (
        <p className={classes(text.head, text.green)}>{say('joinDrawer.off', 50)}</p>
      ) : (
        <p className={hasWon ? text.green : text.small}>
          {!hasWon && <>{say('totalGivenOut')} </>}
          <Money
            amount={won > NO_MONEY ? won : sumOf(contest.prizes.current)}
            size={hasWon ? 'mid' : undefined}
          />
          {hasWon && '!'}
        </p>
      )}
    </>
  );
}

const Cancelled = () => <p className={text.bold}>{useText()('contest.wasCancelled')}</p>;
const Paused = () => <p className={text.bold}>{useText()('contest.paused')}</p>;

function Disqualified({ contest }: BodyProps) {
  const say = useText();
  const isBanned = contest.entry?.dqData?.banned === true;
  return (
    <>
      <p className={classes(text.bold, text.red)}>
        {say(isBanned ? 'contest.banned' : 'contest.disqualified')}
      </p>
      <p className={text.small}>{say('betterLuck')}</p>
    </>
  );
}

/** What an own contest says, by the table of states. */
export const activeContestBodies: Readonly<Record<TileBody, ComponentType<BodyProps>>> = {
  waiting: Waiting,
  live: Live,
  checking: Checking,
  result: Result,
  cancelled: Cancelled,
  paused: Paused,
  disqualified: Disqualified,
};
