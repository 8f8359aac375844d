import { useEffect, useRef } from 'react';
import { useProvider } from '../../container/react.ts';
import { defaultGameOrder } from '../../games/catalogue.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import { GameStrip } from '../games/GameStrip.tsx';
import { gamesByChoice } from '../rules/gameKinds.ts';
import css from './TryGamesCarousel.module.css';

/** As many as fit on a wide phone. The others are drawn one frame later. */
export const GAMES_IN_SIGHT = 4;

/** The games of shows, those that the player likes first. With each change of that choice it begins anew. */
export function TryGamesCarousel() {
  const choice = useProvider(twistUserNotifierProvider, ({ data }) => data?.gamePreferences) ?? [];
  const strip = useRef<HTMLUListElement>(null);
  const count = choice.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed choice is the reason to go back.
  useEffect(() => {
    strip.current?.scrollTo({ left: 0, behavior: prefersReducedMotion() ? 'auto' : 'smooth' });
  }, [count]);
  const games = gamesByChoice(defaultGameOrder, choice);
  const shown = useIsPainted() ? games : games.slice(0, GAMES_IN_SIGHT);
  return <GameStrip ref={strip} games={shown} className={css.games} />;
}
