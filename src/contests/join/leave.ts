import { apiProvider } from '../../api/client.ts';
import { journalProvider } from '../../api/journal.ts';
import type { Reader, Writer } from '../../container/ref.ts';
import { followEarlierAttempt, giveUpPlace, type PaidPlace } from '../../ticket/giveUpPlace.ts';
import { copy, equals } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { awaitedPlacesProvider } from '../data/awaitedPlaces.ts';
import { contestNewsProvider, newestContestProvider, withNews } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { homeScreenContestNotifierProvider, ownContests } from '../data/homeContests.ts';
import { leaveCashBattle } from '../operations.ts';

/** What the phone calls the leaving of a contest. */
export const leavingOf = (contestId: string): string => `leaving ${contestId}`;

const placeIn = (ref: Reader, id: string): PaidPlace => ({
  action: 'leaving a contest',
  keptAs: leavingOf(id),
  send: () => ref.read(apiProvider).send(leaveCashBattle, { cashBattleID: id }),
  hasHappened: async () => !(await ref.read(contestRepositoryProvider).getCashBattle(id, 1)).entry,
  isOwnLine: ({ data }) => data.cashBattleID === id,
});

/** Gives up the player's place, once, and gets the fee back. A player who is still in reads why. */
export async function leaveContest(ref: Writer, contest: Contest): Promise<void> {
  if (!(await giveUpPlace(ref, placeIn(ref, contest.id)))) return;
  const { id } = contest;
  const own = ownContests(ref.read(homeScreenContestNotifierProvider))?.find((listed) => listed.id === id);
  // It may have moved on since the page was drawn.
  const latest = withNews(withNews(contest, own), ref.read(newestContestProvider({ id })));
  // The answer may be so late that they have joined again.
  if (latest.entry && !equals(latest.entry.joinedAt, contest.entry?.joinedAt)) return;
  ref.notifier(awaitedPlacesProvider).removePlaceIn(id);
  if (latest.entry) ref.read(contestNewsProvider).take(copy(latest, { entry: null }));
}

/** For a page that offers to leave: the app may have ended before it was known what came of it. */
export const followEarlierLeave = (ref: Writer, contestId: string): Promise<boolean> =>
  followEarlierAttempt(ref, placeIn(ref, contestId));

/** Whoever joins again is out, so that there is nothing left to find out. */
export const forgetEarlierLeave = (ref: Reader, contestId: string): void =>
  ref.read(journalProvider).close(leavingOf(contestId));
