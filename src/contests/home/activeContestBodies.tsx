import type { ComponentType } from 'react';
import { useServerTime } from '../../services/clock.ts';
import { RankBadge } from '../../ui/boards/RankBadge.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { NO_MONEY } from '../../value/paise.ts';
import { CashBattleProgressBar } from '../card/CashBattleProgressBar.tsx';
import { ContestEndCountdown } from '../card/ContestEndCountdown.tsx';
import { UrgentCountdown } from '../card/UrgentCountdown.tsx';
import type { Contest } from '../contest.ts';
import type { TileBody } from '../rules/contestView.ts';
import { missingPlayers } from '../rules/missingPlayers.ts';
import { amountInSight, amountWon, sumOf } from '../rules/prizes.ts';
import { startsWithinAnHour, startText } from '../rules/startText.ts';
import css from './ActiveContestCard.module.css';

interface BodyProps {
  readonly contest: Contest;
  readonly onTimeUp?: (() => void) | undefined;
}

const Clock = () => <Picture name="things/clock.svg" className={css.sign} />;

function Waiting({ contest, onTimeUp }: BodyProps) {
  const { startsAt, isScheduled } = contest;
  const isFar = useServerTime((now) => startsAt !== null && !startsWithinAnHour(startsAt, now));
  const start = useServerTime((now) => startsAt && startText(startsAt, now, 'tile'));
  if (isFar) {
    return (
      <p>
        <span className={classes(text.small, text.soft)}>Starts</span>
        <br />
        <b className={text.bold}>{start}</b>
      </p>
    );
  }
  const missing = missingPlayers(contest, 'start');
  if (!isScheduled && missing > 0) {
    return (
      <p className={css.line}>
        Waiting for <Picture name="svgs/player.svg" className={css.player} /> {missing} player
        {missing === 1 ? '' : 's'}
      </p>
    );
  }
  if (!startsAt) return <p className={text.bold}>Starts soon</p>;
  return (
    <div className={css.start}>
      <p className={css.line}>
        Starts in <Clock />
        <UrgentCountdown target={startsAt} onEnd={onTimeUp} />
      </p>
      <CashBattleProgressBar contest={contest} />
    </div>
  );
}

function Live({ contest, onTimeUp }: BodyProps) {
  const { entry, isPractice } = contest;
  return (
    <>
      {isPractice ? (
        <p className={text.bold}>Training Ground</p>
      ) : (
        <div className={css.rank}>
          {entry && entry.rank > 0 && <RankBadge rank={entry.rank} />}
          <p>
            <span className={classes(text.small, text.soft)}>Winning</span>
            <br />
            <Money className={text.green} amount={amountInSight(contest)} size="mid" />
          </p>
        </div>
      )}
      <p className={css.line}>
        <Clock />
        <span>
          <ContestEndCountdown contest={contest} onEnd={onTimeUp} /> left
        </span>
      </p>
    </>
  );
}

const Checking = ({ contest }: BodyProps) => (
  <div className={css.start}>
    <p className={text.bold}>Checking your result...</p>
    <CashBattleProgressBar contest={contest} />
  </div>
);

function Result({ contest }: BodyProps) {
  const won = amountWon(contest);
  const hasWon = won > NO_MONEY || contest.isPractice;
  return (
    <>
      <p className={text.bold}>{hasWon ? "Congrats! You've won" : 'Better luck next time!'}</p>
      {contest.isPractice ? (
        <p className={classes(text.head, text.green)}>50% OFF</p>
      ) : (
        <p className={hasWon ? text.green : text.small}>
          {!hasWon && 'Total given out '}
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

const Cancelled = () => <p className={text.bold}>This contest has been cancelled</p>;
const Paused = () => <p className={text.bold}>Contest is currently paused...</p>;

/** What an own contest says, by the table of states. */
export const activeContestBodies: Readonly<Record<TileBody, ComponentType<BodyProps>>> = {
  waiting: Waiting,
  live: Live,
  checking: Checking,
  result: Result,
  cancelled: Cancelled,
  paused: Paused,
};
