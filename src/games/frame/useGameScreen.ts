import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import { usePageIsOnTop } from '../../navigation/navigation.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/errorReporter.ts';

/** While this page is on top the phone's bars are away, and its screen does not go dark. */
export function useGameScreen(): void {
  const container = useContainer();
  const isOnTop = usePageIsOnTop();
  useEffect(() => {
    if (!isOnTop) return;
    const { systemBars, screenAwake } = container.read(platformProvider);
    const take = (isTaken: boolean) => {
      for (const done of [systemBars.setVisible(!isTaken), screenAwake.keep(isTaken)])
        done.catch((error) => reportFailure(container, 'giving a game the whole screen', error));
    };
    take(true);
    return () => take(false);
  }, [container, isOnTop]);
}
