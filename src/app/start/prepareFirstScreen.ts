import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import type { Container } from '../../container/container.ts';
import { preparePicture } from '../../ui/pictures/Picture.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { loadScreen } from '../routing/screenLoader.ts';

const HOME_FONTS = [
  ['800 1em Rupee', '₹'],
  ['900 1em Poppins', '1'],
] as const;

/**
 * Loads the code, fonts and pictures of the first screen while the splash is shown. The stored session tells which
 * screen that is.
 */
export function prepareFirstScreen(container: Container): void {
  if (!container.read(sessionManagerProvider).session) {
    preparePicture('places/sign_in.webp');
    return;
  }
  loadScreen('home').catch(() => {});
  preparePicture('places/roofs.svg');
  // Without these fonts, the amounts on home would be laid out twice.
  for (const [font, sign] of HOME_FONTS) document.fonts.load(font, sign).catch(() => {});
  const loading = import('../../home/preloadHome.ts');
  loading.catch(() => {});
  // Home's data load while the app still checks this device.
  const stop = container.listen(currentUserStateNotifierProvider, async () => {
    stop();
    const { preloadHome } = await loading;
    preloadHome(container);
  });
}
