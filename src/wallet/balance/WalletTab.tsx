import { type ReactNode, useEffect } from 'react';
import type { Container } from '../../container/container.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { classes } from '../../ui/classes.ts';
import { PullToRefresh } from '../../ui/lists/PullToRefresh.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { usePreparedPages } from '../../ui/pictures/usePreparedPages.ts';
import text from '../../ui/text/text.module.css';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { EditUserKey } from '../../user/name/EditUserKey.tsx';
import { PlayerName } from '../../user/name/PlayerName.tsx';
import { WalletHistoryLink } from '../history/WalletHistoryLink.tsx';
import { MIMOTicker } from '../withdrawal/MIMOTicker.tsx';
import { getLastThreeTransactionProvider } from './recentMimos.ts';
import { WalletBody } from './WalletBody.tsx';
import css from './WalletTab.module.css';
import { walletStateNotifierProvider } from './walletState.ts';

interface WalletTabProps {
  /** Stands above the balances. */
  readonly offer?: ReactNode;
  /** Stands below them. */
  readonly more?: ReactNode;
  /** For what the others show that is not the wallet's. */
  readonly onPull?: () => void;
}

/** Finds out what came of a withdrawal in whose middle the phone has ended the app. */
async function lookForUnfinished(container: Container): Promise<void> {
  const { withdrawalSendingProvider } = await import('../withdrawal/withdrawal.ts');
  container.read(withdrawalSendingProvider);
}

/** The player's money. */
export default function WalletTab({ offer, more, onPull }: WalletTabProps) {
  const container = useContainer();
  usePreparedPages('addCash', 'withdrawal', 'cash_transactions');
  const isOpen = useProvider(openTabProvider, (tab) => tab === 'wallet');
  const refresh = () => {
    container.invalidate(getLastThreeTransactionProvider);
    return container.notifier(walletStateNotifierProvider).refresh();
  };
  // The balance may have changed while another page or tab was open.
  useWhileOnTop(() => {
    if (isOpen) refresh();
    return undefined;
  }, isOpen);
  useEffect(() => {
    // The page that withdraws looks for it, too.
    lookForUnfinished(container).catch(() => {});
  }, [container]);
  const pull = () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'wallet' });
    onPull?.();
    return refresh();
  };
  return (
    <PullToRefresh toEdges onRefresh={pull}>
      <div className={css.page}>
        <Place name="places/wallet.webp" height={306} fade={40} className={css.place} />
        <PlayerHead />
        <MIMOTicker />
        <WalletHistoryLink />
        {offer && <div className={css.offer}>{offer}</div>}
        <WalletBody more={more} />
      </div>
    </PullToRefresh>
  );
}

function PlayerHead() {
  const user = useProvider(currentUserStateNotifierProvider);
  return (
    <header className={css.player}>
      <EditUserKey />
      <h1 className={classes(text.title, text.inked, css.name)}>{user && <PlayerName user={user} />}</h1>
    </header>
  );
}
