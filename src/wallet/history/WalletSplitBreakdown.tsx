import type { ReactNode } from 'react';
import type { RMGTransaction } from '../../models/wallet.ts';
import { formatIndianDecimal } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { isTax } from './transactionFacts.ts';
import { WALLETS } from './transactionTexts.ts';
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
          <Fact key={id} label={say(WALLETS[walletType])} rupees={rmgRupees} />
        ))}
      {tax && <Fact label={say('transactionHistory.transactionType.tds')} rupees={tax.rmgRupees} />}
    </dl>
  );
}

const Fact = ({ label, rupees }: { label: ReactNode; rupees: number }) => (
  <div className={css.fact}>
    <dt>{label}</dt>
    <dd>
      <Money amount={` ${formatIndianDecimal(Math.abs(rupees))}`} />
    </dd>
  </div>
);
