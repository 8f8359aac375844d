import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { BusyDots } from '../../ui/controls/BusyDots.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import css from './KnownWallet.module.css';
import { walletStateNotifierProvider } from './walletState.ts';

/** For forms that depend on the wallet, so that none is shown first and then taken away. */
export function KnownWallet({ children }: { children: ReactNode }) {
  const isKnown = useProvider(walletStateNotifierProvider, ({ data }) => data !== undefined);
  const hasFailed = useProvider(walletStateNotifierProvider, ({ status }) => status === 'error');
  const notifier = useNotifier(walletStateNotifierProvider);
  if (isKnown) return children;
  if (hasFailed) return <ErrorRetryView onRetry={() => notifier.refresh()} />;
  return (
    <div className={css.wait}>
      <BusyDots />
    </div>
  );
}
