import { useEffect, useRef } from 'react';
import { accountLockIsDueProvider } from '../auth/deviceRule.ts';
import { useContainer, useProvider } from '../container/react.ts';
import { navigationProvider, usePageIsOnTop } from '../navigation/navigation.ts';
import { errorReporterProvider } from '../services/errorReporter.ts';
import { onReturn } from '../services/onReturn.ts';
import { runHomeScreenActions } from './homeScreenActions.ts';

/** The player sees where he is before something lies over it. */
const PAUSE = 300;

/** Brings up what is due whenever home comes into view: from another page, or with the whole app. */
export function useHomeScreenActions(): void {
  const container = useContainer();
  const isOnTop = usePageIsOnTop();
  // The phone may be recognised long after home has opened.
  const isLockDue = useProvider(accountLockIsDueProvider);
  const isUnderWay = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a lock that becomes due starts it anew.
  useEffect(() => {
    if (!isOnTop) return;
    const run = async () => {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      try {
        await runHomeScreenActions(container, () => container.read(navigationProvider).isOnTop('home'));
      } catch (error) {
        container.read(errorReporterProvider).reportFailure('running the home screen actions', error);
      }
      isUnderWay.current = false;
    };
    const timer = setTimeout(run, PAUSE);
    const leave = onReturn(container, run);
    return () => {
      clearTimeout(timer);
      leave();
    };
  }, [container, isOnTop, isLockDue]);
}
