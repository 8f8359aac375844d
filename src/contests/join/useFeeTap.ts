import { useContext } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { PageScope } from '../../navigation/navigation.ts';
import { appLogger } from '../../services/log/log.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { keepPictures } from '../../ui/pictures/Picture.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { homeScreenContestNotifierProvider } from '../data/homeContests.ts';
import { isAwaitedProvider } from '../data/isAwaited.ts';
import { PrivateCode } from '../data/privateCode.ts';
import { useOpenContest } from '../data/useOpenContest.ts';
import { mayJoin } from '../rules/mayJoin.ts';

/** Kept, because importing a loaded module again would still cost a frame. */
let drawer: typeof import('./showJoinDrawer.tsx') | undefined;

async function loadJoinDrawer() {
  drawer = await import('./showJoinDrawer.tsx');
  return drawer;
}

/** Fetches the drawer's code and pictures, so that the first tap on a fee need not wait for them. */
export function prepareJoinDrawer(): void {
  if (drawer) return;
  loadJoinDrawer().then(
    ({ firstPictures }) => keepPictures(firstPictures),
    // The tap tries again.
    () => {},
  );
}

/** What a tap on the entry fee does. */
export function useFeeTap(contest: Contest, slot?: ContestSlotTypeEnum): () => void {
  const container = useContainer();
  const page = useContext(PageScope);
  const open = useOpenContest(contest);
  const privateCode = useContext(PrivateCode);
  const closed = useProvider(
    homeScreenContestNotifierProvider,
    ({ data }) => data?.rmgFeatures.parallelContestJoiningDisabledMessage ?? '',
  );
  const join = async () => {
    appLogger.debug(`contestSlotType: ${slot ?? null}`);
    const { showJoinDrawer } = drawer ?? (await loadJoinDrawer());
    // Another page may have come meanwhile, such as one that refuses this phone. The gallery's cards stand on none.
    if (page?.isOnTop() === false) return;
    showJoinDrawer(container, contest, { privateCode, slot });
  };
  const isAwaited = useProvider(isAwaitedProvider(contest));
  return () => {
    if (isAwaited) open();
    else if (contest.isLocked) {
      if (closed) showMessage(container, closed);
    } else if (mayJoin(contest)) join();
    else open();
  };
}
