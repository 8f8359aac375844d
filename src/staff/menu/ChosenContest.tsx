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

/** The contest on which the tools act. */
export const selectedAdminCashBattleProvider = stateProvider<Contest | null>(
  'selectedAdminCashBattleProvider',
  () => null,
  { keepAlive: true },
);

export const contestTitle = (contest: Contest): string =>
  `${contest.maps.length > 0 ? mapName(mapOf(contest)) : 'Any-Map'} ${formatCompactNumber(toRupees(contest.fee.price))}`;

export interface ToolProps {
  readonly contest: Contest;
  /** The contests that can be chosen. */
  readonly contests: readonly Contest[];
}

/** Shows a tool for the chosen contest, or why there is none. */
export function ChosenContest({ Tool }: { readonly Tool: ComponentType<ToolProps> }) {
  const container = useContainer();
  const { contests, status } = useProvider(shownContestsProvider);
  const chosen = useProvider(selectedAdminCashBattleProvider);
  const selection = useNotifier(selectedAdminCashBattleProvider);
  const selected = chosen ?? contests[0];
  // It stays chosen when it disappears from the lists, for instance at its end.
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

/** The lists are not updated when players join. */
function Followed({ Tool, contest, contests }: ToolProps & { readonly Tool: ComponentType<ToolProps> }) {
  const newest = useProvider(contestStateNotifierProvider({ id: contest.id }), ({ data }) => data);
  return <Tool contest={newest ?? contest} contests={contests} />;
}
