import { useEffect, useReducer } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { clockOffsetProvider, readServerNow } from '../../services/time/clock.ts';
import { useRoundTime } from '../data/useRoundTime.ts';
import type { TwistTournament } from '../records.ts';
import { type Place, tournamentTime } from '../rules/whereIs.ts';
import { type CurrentScene, type OwnResult, sceneAt } from './sceneAt.ts';

/** The scene that the page shows now, and its time. Renders again when the next one is due. */
export function useCurrentScene(
  tournament: TwistTournament,
  place: Place,
  own?: OwnResult,
  knownAt?: number,
): { readonly scene: CurrentScene['scene'] | undefined; readonly time: RoundTime } {
  const container = useContainer();
  useProvider(clockOffsetProvider);
  const [looks, lookAgain] = useReducer((count: number) => count + 1, 0);
  const now = tournamentTime(tournament, readServerNow(container));
  const { scene, startsAt = 0, lasts = 0 } = sceneAt(place, now, own, knownAt) ?? {};
  const isRunning = tournament.pausedAt === null;
  const leftMs = startsAt + lasts - now;
  const endsAt = startsAt + lasts;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a timer may come a moment early, and then looks again.
  useEffect(() => {
    if (!isRunning || leftMs <= 0) return;
    const timer = setTimeout(lookAgain, leftMs + 1);
    return () => clearTimeout(timer);
  }, [endsAt, isRunning, looks]);
  return { scene, time: useRoundTime(tournament, endsAt, lasts / 1000) };
}
