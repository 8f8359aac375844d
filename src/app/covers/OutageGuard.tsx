import { type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { Cover } from './Cover.tsx';
import { lazyCover } from './lazyCover.ts';
import { outageProvider } from './outage.ts';
import { useIsPlaying } from './useIsPlaying.ts';

const Outage = lazyCover(() => import('./Outage.tsx'));

/** While the server is closed the app waits under a notice. A round that is being played goes on to its end first. */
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
