import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { ContestCard } from '../../contests/card/ContestCard.tsx';
import { Contest } from '../../contests/contest.ts';
import { DurationWheels } from '../../custom/create/DurationWheels.tsx';
import { CashBattle } from '../../models/cashBattle.ts';
import { TarvelinUser } from '../../models/user.ts';
import { showRewardsExplanation } from '../../rewards/showRewardsExplanation.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { sampleTournament } from './sampleTournament.ts';
import css from './tool.module.css';

/** Parts of the pages of players' tournaments, with sample data. */
export function SampleTournament() {
  const container = useContainer();
  const viewer = useProvider(currentUserStateNotifierProvider);
  const [tournament] = useState(() => sampleTournament(viewer ?? TarvelinUser({ id: '' }), Date.now()));
  const [minutes, setMinutes] = useState(20);
  const players = tournament.miniLeaderboardForDailyBattle.map(({ user }) => user.username);
  return (
    <div className={css.tool}>
      <div inert>
        <ContestCard contest={Contest.read(CashBattle.write(tournament))} />
      </div>
      <OutlinedButton width="wide" onTap={() => {}}>
        Create and earn with Tarvelin
      </OutlinedButton>
      <p>
        {tournament.name}: {players.join(', ')}
      </p>
      <div className={css.wheels}>
        <DurationWheels minutes={minutes} onChange={setMinutes} />
      </div>
      <OutlinedButton width="wide" onTap={() => showRewardsExplanation(container)}>
        DailyRewardV2IntroPopUp
      </OutlinedButton>
    </div>
  );
}
