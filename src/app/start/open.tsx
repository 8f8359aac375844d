import { createRoot } from 'react-dom/client';
import SignInScreen from '../../auth/signIn/SignInScreen.tsx';
import type { Container } from '../../container/container.ts';
import { ContainerScope } from '../../container/react.ts';
import type { Platform } from '../../platform/platform.ts';
import { english, type Texts, textsProvider } from '../../services/language/localization.ts';
import { createErrorReporter } from '../../services/log/errorReporter.ts';
import { awaitMonitoring, tellWaiting } from '../../services/log/tellMonitoring.ts';
import { createAndroidUtilsAPI } from '../../services/phone/native.ts';
import { runEffectsAfterPaint } from '../../services/time/runEffectsAfterPaint.ts';
import { ErrorGuard } from '../../ui/lists/ErrorGuard.tsx';
import { wait } from '../../value/wait.ts';
import { AppRoot } from '../AppRoot.tsx';
import { appRouterProvider } from '../routing/appRouter.ts';
import { addScreen } from '../routing/screenLoader.ts';
import { prepareFirstScreen } from './prepareFirstScreen.ts';
import SplashLoadingView from './SplashLoadingView.tsx';
import { StartFailure } from './StartFailure.tsx';
import { splashLoadingNotifierProvider } from './splashLoading.ts';
import { startServices, startUp } from './startUp.ts';
import { subscribeToPhone } from './subscribeToPhone.ts';

// Every start shows one of these first.
addScreen('splash_widget', SplashLoadingView);
addScreen('signIn', SignInScreen);

/** After that, the splash screen with its progress replaces the still picture. */
const SHOW_SPLASH_AFTER_MS = 500;

/** After that, players read that the phone has not answered yet. The configuration alone may take 5 s. */
const SAY_SLOW_AFTER_MS = 6000;

/** Started earlier, they would delay the response to the player's first taps. */
const START_SERVICES_AFTER_MS = 1000;

/** Resolves once the first page is known. */
function firstPage(container: Container): Promise<void> {
  const router = container.read(appRouterProvider);
  container.read(splashLoadingNotifierProvider);
  return new Promise((resolve) => {
    const stop = router.subscribe(() => {
      if (router.isWaiting()) return;
      stop();
      resolve();
    });
  });
}

/** How the browser's message begins when sizes have changed twice within a frame. That is no error. */
const RESIZED_AGAIN = 'ResizeObserver loop';

const FIRST_FONTS = ['500', '600', '700', '800', 'italic 800', 'italic 900'];

/** Starts the app and draws its first view. */
export async function open(platform: Platform): Promise<void> {
  awaitMonitoring();
  // If the first page asked for the fonts, they would come too late, and the page would be laid out twice.
  for (const font of FIRST_FONTS) document.fonts.load(`${font} 1em Poppins`).catch(() => {});

  const errors = createErrorReporter(platform.crashReporter);
  window.addEventListener('error', ({ error, message }) => {
    if (!message.startsWith(RESIZED_AGAIN)) errors.record(error ?? message);
  });
  window.addEventListener('unhandledrejection', ({ reason }) => errors.record(reason));

  runEffectsAfterPaint();
  const root = createRoot(document.getElementById('root')!);
  const failure = (say: Texts, isSlow = false) => (
    <StartFailure
      say={say}
      isSlow={isSlow}
      onRestart={() => createAndroidUtilsAPI(platform.native).restartApp()}
    />
  );

  // In English, because the configuration with the other languages may be what is missing.
  const slow = setTimeout(() => root.render(failure(english, true)), SAY_SLOW_AFTER_MS);
  const start = await startUp(platform);
  clearTimeout(slow);
  if (start.kind === 'failed') root.render(failure(english));
  if (start.kind !== 'ready') return tellWaiting();
  const { container } = start;
  prepareFirstScreen(container);
  subscribeToPhone(container);
  await Promise.race([firstPage(container), wait(SHOW_SPLASH_AFTER_MS)]);
  root.render(
    <ContainerScope container={container}>
      <ErrorGuard instead={() => failure(container.read(textsProvider))}>
        <AppRoot />
      </ErrorGuard>
    </ContainerScope>,
  );
  setTimeout(startServices, START_SERVICES_AFTER_MS, container);
}
