import { lazy, type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { isWaitingForNetworkProvider } from '../../services/phone/connectivity.ts';
import { Cover } from './Cover.tsx';

/** On a phone the app's code is local, so this loads without a network. */
const NoInternet = lazy(() => import('./NoInternet.tsx'));

/** Covers the app with a notice while there is no network. */
export function ConnectivityGuard({ children }: { children: ReactNode }) {
  const isOffline = useProvider(isWaitingForNetworkProvider);
  const notice = isOffline && (
    <Suspense fallback={null}>
      <NoInternet />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
