import type { AsyncValue } from '../../container/async.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { Balance } from '../balance/Balance.tsx';
import { WithdrawButton } from '../balance/BalanceCard.tsx';
import { TotalEarningsCard } from '../balance/TotalEarningsCard.tsx';
import { totalEarningsNotifierProvider } from '../balance/totalEarnings.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';
import css from './TransactionHistoryScreen.module.css';

/** The total of the player's own tournaments; it stays empty until the player is known. */
const useTotalEarnings = () => {
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id ?? '');
  return totalEarningsNotifierProvider({ userId });
};

/** Reads the total and the balance together, so that they agree. */
export function useReloadEarnings(): () => void {
  const container = useContainer();
  const total = useTotalEarnings();
  return () => {
    container.invalidate(total);
    container.notifier(walletStateNotifierProvider).refresh();
  };
}

/** Above the lines that made them: all that an organiser has earned, and what of it can be withdrawn. */
export function EarningsHead() {
  const say = useText();
  const reload = useReloadEarnings();
  const total = useProvider(useTotalEarnings());
  const wallet = useProvider(walletStateNotifierProvider);
  const earnings = wallet.data?.walletData.earnings;
  const isMissing = ({ status, data }: AsyncValue<unknown>) => status === 'error' && data === undefined;
  return (
    <div className={css.earnings}>
      {total.data !== undefined && <TotalEarningsCard amount={total.data} />}
      {(isMissing(total) || isMissing(wallet)) && <ErrorRetryView onRetry={reload} />}
      {!isMissing(wallet) && (
        <Board>
          <Balance
            label={say('walletScreen.organizerEarnings')}
            amount={earnings !== undefined && <Money amount={earnings} />}
            action={<WithdrawButton isKnown={earnings !== undefined} creatorWithdrawal />}
          />
        </Board>
      )}
    </div>
  );
}
