import { useEffect } from 'react';
import type { Container } from '../../container/container.ts';
import { stateProvider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';

/** How many game pages are open. A practice may lie over the lobby of a live tournament. */
const gameScreensProvider = stateProvider('gameScreensProvider', () => 0, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** The pages of games are held across, either way round. */
const ALLOWED_ORIENTATIONS = 'landscapeLeft, landscapeRight';

/** Hides the system bars and keeps the screen on while this page is open. */
export function useGameScreen(): void {
  const container = useContainer();
  useEffect(() => {
    const screens = container.notifier(gameScreensProvider);
    screens.state += 1;
    appLogger.debug(`Game screen, allowed orientations: ${ALLOWED_ORIENTATIONS}`);
    if (screens.state === 1) takeScreen(container, true);
    return () => {
      screens.state -= 1;
      if (screens.state === 0) takeScreen(container, false);
    };
  }, [container]);
}

function takeScreen(container: Container, isTaken: boolean): void {
  const { systemBars, screenAwake } = container.read(platformProvider);
  for (const done of [systemBars.setVisible(!isTaken), screenAwake.keep(isTaken)])
    done.catch((error) => reportFailure(container, 'giving a game the whole screen', error));
}
