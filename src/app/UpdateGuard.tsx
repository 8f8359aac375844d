import { lazy, type ReactNode, Suspense } from 'react';
import { useProvider } from '../container/react.ts';
import { updateProvider } from '../updates/data/latestVersion.ts';
import { Cover } from './Cover.tsx';

const AppTooOld = lazy(() => import('../updates/AppTooOld.tsx'));

/** The server no longer talks to this version of the app. */
export function UpdateGuard({ children }: { children: ReactNode }) {
  const isRefused = useProvider(updateProvider, (update) => update === 'needed');
  const notice = isRefused && (
    <Suspense fallback={null}>
      <AppTooOld />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
