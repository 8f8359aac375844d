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

/** The total of the player's own tournaments; it stays empty until he is known. */
export const useTotalEarnings = () => {
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id ?? '');
  return totalEarningsNotifierProvider({ userId });
};

/** Above the lines that made them: all that an organiser has earned, and what of it he can withdraw. */
export function EarningsHead() {
  const say = useText();
  const container = useContainer();
  const provider = useTotalEarnings();
  const { status, data: total } = useProvider(provider);
  const earnings = useProvider(walletStateNotifierProvider, ({ data }) => data?.walletData.earnings);
  return (
    <div className={css.earnings}>
      {total !== undefined && <TotalEarningsCard amount={total} />}
      {total === undefined && status === 'error' && (
        <ErrorRetryView onRetry={() => container.invalidate(provider)} />
      )}
      <Board>
        <Balance
          label={say('walletScreen.organizerEarnings')}
          amount={earnings !== undefined && <Money amount={earnings} />}
          action={<WithdrawButton isKnown={earnings !== undefined} creatorWithdrawal />}
        />
      </Board>
    </div>
  );
}
