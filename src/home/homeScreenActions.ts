import { accountLockIsDueProvider } from '../auth/deviceRule.ts';
import type { Ref } from '../container/ref.ts';
import { remoteConfigServiceProvider } from '../services/config.ts';
import { appLogger } from '../services/log.ts';
import { ftueStateNotifierProvider } from '../user/ftueState.ts';

type Reader = Pick<Ref, 'read' | 'notifier'>;

export interface HomeScreenAction {
  readonly name: string;
  readonly isDue: (ref: Reader) => boolean;
  /** Fetches the code of what is shown. */
  readonly load: () => Promise<(ref: Reader) => Promise<unknown>>;
  /** Runs once the player has closed it. */
  readonly finish?: (ref: Reader) => void;
}

/** What the player has to see or to answer once, in the order in which home brings it up. */
const homeScreenActions: readonly HomeScreenAction[] = [
  {
    name: 'showLanguageSelector',
    isDue: (ref) =>
      ref.read(remoteConfigServiceProvider).getBool('enable_localization') &&
      !ref.read(ftueStateNotifierProvider).hasSeenLanguageSelector,
    load: async () => (await import('../user/LanguageSelectionSheet.tsx')).showLanguageSelectionSheet,
    finish: (ref) => ref.notifier(ftueStateNotifierProvider).change({ hasSeenLanguageSelector: true }),
  },
  {
    name: 'fingerprintLockPopup',
    isDue: (ref) => ref.read(accountLockIsDueProvider),
    load: async () => (await import('../auth/showAccountLock.tsx')).showAccountLock,
  },
];

/** Shows what is due, one after the other, for as long as home can be seen. */
export async function runHomeScreenActions(
  ref: Reader,
  isHomeSeen: () => boolean,
  actions = homeScreenActions,
): Promise<void> {
  for (const { name, isDue, load, finish } of actions) {
    if (!isDue(ref)) {
      appLogger.verbose(`home screen action: ${name} is completed`);
      continue;
    }
    appLogger.verbose(`next home screen action is ${name}`);
    const show = await load();
    if (!isHomeSeen()) return;
    await show(ref);
    // Another page has swept it away, so it was not answered. The player may even be another one.
    if (!isHomeSeen()) return;
    finish?.(ref);
  }
  appLogger.verbose('all home screen actions are done');
}
