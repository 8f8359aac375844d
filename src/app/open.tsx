import { createRoot } from 'react-dom/client';
import { ContainerScope } from '../container/react.ts';
import type { Platform } from '../platform/platform.ts';
import { createErrorReporter } from '../services/errorReporter.ts';
import { english, type Texts, textsProvider } from '../services/localization.ts';
import { createAndroidUtilsAPI } from '../services/native.ts';
import { ErrorGuard } from '../ui/lists/ErrorGuard.tsx';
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

  const root = createRoot(document.getElementById('root')!);
  const failure = (say: Texts) => (
    <StartFailure say={say} onRestart={() => createAndroidUtilsAPI(platform.native).restartApp()} />
  );

  // Its code is there before the first view, which takes over what the page has painted.
  const splash = loadScreen('splash_widget').catch(() => {});
  const start = await startUp(platform);
  // Whether the app may speak another language is a part of the configuration, which may be what is missing.
  if (start.kind === 'failed') root.render(failure(english));
  if (start.kind !== 'ready') return;
  const { container } = start;
  prepareFirstScreen(container);
  // The first request is on its way while the first view is drawn.
  container.read(appDataLoaderNotifierProvider);
  await splash;
  root.render(
    <ContainerScope container={container}>
      <ErrorGuard instead={() => failure(container.read(textsProvider))}>
        <AppRoot />
      </ErrorGuard>
    </ContainerScope>,
  );
  requestAnimationFrame(() => setTimeout(startServices, 0, container));
}
