import { createRoot } from 'react-dom/client';
import type { Container } from '../container/container.ts';
import { ContainerScope } from '../container/react.ts';
import type { Platform } from '../platform/platform.ts';
import { createErrorReporter } from '../services/errorReporter.ts';
import { english, textsProvider } from '../services/localization.ts';
import { createAndroidUtilsAPI } from '../services/native.ts';
import { rumProvider } from '../services/rum.ts';
import { AppRoot } from './AppRoot.tsx';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { prepareFirstScreen } from './firstScreen.ts';
import { StartFailure } from './StartFailure.tsx';
import { loadScreen } from './screenLoader.ts';
import { startServices, startUp } from './startUp.ts';

/** Starts the app and draws its first view. */
export async function open(platform: Platform): Promise<void> {
  const errors = createErrorReporter(platform.crashReporter);
  window.addEventListener('error', ({ error, message }) => errors.record(error ?? message));
  window.addEventListener('unhandledrejection', ({ reason }) => errors.record(reason));

  let container: Container | undefined;
  const recordView = (error: unknown, { componentStack }: { componentStack?: string }) => {
    errors.reportFailure('drawing a view', error);
    container?.read(rumProvider)?.addError(error, { reason: componentStack });
  };
  const root = createRoot(document.getElementById('root')!, {
    onCaughtError: recordView,
    onUncaughtError: (error, info) => {
      recordView(error, info);
      // Nothing is left on the screen then.
      queueMicrotask(showFailure);
    },
  });
  const showFailure = () =>
    root.render(
      <StartFailure
        // Whether the app may speak another language is a part of the configuration, which may be what is missing.
        say={container?.read(textsProvider) ?? english}
        onRestart={() => createAndroidUtilsAPI(platform.native).restartApp()}
      />,
    );

  // Its code is there before the first view, which takes over what the page has painted.
  const splash = loadScreen('splash_widget').catch(() => {});
  const start = await startUp(platform);
  if (start.kind === 'failed') showFailure();
  if (start.kind !== 'ready') return;
  container = start.container;
  prepareFirstScreen(container);
  // The first request is on its way while the first view is drawn.
  container.read(appDataLoaderNotifierProvider);
  await splash;
  root.render(
    <ContainerScope container={container}>
      <AppRoot />
    </ContainerScope>,
  );
  requestAnimationFrame(() => setTimeout(startServices, 0, container));
}
