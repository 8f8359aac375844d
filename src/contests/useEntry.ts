/*
 * Decides what a tap on a contest does: open its page or, if it is locked, show the message that
 * came with the home screen's data.
 */
import { useContainer, useProvider } from '../container/react.ts';
import { useNavigation } from '../services/navigation.ts';
import { showMessage } from '../ui/messages.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { type Contest, factsOf } from './model/contestFacts.ts';

/** Opens the page of a contest. */
export function useOpenContest({ cashBattle, contestConfig }: Contest): () => void {
  const navigation = useNavigation();
  return () => {
    navigation.push('tournament', { id: cashBattle?.id, configId: contestConfig?.id });
  };
}

/** What a tap on the entry fee does. */
export function useEntry(contest: Contest): () => void {
  const container = useContainer();
  // Taken even for a locked contest, since hooks must run on each render; the lock is looked at on
  // the tap.
  const open = useOpenContest(contest);
  const closed = useProvider(
    homeScreenContestNotifierProvider,
    ({ data }) => data?.rmgFeatures.parallelContestJoiningDisabledMessage ?? '',
  );
  // A locked contest without a message does not react to the tap.
  return () => {
    if (!factsOf(contest).isLocked) open();
    else if (closed) showMessage(container, closed, { duration: 2000 });
  };
}
