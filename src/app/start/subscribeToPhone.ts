/*
 * Leads events from the phone to the code that acts on them: links to followLink, Back to the
 * router, taps to the notification code. The listeners for the session and the player are attached
 * last.
 */
import type { Container } from '../../container/container.ts';
import { platformProvider } from '../../platform/platform.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appRouterProvider } from '../routing/appRouter.ts';
import { followLink } from './followLink.ts';
import { loadAfterSignIn } from './loadAfterSignIn.ts';
import { syncUser } from './syncUser.ts';

/**
 * Reports that the app was opened, and subscribes to links, notifications, the Back key and the session for as long as
 * it runs.
 */
export function subscribeToPhone(container: Container): void {
  container.read(analyticsServiceProvider).trackAppOpened();
  const { appLife, links, notifications, push } = container.read(platformProvider);
  links.onLink((link) => followLink(container, link));
  // The link that launched the app is asked for separately, and there may be none.
  links.initial().then(
    (link) => {
      if (link) followLink(container, link);
    },
    (error) => reportFailure(container, 'getting initial link', error),
  );
  appLife.onBack(() => container.read(appRouterProvider).back());
  // Both kinds of notification share one handler, whose code is loaded only on a tap.
  for (const { onTap } of [notifications, push])
    onTap(async (payload) =>
      (await import('../../notifications/openNotification.ts')).openNotification(container, payload),
    );
  loadAfterSignIn(container);
  syncUser(container);
}
