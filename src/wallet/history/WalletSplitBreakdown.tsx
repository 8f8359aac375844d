import type { ReactNode } from 'react';
import type { RMGTransaction } from '../../models/wallet.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { isExtra, isTax } from './transactionFacts.ts';
import { historyAmount, WALLETS } from './transactionTexts.ts';
import css from './WalletSplitBreakdown.module.css';

/** From which wallets the money came, or into which it went, and what the tax took. */
export function WalletSplitBreakdown({ members }: { members: readonly RMGTransaction[] }) {
  const say = useText();
  const taxes = members.filter(isTax);
  const went = members.some(({ rmgRupees }) => rmgRupees < NO_MONEY);
  const came = members.some(({ rmgRupees }) => rmgRupees > NO_MONEY);
  const factOf = (label: ReactNode, line: RMGTransaction) => (
    <Fact key={line.id} label={label} amount={line.rmgRupees} hasSign={(went && came) || isExtra(line)} />
  );
  return (
    <dl className={css.split}>
      {members
        .filter((member) => !isTax(member))
        .map((member) => factOf(say(WALLETS[member.walletType]), member))}
      {taxes.map((tax) => factOf(say('transactionHistory.transactionType.tds'), tax))}
    </dl>
  );
}

interface FactProps {
  readonly label: ReactNode;
  readonly amount: Paise;
  /** Where some of it went and some came back, as with a payout that has failed, and for what came on top. */
  readonly hasSign: boolean;
}

const Fact = ({ label, amount, hasSign }: FactProps) => (
  <div className={css.fact}>
    <dt>{label}</dt>
    <dd>
      <Money
        sign={hasSign ? (amount < NO_MONEY ? '-' : '+') : undefined}
        amount={amount}
        format={historyAmount}
      />
    </dd>
  </div>
);
