import { type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { updateProvider } from '../../updates/data/latestVersion.ts';
import { Cover } from './Cover.tsx';
import { lazyCover } from './lazyCover.ts';
import { useIsPlaying } from './useIsPlaying.ts';

const AppTooOld = lazyCover(() => import('../../updates/AppTooOld.tsx'));

/** Covers the app when the server refuses its version, but not before the end of a round that is being played. */
export function UpdateGuard({ children }: { children: ReactNode }) {
  const isRefused = useProvider(updateProvider, (update) => update === 'needed');
  const isPlaying = useIsPlaying();
  const notice = isRefused && !isPlaying && (
    <Suspense fallback={null}>
      <AppTooOld />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
