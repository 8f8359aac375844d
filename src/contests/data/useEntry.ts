/*
 * Decides what a tap on a contest's entry fee does: show why joining is closed, open the join
 * drawer, or open the contest's page. The drawer's code is imported on demand, and the private
 * code from the context goes along to it.
 */
import { useContext } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { appLogger } from '../../services/log.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { mayJoin } from '../rules/mayJoin.ts';
import { homeScreenContestNotifierProvider } from './homeContests.ts';
import { PrivateCode } from './privateCode.ts';
import { useOpenContest } from './useOpenContest.ts';

/** Home fetches it when it has nothing else to do. */
export const loadJoinDrawer = () => import('../join/showJoinDrawer.tsx');

/** What a tap on the entry fee does. */
export function useEntry(contest: Contest, slot?: ContestSlotTypeEnum): () => void {
  const container = useContainer();
  const open = useOpenContest(contest);
  const privateCode = useContext(PrivateCode);
  const closed = useProvider(
    homeScreenContestNotifierProvider,
    ({ data }) => data?.rmgFeatures.parallelContestJoiningDisabledMessage ?? '',
  );
  const join = async () => {
    appLogger.debug(`contestSlotType: ${slot ?? null}`);
    const { showJoinDrawer } = await loadJoinDrawer();
    showJoinDrawer(container, contest, { privateCode, slot });
  };
  return () => {
    // The lock is checked first, so a locked contest neither opens the drawer nor its page.
    // Without a message from the server `closed` is empty and the tap does nothing.
    if (contest.isLocked) {
      if (closed) showMessage(container, closed, { duration: 2000 });
    } else if (mayJoin(contest)) join();
    else open();
  };
}
