import { useMemo } from 'react';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import type { PhaseProps } from '../page/phase.ts';
import { ConsolationFilm } from './ConsolationFilm.tsx';
import { PrizeFilm } from './PrizeFilm.tsx';
import { ownResultOf } from './sceneAt.ts';
import { TotalFilm } from './TotalFilm.tsx';
import { tuneOf } from './tunes.ts';
import { useCurrentScene } from './useCurrentScene.ts';
import { useSceneSounds } from './useSceneSounds.ts';

const films = { prize: PrizeFilm, total: TotalFilm, consolation: ConsolationFilm };

interface OwnResultLayerProps extends Pick<PhaseProps<'showingScore'>, 'state'> {
  readonly userId: string;
}

/** What the round has brought the player. It lies over the table for a while, and is followed by a tune. */
export function OwnResultLayer({ state, userId }: OwnResultLayerProps) {
  const { tournament, results, round, place } = state;
  const own = ownResultOf(results, round, userId);
  const { scene, time } = useCurrentScene(tournament, place, own);
  if (!own || !scene) return null;
  if (scene === 'winnersTable' || scene === 'losersTable')
    return <Tune tune={tuneOf(scene, own.isLast, tournament.id, round)} time={time} />;
  const Film = scene in films && films[scene as keyof typeof films];
  return Film && <Film own={own} round={round} time={time} />;
}

function Tune({ tune, time }: { readonly tune: SoundEvent; readonly time: RoundTime }) {
  const scene = useMemo(
    () => ({ lasts: time.lengthMs, sounds: [[0, tune]] as const }),
    [time.lengthMs, tune],
  );
  useSceneSounds(scene, time);
  return null;
}
