import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { ContestCard } from '../../contests/card/ContestCard.tsx';
import { DurationWheels } from '../../custom/create/DurationWheels.tsx';
import { showRewardsExplanation } from '../../rewards/showRewardsExplanation.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { sampleNames, sampleTournament } from './sampleTournament.ts';
import css from './tool.module.css';

/** Parts of the pages of players' tournaments, with sample data. */
export function SampleTournament() {
  const container = useContainer();
  const ownName = useProvider(currentUserStateNotifierProvider, (viewer) => viewer?.username ?? '');
  const [tournament] = useState(() => sampleTournament(Date.now()));
  const [minutes, setMinutes] = useState(20);
  return (
    <div className={css.tool}>
      <div inert>
        <ContestCard contest={tournament} />
      </div>
      <OutlinedButton width="wide" onTap={() => {}}>
        Create and earn with Tarvelin
      </OutlinedButton>
      <p>
        {tournament.name}: {sampleNames(ownName).join(', ')}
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
