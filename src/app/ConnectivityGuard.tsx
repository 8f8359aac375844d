import type { ReactNode } from 'react';
import { useProvider } from '../container/react.ts';
import { isOnlineProvider } from '../services/connectivity.ts';
import { Cover } from './Cover.tsx';
import NoInternet from './NoInternet.tsx';

/** Without network the app waits under a notice, as it was left. */
export function ConnectivityGuard({ children }: { children: ReactNode }) {
  const isOffline = useProvider(isOnlineProvider, ({ data }) => data === false);
  return <Cover by={isOffline && <NoInternet />}>{children}</Cover>;
}
