import { type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { Cover } from './Cover.tsx';
import { lazyCover } from './lazyCover.ts';
import { outageProvider } from './outage.ts';
import { useIsPlaying } from './useIsPlaying.ts';

const Outage = lazyCover(() => import('./Outage.tsx'));

/** Covers the app with a notice while the server is closed, but not before the end of a round that is being played. */
export function OutageGuard({ children }: { children: ReactNode }) {
  const isClosed = useProvider(outageProvider, (outage) => outage !== null);
  const isPlaying = useIsPlaying();
  const notice = isClosed && !isPlaying && (
    <Suspense fallback={null}>
      <Outage />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
