import type { Reader, Writer } from '../../container/ref.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { appConfigProvider } from '../../services/config/appConfig.ts';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import { loadTranslation } from '../../services/language/translations.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { sessionManagerProvider } from './sessionManager.ts';

/** Ends the session and forgets the person. The sign-in screen opens by itself. */
export const endSession = (ref: Reader): Promise<void> => ref.read(sessionManagerProvider).signOut();

/** The player has said that they want to leave: their settings of this phone go too. */
export async function logOut(ref: Writer): Promise<void> {
  await endSession(ref);
  // Pages for those who try out the app stay open without a session.
  ref.read(navigationProvider).go('signIn');
  try {
    await ref.read(preferencesServiceProvider).forgetAfter('logOut');
    ref.invalidate(appConfigProvider);
    await loadTranslation('en-US');
    ref.invalidate(i18nNotifierProvider);
  } catch (error) {
    reportFailure(ref, 'forgetting the settings', error);
  }
}
