import { provider } from '../../container/providers.ts';
import { text, wholeList } from '../../models/kit/kinds.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { readStoredRecord, storeRecord } from '../../services/storage/storedRecord.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';

const STORED = 'followed_topics';
const topics = wholeList(text);

/** The push topics of a contest, and whether a player follows them. The server knows them by these names. */
const topicsOf = ({ id, state, entry }: Contest, userId: string) => {
  const hasJoined = entry !== null;
  const isRunning = hasJoined && state !== 'done';
  return new Map([
    [`cash-battle-${id}-user-${userId}`, hasJoined],
    [`cash-battle-${id}`, isRunning],
    [`cash-battle-user-${id}-${userId}`, isRunning],
  ]);
};

/** Keeps this phone's push topics in step with the player's contests, in the background. */
export const contestTopicsProvider = provider(
  'contestTopicsProvider',
  (ref) => {
    const followed = new Set(readStoredRecord(ref, STORED, topics));
    // One after the other: an unsubscription must not overtake the subscription that it cancels.
    let last: Promise<void> = Promise.resolve();

    const change = (topic: string, isWanted: boolean) => {
      if (followed.has(topic) === isWanted) return;
      if (isWanted) followed.add(topic);
      else followed.delete(topic);
      storeRecord(ref, STORED, topics, [...followed]);
      const { pushTopics } = ref.read(platformProvider);
      last = last
        .then(() => (isWanted ? pushTopics.subscribe(topic) : pushTopics.unsubscribe(topic)))
        .catch((error) => reportFailure(ref, `following "${topic}"`, error));
    };

    ref.listen(sessionEpochProvider, () => {
      for (const topic of [...followed]) change(topic, false);
    });

    return {
      update(contest: Contest): void {
        const user = ref.read(currentUserStateNotifierProvider);
        if (!user) return;
        for (const [topic, isWanted] of topicsOf(contest, user.id)) change(topic, isWanted);
      },
    };
  },
  { keepAlive: true, belongsTo: 'phone' },
);
