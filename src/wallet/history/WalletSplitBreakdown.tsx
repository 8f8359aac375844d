import type { ReactNode } from 'react';
import type { RMGTransaction } from '../../models/wallet.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Paise } from '../../value/paise.ts';
import { isTax } from './transactionFacts.ts';
import { historyAmount, WALLETS } from './transactionTexts.ts';
import css from './WalletSplitBreakdown.module.css';

/** From which wallets the money came, or into which it went, and what the tax took. */
export function WalletSplitBreakdown({ members }: { members: readonly RMGTransaction[] }) {
  const say = useText();
  const tax = members.find(isTax);
  return (
    <dl className={css.split}>
      {members
        .filter((member) => !isTax(member))
        .map(({ id, walletType, rmgRupees }) => (
          <Fact key={id} label={say(WALLETS[walletType])} amount={rmgRupees} />
        ))}
      {tax && <Fact label={say('transactionHistory.transactionType.tds')} amount={tax.rmgRupees} />}
    </dl>
  );
}

const Fact = ({ label, amount }: { label: ReactNode; amount: Paise }) => (
  <div className={css.fact}>
    <dt>{label}</dt>
    <dd>
      <Money amount={amount} format={historyAmount} />
    </dd>
  </div>
);
