import { useLayoutEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { useTryAgain } from '../../ui/lists/useTryAgain.ts';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { keepPictures, Picture } from '../../ui/pictures/Picture.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { copy } from '../../value/value.ts';
import { ContestCardList } from '../card/ContestCardList.tsx';
import { SpecialSupplySlotTag } from '../card/SpecialSupplySlotTag.tsx';
import { contestsIn, type DayWiseContestGroup, type TimeSlottedContestGroup } from '../contestSlots.ts';
import { homeScreenContestNotifierProvider, ownContests } from '../data/homeContests.ts';
import { homeListsProvider } from '../data/homeLists.ts';
import { catchUpHomeContests, refreshHomeContests, refreshLists } from '../data/refreshHomeContests.ts';
import { isSpecial, specialGroupsProvider } from '../data/specialTournaments.ts';
import { useReloadAtTurn } from '../data/useReloadAtTurn.ts';
import { cardPictures } from '../rules/maps.ts';
import css from './JoinableContests.module.css';

/** What can be joined today and later. Special tournaments have a section of their own. */
export function JoinableContests() {
  const say = useText();
  const container = useContainer();
  const lists = useProvider(homeListsProvider);
  const hasSpecial = useProvider(specialGroupsProvider, (groups) => groups.length > 0);
  const days = lists.flatMap(({ data }) => (data ? daysOf(data) : []));
  const isLoading = lists.some(({ status }) => status === 'loading');
  const hasFailed = lists.some(({ status, data }) => status === 'error' && !data);
  const isTold = useTryAgain(isLoading ? 'loading' : hasFailed ? 'error' : 'data', () =>
    catchUpHomeContests(container),
  );
  // When one of the player's own begins or ends, there are other contests to join, too.
  const own = useProvider(homeScreenContestNotifierProvider, ownContests) ?? [];
  const listed = lists.flatMap(({ data }) => (data ? contestsIn(data) : []));
  useReloadAtTurn([...listed, ...own], (dueForMs) => refreshLists(container, dueForMs), true);
  // They load while the lists do, so that each card comes with its picture.
  useLayoutEffect(() => keepPictures(cardPictures), []);

  return (
    <>
      {days.length > 0 && <Days days={days} />}
      {days.length === 0 && isLoading && !isTold && <ContestListSkeleton />}
      {isTold && (
        <div className={css.nothing}>
          <ErrorRetryView
            message={say('contest.notLoaded')}
            busy={isLoading}
            onRetry={() => refreshHomeContests(container)}
          />
        </div>
      )}
      {days.length === 0 && !isLoading && !isTold && !hasSpecial && (
        <div className={css.nothing}>
          <Picture name="people/shrug_bust.svg" className={css.figure} />
          <p className={text.head}>{say('noTournamentsAvailable')}</p>
        </div>
      )}
    </>
  );
}

interface Day {
  readonly day: TextKey;
  readonly groups: readonly TimeSlottedContestGroup[];
}

/** As many cards as fill a screen. */
const DRAWN_AT_ONCE = 3;
/** A page with endless animations is never fully idle. */
const IDLE_TIMEOUT_MS = 30;

/**
 * The contests at the top are there at once. The others follow a few at a time while there is nothing else to do and no
 * page covers home, so that no tap waits for them, nor the page that it opens.
 */
function Days({ days }: { days: readonly Day[] }) {
  const say = useText();
  const [drawn, setDrawn] = useState(DRAWN_AT_ONCE);
  const groups = days.flatMap((day) => day.groups);
  const isWhole = drawn >= groups.reduce((sum, { joinableContests }) => sum + joinableContests.length, 0);
  useWhileOnTop(
    () => {
      if (isWhole) return undefined;
      const idle = requestIdleCallback(() => setDrawn(drawn + DRAWN_AT_ONCE), { timeout: IDLE_TIMEOUT_MS });
      return () => cancelIdleCallback(idle);
    },
    isWhole,
    drawn,
  );
  return (isWhole ? days : beginningOf(days, drawn)).map(({ day, groups }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a promotion has several lists with the same days.
    <section key={`${day} ${place}`} aria-label={say.plain(day)}>
      {groups.map((group, order) => (
        <SlotGroup key={group.metadata.timeSlot.id} group={group} day={order === 0 ? day : undefined} />
      ))}
    </section>
  ));
}

/** The days with so many contests in all. */
function beginningOf(days: readonly Day[], count: number): readonly Day[] {
  let left = count;
  const begin = (group: TimeSlottedContestGroup) => {
    const joinableContests = group.joinableContests.slice(0, left);
    left -= joinableContests.length;
    return copy(group, { joinableContests });
  };
  return days
    .map(({ day, groups }) => ({ day, groups: groups.map(begin).filter(hasContests) }))
    .filter(({ groups }) => groups.length > 0);
}

const hasContests = ({ joinableContests }: TimeSlottedContestGroup) => joinableContests.length > 0;

/** Only what has something to join. */
function daysOf({ today, tomorrow, later }: DayWiseContestGroup): Day[] {
  const days = [
    ['date.today', today],
    ['date.tomorrow', tomorrow],
    ['date.later', later],
  ] as const;
  return days
    .map(([day, groups]) => ({
      day,
      groups: groups.filter((group) => hasContests(group) && !isSpecial(group)),
    }))
    .filter(({ groups }) => groups.length > 0);
}

function SlotGroup({ group, day }: { group: TimeSlottedContestGroup; day: TextKey | undefined }) {
  const say = useText();
  const { slotType, name, caption } = group.metadata.timeSlot;
  return (
    <>
      <header className={css.head}>
        {day && <h2 className={text.title}>{say(day)}</h2>}
        <SpecialSupplySlotTag slot={slotType} name={name} />
        {caption && <p className={css.caption}>{markWords(caption)}</p>}
      </header>
      <ContestCardList contests={group.joinableContests} />
    </>
  );
}

const ContestListSkeleton = () => (
  <div className={css.waiting} aria-busy="true">
    <Skeleton className={css.title} />
    <Skeleton className={css.card} />
    <Skeleton className={css.card} />
  </div>
);
