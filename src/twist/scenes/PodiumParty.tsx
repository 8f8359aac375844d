/*
 * Fills the background behind the winners with turning light and falling paper, both moved by one
 * scene.
 */
import type { PhaseProps } from '../page/phase.ts';
import { FallingPaper } from './FallingPaper.tsx';
import css from './PodiumParty.module.css';
import { partyScene } from './podiumScene.ts';
import { TurningLight } from './TurningLight.tsx';
import { useCurrentScene } from './useCurrentScene.ts';
import { useScene } from './useScene.ts';

/** Behind the winners of a show. */
export function PodiumParty({ state }: Pick<PhaseProps<'showingScore'>, 'state'>) {
  // No own result is passed, so the scene's time follows from the tournament and its place alone.
  const { stage, part } = useScene(partyScene, useCurrentScene(state.tournament, state.place).time);
  return (
    <div ref={stage} className={css.party}>
      <TurningLight part={part} className={css.light} />
      <FallingPaper part={part} />
    </div>
  );
}
