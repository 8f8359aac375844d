import type { ReactNode } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { BalanceCard } from './BalanceCard.tsx';
import { DepositBalanceCard } from './DepositBalanceCard.tsx';
import css from './WalletBody.module.css';
import { walletStateNotifierProvider } from './walletState.ts';

/** The balances. Until they are known their places are empty; when they cannot be read anew, the last ones stay. */
export function WalletBody({ more }: { more?: ReactNode }) {
  const { status, data } = useProvider(walletStateNotifierProvider);
  const notifier = useNotifier(walletStateNotifierProvider);
  const retry = () => notifier.refresh();
  if (status === 'error' && !data) return <ErrorRetryView onRetry={retry} />;
  const balances = data?.walletData;
  return (
    <div className={css.body} aria-busy={!data}>
      {status === 'error' && <OldFigures onRetry={retry} />}
      <DepositBalanceCard deposit={balances?.deposit} depositBonus={balances?.depositBonus} />
      <BalanceCard kind="winnings" amount={balances?.winnings} />
      <BalanceCard kind="bonus" amount={balances?.bonus} />
      {more}
    </div>
  );
}

function OldFigures({ onRetry }: { onRetry: () => void }) {
  const say = useText();
  return (
    <div className={css.old} role="alert">
      <p className={text.bold}>{say('walletScreen.oldFigures')}</p>
      <OutlinedButton width="text" kind="plain" button="retry" onTap={onRetry}>
        {say('walletScreen.Retry')}
      </OutlinedButton>
    </div>
  );
}
