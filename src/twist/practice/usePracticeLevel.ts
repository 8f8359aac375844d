import { useEffect, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import type { BuiltGame } from '../../games/catalogue.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { isFirstTime } from '../../services/once.ts';

const LEVELS = 4;

/** The first practice of a game is at level 1, each later one at any level. Undefined for a moment. */
export function usePracticeLevel(game: BuiltGame): number | undefined {
  const container = useContainer();
  const [level, setLevel] = useState<number>();
  useEffect(() => {
    isFirstTime(container, `${game}TryGame`)
      .then((isFirst) => setLevel(isFirst ? 1 : 1 + Math.floor(Math.random() * LEVELS)))
      .catch((error) => {
        reportFailure(container, 'noting the first practice of a game', error);
        setLevel(1);
      });
  }, [container, game]);
  return level;
}
