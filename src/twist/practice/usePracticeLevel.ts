import { useEffect, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import type { TwistGame } from '../../games/catalogue.ts';
import { isFirstTime, wasDone } from '../../services/storage/once.ts';

const LEVELS = 4;

/** The first practice of a game is at level 1, each later one at any level. */
export function usePracticeLevel(game: TwistGame): number {
  const container = useContainer();
  const key = `${game}TryGame`;
  const [level] = useState(() => (wasDone(container, key) ? 1 + Math.floor(Math.random() * LEVELS) : 1));
  useEffect(() => void isFirstTime(container, key), [container, key]);
  return level;
}
