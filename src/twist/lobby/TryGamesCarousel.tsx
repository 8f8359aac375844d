import { useEffect, useRef } from 'react';
import { useProvider } from '../../container/react.ts';
import { defaultGameOrder } from '../../games/catalogue.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import { GameStrip } from '../games/GameStrip.tsx';
import { gamesByChoice } from '../rules/gameKinds.ts';
import css from './TryGamesCarousel.module.css';

/** The games of shows, those that the player likes first. With each change of that choice it begins anew. */
export function TryGamesCarousel() {
  const choice = useProvider(twistUserNotifierProvider, ({ data }) => data?.gamePreferences) ?? [];
  const strip = useRef<HTMLUListElement>(null);
  const count = choice.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed choice is the reason to go back.
  useEffect(() => {
    strip.current?.scrollTo({ left: 0, behavior: prefersReducedMotion() ? 'auto' : 'smooth' });
  }, [count]);
  return <GameStrip ref={strip} games={gamesByChoice(defaultGameOrder, choice)} className={css.games} />;
}
