/*
 * Puts together the contest part of home and decides when it is loaded again. Nothing is drawn
 * until the player's own contests are known or a short wait is over; then come the own contests,
 * the mode boxes and the joinable lists. `JoinableContests` turns the loaded lists into days, and
 * `Days` draws them in two steps so that the top appears early. A return to the app and the
 * uncovering of the page each trigger an update.
 */
import { useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation, usePageEvents } from '../../navigation/navigation.ts';
import type { TextKey } from '../../services/localization.ts';
import { onReturn } from '../../services/onReturn.ts';
import { classes } from '../../ui/classes.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { copy } from '../../value/value.ts';
import { ContestCardList } from '../card/ContestCardList.tsx';
import { SpecialSupplySlotTag } from '../card/SpecialSupplySlotTag.tsx';
import type { DayWiseContestGroup, TimeSlottedContestGroup } from '../contestSlots.ts';
import { activeContestTileNotifierProvider } from '../data/activeContests.ts';
import { homeScreenContestNotifierProvider } from '../data/homeContests.ts';
import { homeListsProvider } from '../data/homeLists.ts';
import { catchUpHomeContests, refreshHomeContests } from '../data/refreshHomeContests.ts';
import { ContestModeBoxes } from '../modes/ContestModeBoxes.tsx';
import { ActiveContestTile } from './ActiveContestTile.tsx';
import css from './HomeContests.module.css';

/** The player's own contests, and below them what can be joined today and later. */
export function HomeContests() {
  const container = useContainer();
  const refresh = () => refreshHomeContests(container);
  const hasOwn = useProvider(activeContestTileNotifierProvider, ({ shown }) => shown.length > 0);
  const navigation = useNavigation();
  // The counterpart of the check in the effect below: what was skipped while another page lay on
  // top is caught up here.
  usePageEvents((event) => event === 'uncovered' && catchUpHomeContests(container));
  // The result of `onReturn` is passed on to React as the cleanup of the effect.
  useEffect(
    () =>
      onReturn(container, () => {
        // Under another page it waits until it is seen again.
        if (navigation.isOnTop('home')) refreshHomeContests(container);
      }),
    [container, navigation],
  );
  const isPlaced = useIsPlaced();
  return (
    <div className={classes(css.contests, !hasOwn && css.low, !isPlaced && css.empty)}>
      {isPlaced && (
        <>
          <ActiveContestTile />
          <ContestModeBoxes />
          <JoinableContests onRetry={refresh} />
        </>
      )}
    </div>
  );
}

/**
 * The longest that the page stays empty while the own contests are loading.
 */
const PLACED_AFTER_MS = 1000;

/** The player's own contests push all others down, so these wait for them a little. */
function useIsPlaced(): boolean {
  // An error counts as an answer, since there is then nothing left to wait for.
  const isKnown = useProvider(
    homeScreenContestNotifierProvider,
    ({ data, status }) => data !== undefined || status === 'error',
  );
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    // `setTimeout` passes its third argument to the callback, so this calls `setIsLate(true)`.
    const timer = setTimeout(setIsLate, PLACED_AFTER_MS, true);
    return () => clearTimeout(timer);
  }, []);
  // The timer runs on even if the answer comes first. After one second the result stays true, and
  // a later reload cannot empty the page.
  return isKnown || isLate;
}

/**
 * Chooses between the days, a placeholder, an error and a note that there is nothing. The days and
 * the error can appear together, when one list has loaded and another has failed. The error waits
 * until no list is loading any more.
 */
function JoinableContests({ onRetry }: { onRetry: () => void }) {
  const say = useText();
  const lists = useProvider(homeListsProvider);
  // Uses whatever data a list has, whatever its status, so that contests stay visible during a
  // reload.
  const known = lists.flatMap(({ data }) => data ?? []);
  const days = known.flatMap(daysOf);
  const isLoading = lists.some(({ status }) => status === 'loading');
  // A list that fails but still has earlier data does not count as failed.
  const hasFailed = lists.some(({ status, data }) => status === 'error' && !data);

  return (
    <>
      {days.length > 0 && <Days days={days} />}
      {days.length === 0 && isLoading && <Waiting />}
      {hasFailed && !isLoading && (
        <div className={css.nothing}>
          <ErrorRetryView message={say('contest.notLoaded')} onRetry={onRetry} />
        </div>
      )}
      {days.length === 0 && !isLoading && !hasFailed && (
        <div className={css.nothing}>
          <Picture name="people/shrug_bust.svg" className={css.figure} />
          <p className={text.head}>{say('noTournamentsAvailable')}</p>
        </div>
      )}
    </>
  );
}

/**
 * One heading with its groups. `daysOf` makes these only with at least one group, and each group
 * with at least one contest.
 */
interface Day {
  readonly day: TextKey;
  readonly groups: readonly TimeSlottedContestGroup[];
}

/** As many as fill a screen. */
const DRAWN_FIRST = 3;

/** The contests at the top are there at once, those below a moment later. */
function Days({ days }: { days: readonly Day[] }) {
  const say = useText();
  const isPainted = useIsPainted();
  // Only the first group of a day receives `day`, so that the heading appears once above all of
  // its groups.
  return (isPainted ? days : beginningOf(days)).map(({ day, groups }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a promotion has several lists with the same days.
    <section key={`${day} ${place}`} aria-label={say.plain(day)}>
      {groups.map((group, order) => (
        <SlotGroup key={group.metadata.timeSlot.id} group={group} day={order === 0 ? day : undefined} />
      ))}
    </section>
  ));
}

/**
 * Takes the first group of the first day alone, even if it is short: with two contests there and
 * five in the next group, two cards are drawn at first. `slice` leaves the loaded list untouched.
 */
function beginningOf([first]: readonly Day[]): readonly Day[] {
  const group = first?.groups[0];
  // Without any day there is no group, and `first` must not be spread below.
  if (!group) return [];
  const joinableContests = group.joinableContests.slice(0, DRAWN_FIRST);
  return [{ ...first, groups: [copy(group, { joinableContests })] }];
}

/** Only what has something to join. */
function daysOf({ today, tomorrow, later }: DayWiseContestGroup): Day[] {
  // The order here is the order on the page. `as const` keeps the keys as literal types, which
  // `TextKey` requires.
  const days = [
    ['date.today', today],
    ['date.tomorrow', tomorrow],
    ['date.later', later],
  ] as const;
  // Groups are filtered before days, so a day whose groups are all empty disappears too. That is
  // why an empty result can stand for "nothing to join".
  return days
    .map(([day, groups]) => ({ day, groups: groups.filter((group) => group.joinableContests.length > 0) }))
    .filter(({ groups }) => groups.length > 0);
}

/**
 * Without `day` the header still shows the tag of the slot, and the caption if there is one.
 */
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

/**
 * Stands in only while there are no days at all; a reload with contests on the page does not bring
 * it back.
 */
const Waiting = () => (
  <div className={css.waiting} aria-busy="true">
    <Skeleton className={css.title} />
    <Skeleton className={css.card} />
    <Skeleton className={css.card} />
  </div>
);
