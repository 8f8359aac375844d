/*
 * Picks what a player sees of their own result while the scores are shown: a film, only a tune, or
 * nothing. The result and the time at which it became known decide on the scene, and that time is
 * noted here once a result is there. The notes of the round before tell whether its prize was
 * missed and is still to be celebrated.
 */
import { useEffect, useMemo } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { resultTimesNotifierProvider } from '../data/resultTimes.ts';
import type { PhaseProps } from '../page/phase.ts';
import { phasesOf, tournamentTime } from '../rules/whereIs.ts';
import { ConsolationFilm } from './ConsolationFilm.tsx';
import { PrizeFilm } from './PrizeFilm.tsx';
import { isInTime, ownResultOf } from './sceneAt.ts';
import { TotalFilm } from './TotalFilm.tsx';
import { tuneOf } from './tunes.ts';
import { useCurrentScene } from './useCurrentScene.ts';
import { useSceneSounds } from './useSceneSounds.ts';

/**
 * The keys are names of scenes; a scene without an entry here shows no film.
 */
const films = { prize: PrizeFilm, total: TotalFilm, consolation: ConsolationFilm };

interface OwnResultLayerProps extends PhaseProps<'showingScore'> {
  readonly userId: string;
}

/**
 * What the round has brought the player. It lies over the table for a while, and is followed by a tune. Without a network
 * it comes later, and a prize that came too late for that is celebrated after the next round.
 */
export function OwnResultLayer({ id, state, userId }: OwnResultLayerProps) {
  const { tournament, results, round, place } = state;
  const container = useContainer();
  const known = useProvider(resultTimesNotifierProvider({ id }));
  const knownAtIn = (number: number) => known.find((one) => one.round === number)?.knownAt;
  // Rounds count from 1, so the first has none before it and nothing can have been missed.
  const before = phasesOf(tournament).find((one) => one.phase === 'scores' && one.round === round - 1);
  // A result whose time was never noted counts as endlessly late.
  const wasMissed = !!before && !isInTime(before, knownAtIn(round - 1) ?? Number.POSITIVE_INFINITY);
  const own = ownResultOf(results, round, userId, wasMissed);
  const isKnown = own !== undefined;
  // Depends on whether there is a result, not on the result object. It still runs again when the
  // tournament changes, so a round can be noted more than once.
  useEffect(() => {
    if (!isKnown) return;
    // Tournament time, so that it compares with the phases and a pause does not make a result
    // late.
    const now = tournamentTime(tournament, readServerNow(container));
    container.notifier(resultTimesNotifierProvider({ id })).note(round, now);
  }, [container, id, isKnown, round, tournament]);
  const { scene, time } = useCurrentScene(tournament, place, own, knownAtIn(round));
  if (!own || !scene) return null;
  // These scenes have no film of their own here, only a sound.
  if (scene === 'winnersTable' || scene === 'losersTable')
    return <Tune tune={tuneOf(scene, own.isLast, tournament.id, round)} time={time} />;
  const Film = scene in films && films[scene as keyof typeof films];
  return Film && <Film own={own} time={time} />;
}

function Tune({ tune, time }: { readonly tune: SoundEvent; readonly time: RoundTime }) {
  // The object is kept while length and tune stay the same, so that another render does not hand
  // over a new scene.
  const scene = useMemo(
    () => ({ lasts: time.lengthMs, sounds: [[0, tune]] as const }),
    [time.lengthMs, tune],
  );
  useSceneSounds(scene, time);
  return null;
}
