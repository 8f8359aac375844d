/*
 * Draws one page out of the pieces of a tournament: two wide buttons, a line with the name and
 * players of a sample, and the wheels for a duration. The minutes live in the page's own state,
 * which the wheels are given and set again; the last button hands the container to the explanation
 * of rewards.
 */
import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { TarvelinUser } from '../../models/user.ts';
import { showRewardsExplanation } from '../../rewards/showRewardsExplanation.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import type { Examples } from '../../ui/examples.ts';
import { DurationWheels } from '../create/DurationWheels.tsx';
import { sampleTournament } from './sampleTournament.ts';

const viewer = TarvelinUser({ id: '1001', username: 'Kabir' });

/** The page for staff on which a tournament's pieces are seen. The menu for staff will lead to it. */
function SampleTournament() {
  const container = useContainer();
  const [minutes, setMinutes] = useState(20);
  // Made anew at each render with the time of that moment, so also whenever the wheels change the
  // minutes.
  const { name, miniLeaderboardForDailyBattle: players } = sampleTournament(viewer, Date.now());
  return (
    <div style={{ display: 'grid', gap: 'calc(20 * var(--px))' }}>
      <OutlinedButton width="wide" onTap={() => {}}>
        Create and earn with Tarvelin
      </OutlinedButton>
      <p>
        {name}: {players.map(({ user }) => user.username).join(', ')}
      </p>
      <div style={{ display: 'flex', alignItems: 'center', gap: 'calc(8 * var(--px))' }}>
        <DurationWheels minutes={minutes} onChange={setMinutes} />
      </div>
      <OutlinedButton width="wide" onTap={() => showRewardsExplanation(container)}>
        DailyRewardV2IntroPopUp
      </OutlinedButton>
    </div>
  );
}

export default { Page: () => <SampleTournament /> } satisfies Examples;
