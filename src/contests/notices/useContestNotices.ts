import { useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { type DueLayer, useDueLayers } from '../../navigation/useDueLayers.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import type { Contest } from '../contest.ts';
import type { contestStateNotifierProvider } from '../data/contestState.ts';
import { isJoining, joinNotifierProvider } from '../join/join.ts';
import type { ContestKey } from '../rules/contestKey.ts';
import { isCrowned } from '../rules/isCrowned.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { noticesFor } from './contestNotices.ts';

const NONE: readonly DueLayer[] = [];
/** The player sees the page before a notice covers it. */
const ASK_AFTER_MS = 1000;

/** Brings up what the contest's page says by itself. While the player's own join runs, nothing comes over it. */
export function useContestNotices(
  provider: ReturnType<typeof contestStateNotifierProvider>,
  contest: Contest | undefined,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same contest gets another provider each time.
  const notices = useMemo(() => noticesFor(provider), [provider.id]);
  const permission = useProvider(notificationPermissionStatusProvider, ({ data }) => data);
  const isBusy = useProvider(joinNotifierProvider(provider.key as ContestKey), isJoining);
  const changed =
    contest &&
    // A prize may be told some time after the end.
    [contest.state, contest.entry !== null, whyNotJoin(contest), isCrowned(contest), permission].join();
  useDueLayers('contest screen action', contest && !isBusy ? notices : NONE, {
    changed,
    afterMs: ASK_AFTER_MS,
  });
}
