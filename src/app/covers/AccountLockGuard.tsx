import { type ReactNode, Suspense, useRef, useSyncExternalStore } from 'react';
import { accountLockIsDueProvider } from '../../auth/device/deviceRule.ts';
import { provider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import { languageIsDueProvider } from '../../user/language/languageQuestion.ts';
import { appRouterProvider } from '../routing/appRouter.ts';
import css from './AccountLockGuard.module.css';
import { Cover } from './Cover.tsx';
import { lazyCover } from './lazyCover.ts';
import { loadAccountLock } from './loadAccountLock.ts';
import { lockOver } from './lockOver.ts';
import { useIsPlaying } from './useIsPlaying.ts';

const AccountLock = lazyCover(loadAccountLock);

/** Undefined while no lock is due, as for nearly all players. */
const needsLanguageProvider = provider('needsLanguageProvider', (ref) =>
  ref.watch(accountLockIsDueProvider) ? ref.watch(languageIsDueProvider) : undefined,
);

/**
 * Covers the app until the player has said that this is their main account, but not before the end of a round that is
 * being played.
 */
export function AccountLockGuard({ children }: { children: ReactNode }) {
  const router = useProvider(appRouterProvider);
  const needsLanguage = useProvider(needsLanguageProvider);
  const over = useSyncExternalStore(router.subscribe, () =>
    needsLanguage === undefined ? 'nothing' : lockOver({ ...router.shown(), needsLanguage }),
  );
  const isPlaying = useIsPlaying();
  // The next round of a show does not lift it again.
  const isUp = useRef(false);
  isUp.current = over === 'app' && (isUp.current || !isPlaying);
  const notice = isUp.current && (
    <Suspense fallback={null}>
      <AccountLock />
    </Suspense>
  );
  return (
    <Cover by={notice}>
      {children}
      {over === 'taps' && <i className={css.shield} />}
    </Cover>
  );
}
