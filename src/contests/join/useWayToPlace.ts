import { useEffect, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation, useRoute, useWhileOnTop } from '../../navigation/navigation.ts';
import type { Contest } from '../contest.ts';
import { isJoining, joinNotifierProvider } from './join.ts';

/** On a contest's page: takes the player to their place when there is one. True while they are joining. */
export function useWayToPlace(contest: Contest): boolean {
  const flow = useProvider(joinNotifierProvider(contest));
  const navigation = useNavigation();
  const { extra, params } = useRoute('tournament');
  // The place may have been found before this page was there.
  const isAwaited = useRef(extra?.contestRequestId !== undefined);
  const joining = isJoining(flow);
  const { phase, contestId } = flow;
  const { id, privateCode } = params;
  useAskAgain(contest);
  if (joining || phase === 'unclear') isAwaited.current = true;
  useWhileOnTop(() => {
    if (isAwaited.current && phase === 'joined') {
      isAwaited.current = false;
      // To go where they are would close the question whether to leave.
      if (contestId !== id) navigation.go('tournament', { id: contestId, privateCode }, { justJoined: true });
    }
    return undefined;
  }, phase);
  return joining;
}

/** A join that has waited long is asked for seldom, and at once when somebody comes to see. */
export function useAskAgain({ id, configId }: Contest): void {
  const container = useContainer();
  useEffect(
    () => container.notifier(joinNotifierProvider({ id, configId })).askAgain(),
    [container, id, configId],
  );
}
