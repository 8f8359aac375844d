import { lazy, type ReactNode, Suspense } from 'react';
import { useProvider } from '../../container/react.ts';
import { isWaitingForNetworkProvider } from '../../services/phone/connectivity.ts';
import { Cover } from './Cover.tsx';

/** The app's own code lies on the phone, so it comes without a network too. */
const NoInternet = lazy(() => import('./NoInternet.tsx'));

/** Without network the app waits under a notice, as it was left. */
export function ConnectivityGuard({ children }: { children: ReactNode }) {
  const isOffline = useProvider(isWaitingForNetworkProvider);
  const notice = isOffline && (
    <Suspense fallback={null}>
      <NoInternet />
    </Suspense>
  );
  return <Cover by={notice}>{children}</Cover>;
}
