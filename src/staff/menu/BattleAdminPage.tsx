import { useState } from 'react';
import { useNotifier } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { endBattle, joinBots } from '../battleActions.ts';
import {
  ChosenContest,
  contestTitle,
  selectedAdminCashBattleProvider,
  type ToolProps,
} from './ChosenContest.tsx';
import css from './tool.module.css';

/** Lets staff end a contest or fill it with bots. */
export const BattleAdminPage = () => <ChosenContest Tool={Battle} />;

function Battle({ contest, contests }: ToolProps) {
  const selection = useNotifier(selectedAdminCashBattleProvider);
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
