import { useState } from 'react';
import { stateProvider } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { Contest } from '../../contests/contest.ts';
import { mapName, mapOf } from '../../contests/rules/maps.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { formatCompactNumber } from '../../ui/text/formatNumber.ts';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { toRupees } from '../../value/paise.ts';
import { endBattle, joinBots } from '../battleActions.ts';
import { shownContestsProvider, useFollowed } from './shownContests.ts';
import css from './tool.module.css';

/** Which contest the tools act on. */
export const selectedAdminCashBattleProvider = stateProvider<Contest | null>(
  'selectedAdminCashBattleProvider',
  () => null,
  { keepAlive: true },
);

export const contestTitle = (contest: Contest): string =>
  `${contest.maps.length > 0 ? mapName(mapOf(contest)) : 'Any-Map'} ${formatCompactNumber(toRupees(contest.fee.price))}`;

/** Ends a contest, or fills it. */
export function BattleAdminPage() {
  const contests = useProvider(shownContestsProvider);
  const selected = useProvider(selectedAdminCashBattleProvider) ?? contests[0];
  if (!selected) return <p className={css.none}>No tournament is open</p>;
  const listed = contests.some(({ id }) => id === selected.id) ? contests : [selected, ...contests];
  return <Battle contests={listed} listed={selected} />;
}

interface BattleProps {
  readonly contests: readonly Contest[];
  readonly listed: Contest;
}

function Battle({ contests, listed }: BattleProps) {
  const selection = useNotifier(selectedAdminCashBattleProvider);
  const contest = useFollowed(listed);
  const [typed, setTyped] = useState('');
  const count = typed === '' ? undefined : Number(typed);
  return (
    <div className={css.tool}>
      <select
        className={classes(surface.cut, css.select)}
        aria-label="Tournament"
        value={contest.id}
        onChange={({ currentTarget }) => {
          selection.state = contests.find(({ id }) => id === currentTarget.value) ?? null;
        }}
      >
        {contests.map((one) => (
          <option key={one.id} value={one.id}>
            {contestTitle(one)}
          </option>
        ))}
      </select>
      <AppTextFormField
        hint="Enter Bot count"
        keyboard="digits"
        maxLength={4}
        format={(text) => text.replace(/\D/g, '')}
        value={typed}
        onChange={setTyped}
      />
      <ActionKey action={endBattle} subject={contest} kind="red" />
      <ActionKey
        action={joinBots}
        subject={count === 0 ? undefined : { contest, count }}
        className={css.green}
      />
    </div>
  );
}
