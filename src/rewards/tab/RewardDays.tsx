/*
 * Derives the view from the rewards array on every render: the current week, the weeks by their
 * numbers, and the chosen one, which decides between a week's board and the end of the month.
 * RewardDays keeps one piece of state, the choice made on the track, tied to the array it was made
 * for. The header calls to collect while a reward waits, and otherwise counts down to the end of
 * the Indian day.
 */
import { useRef, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { CountdownText } from '../../ui/text/CountdownText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { endOfIndianDay } from '../../value/indianDay.ts';
import type { DailyLoginQuestReward } from '../dailyRewards.ts';
import { RewardTrack } from '../RewardTrack.tsx';
import { currentWeek, isAllCollected, isAnyWaiting, shareReached, weeksOf } from '../rules/calendar.ts';
import { MonthEnd } from './MonthEnd.tsx';
import css from './RewardDays.module.css';
import { Week } from './Week.tsx';

type Rewards = readonly DailyLoginQuestReward[];

/** Kites with a ribbon: these weeks end with more than the others. */
const MARKED_WEEKS: readonly number[] = [14, 28];

/** The calendar: how far the player has come, and one of its weeks. */
export function RewardDays({ rewards }: { rewards: Rewards }) {
  const say = useText();
  const now = currentWeek(rewards);
  // Another calendar begins with its current week again.
  const [choice, setChoice] = useState<{ readonly week: number; readonly of: Rewards }>();
  // Arrays are compared by identity, so a freshly loaded calendar drops the choice even if its
  // contents are equal, and no effect has to reset it. With week 28 chosen and a new array whose
  // current week is 14, this gives 14 in the same render.
  const chosen = choice?.of === rewards ? choice.week : now;
  const weeks = weeksOf(rewards);
  // An empty list stands for the month's end: it selects MonthEnd below and the monthEnd label on
  // the track. A number missing from the map ends there too.
  const week = weeks.get(chosen) ?? [];
  return (
    <div className={css.days}>
      <header className={css.top}>
        <h1 className={classes(text.title, text.inked)}>{say('dailyRewards.title')}</h1>
        {isAnyWaiting(rewards) ? (
          <p className={css.line}>{say('dailyRewards.everyDay')}</p>
        ) : (
          <TimeLeft rewards={rewards} />
        )}
        <Picture name="rewards/delivery.svg" className={css.pigeon} />
        <RewardTrack
          className={css.track}
          label={say.plain('dailyRewards.title')}
          share={shareReached(rewards)}
          stations={[...weeks].map(([number, days]) => ({
            number,
            label: say.plain(days.length > 0 ? 'dailyRewards.weekFrom' : 'dailyRewards.monthEnd', number),
            state: number === chosen ? 'now' : isAllCollected(days) ? 'done' : 'next',
            isMarked: MARKED_WEEKS.includes(number),
            isChosen: number === chosen,
          }))}
          onChoose={(week) => setChoice({ week, of: rewards })}
        />
      </header>
      {week.length > 0 ? (
        <Week key={chosen} week={week} rewards={rewards} isAhead={chosen > now} />
      ) : (
        <MonthEnd rewards={rewards} />
      )}
    </div>
  );
}

/** It stands at its end until the next day's rewards are there. */
function TimeLeft({ rewards }: { rewards: Rewards }) {
  const say = useText();
  const container = useContainer();
  const day = useRef<{ readonly rewards: Rewards; readonly midnight: number }>(undefined);
  // The midnight is worked out once for each rewards array and kept in the ref. Worked out on
  // every render, it would jump to the following midnight as soon as the day turned, and the
  // countdown would start again while the old rewards are still shown.
  if (day.current?.rewards !== rewards)
    day.current = { rewards, midnight: endOfIndianDay(readServerNow(container)) };
  return (
    <p className={css.left}>
      <Picture name="things/clock.svg" className={css.clock} />
      <CountdownText target={day.current.midnight} form="clock">
        {(time) => say('dailyRewards.nextReward', <b className={css.time}>{time}</b>)}
      </CountdownText>
    </p>
  );
}
