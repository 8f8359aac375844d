import { type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { updateProvider } from '../../updates/data/latestVersion.ts';
import { Cover } from './Cover.tsx';
import { lazyCover } from './lazyCover.ts';
import { useIsPlaying } from './useIsPlaying.ts';

const AppTooOld = lazyCover(() => import('../../updates/AppTooOld.tsx'));

/** The server no longer talks to this version of the app. A round that is being played goes on to its end first. */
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
