import type { Container } from '../../container/container.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { noteDone, wasDone } from '../../services/storage/once.ts';
import { DAY_MS } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import type { ConflictingContestAndRecommendedContest } from '../contestAnswers.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { homeScreenContestNotifierProvider } from '../data/homeContests.ts';
import { mapOf } from '../rules/maps.ts';

const WEEK_MS = 7 * DAY_MS;

/**
 * Says over the join drawer what speaks against joining: another contest of the player at the same time, else, once a
 * week for each map, what a duel asks of them. `isWanted` ends it once the player has left or joined.
 */
export async function warnBeforeJoining(
  container: Container,
  contest: Contest,
  isWanted: () => boolean,
): Promise<void> {
  const conflict = await findConflict(container, contest);
  if (!isWanted()) return;
  if (conflict) {
    const { showConflict } = await import('./showConflict.tsx');
    if (isWanted()) await showConflict(container, contest, conflict);
    return;
  }
  const key = `headsUpFeedback-${mapOf(contest)}`;
  if (contest.mode !== 'duels' || wasDone(container, key, WEEK_MS)) return;
  const { showHeadsUpWarning } = await import('./showHeadsUpWarning.tsx');
  if (isWanted() && (await showHeadsUpWarning(container, contest))) await noteDone(container, key);
}

/** Asked for only by who is in another contest. Whatever fails, nobody is kept from joining. */
async function findConflict(
  container: Container,
  contest: Contest,
): Promise<ConflictingContestAndRecommendedContest | undefined> {
  try {
    const { upcoming, live } = await container.settled(homeScreenContestNotifierProvider);
    if (![...upcoming, ...live].some(({ id }) => id !== contest.id)) return undefined;
    const answer = await container.read(contestRepositoryProvider).findConflict(contest);
    return answer.conflictReason !== 'invalid' && answer.conflictingContest ? answer : undefined;
  } catch (error) {
    reportFailure(container, 'looking for a conflicting contest', error);
    return undefined;
  }
}
