import { type ComponentType, useEffect } from 'react';
import { stateProvider } from '../../container/providers.ts';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import type { Contest } from '../../contests/contest.ts';
import { contestStateNotifierProvider } from '../../contests/data/contestState.ts';
import { refreshHomeContests } from '../../contests/data/refreshHomeContests.ts';
import { mapName, mapOf } from '../../contests/rules/maps.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { toRupees } from '../../value/paise.ts';
import { shownContestsProvider } from './shownContests.ts';
import css from './tool.module.css';

/** Which contest the tools act on. */
export const selectedAdminCashBattleProvider = stateProvider<Contest | null>(
  'selectedAdminCashBattleProvider',
  () => null,
  { keepAlive: true },
);

export const contestTitle = (contest: Contest): string =>
  `${contest.maps.length > 0 ? mapName(mapOf(contest)) : 'Any-Map'} ${formatCompactNumber(toRupees(contest.fee.price))}`;

export interface ToolProps {
  readonly contest: Contest;
  /** All that can be chosen. */
  readonly contests: readonly Contest[];
}

/** A tool with the chosen contest, or why there is none. */
export function ChosenContest({ Tool }: { readonly Tool: ComponentType<ToolProps> }) {
  const container = useContainer();
  const { contests, status } = useProvider(shownContestsProvider);
  const chosen = useProvider(selectedAdminCashBattleProvider);
  const selection = useNotifier(selectedAdminCashBattleProvider);
  const selected = chosen ?? contests[0];
  // It stays the chosen one when the lists change, as they do once it has ended.
  useEffect(() => {
    if (selected && !selection.state) selection.state = selected;
  }, [selection, selected]);
  if (selected) {
    const isListed = contests.some(({ id }) => id === selected.id);
    return (
      <Followed Tool={Tool} contest={selected} contests={isListed ? contests : [selected, ...contests]} />
    );
  }
  if (status === 'error') return <ErrorRetryView onRetry={() => refreshHomeContests(container)} />;
  return status === 'loading' ? <LogoLoader /> : <p className={css.none}>No tournament is open</p>;
}

/** A list does not tell who joins meanwhile. */
function Followed({ Tool, contest, contests }: ToolProps & { readonly Tool: ComponentType<ToolProps> }) {
  const newest = useProvider(contestStateNotifierProvider({ id: contest.id }), ({ data }) => data);
  return <Tool contest={newest ?? contest} contests={contests} />;
}
