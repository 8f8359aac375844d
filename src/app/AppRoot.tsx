import { useEffect } from 'react';
import { useContainer } from '../container/react.ts';
import { platformProvider } from '../platform/platform.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import { appLogger } from '../services/log.ts';
import { Messages } from '../ui/layers/Messages.tsx';
import { Stage } from '../ui/Stage.tsx';
import { appRouterProvider } from './appRouter.ts';
import { ConnectivityGuard } from './ConnectivityGuard.tsx';
import { FirstPages } from './FirstPages.tsx';
import { FoldableGuard } from './FoldableGuard.tsx';
import { loadAfterSignIn } from './loadAfterSignIn.ts';
import { navigateFromDeepLink } from './navigateFromDeepLink.ts';
import { syncUser } from './syncUser.ts';
import { VersionWatermark } from './VersionWatermark.tsx';

/** The whole app, and what lasts as long as it does. */
export function AppRoot() {
  const container = useContainer();

  useEffect(() => {
    appLogger.verbose('Building app');
    const analytics = container.read(analyticsServiceProvider);
    analytics.trackAppOpened();
    analytics.trackInstallOrUpdate();
    const { appLife, links } = container.read(platformProvider);
    const stops = [
      links.onLink((link) => navigateFromDeepLink(container, link)),
      appLife.onBack(() => container.read(appRouterProvider).back()),
      loadAfterSignIn(container),
      syncUser(container),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [container]);

  return (
    <Stage>
      {/* What lies around every page, from the outside in. */}
      <FoldableGuard>
        <VersionWatermark>
          <ConnectivityGuard>
            <FirstPages />
          </ConnectivityGuard>
        </VersionWatermark>
      </FoldableGuard>
      <Messages />
    </Stage>
  );
}
