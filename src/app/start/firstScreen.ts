import { sessionManagerProvider } from '../../auth/sessionManager.ts';
import type { Container } from '../../container/container.ts';
import { preparePicture } from '../../ui/pictures/Picture.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { loadScreen } from '../routing/screenLoader.ts';

const HOME_FONTS = [
  ['800 1em Rupee', '₹'],
  ['900 1em Poppins', '1'],
] as const;

/** The stored session tells which screen comes after the splash, long before the data are there. */
export async function prepareFirstScreen(container: Container): Promise<void> {
  const hasSession = await container.read(sessionManagerProvider).hasSession();
  if (!hasSession) {
    await preparePicture('places/sign_in.webp');
    return;
  }
  loadScreen('home').catch(() => {});
  preparePicture('places/roofs.svg');
  // Home is full of amounts. Without it they would be set twice.
  for (const [font, sign] of HOME_FONTS) document.fonts.load(font, sign).catch(() => {});
  const loading = import('../../home/fillHome.ts');
  loading.catch(() => {});
  // Home's contests come while the app still makes sure that this phone belongs to the player.
  const stop = container.listen(currentUserStateNotifierProvider, async () => {
    stop();
    const { fillHome } = await loading;
    fillHome(container);
  });
}
