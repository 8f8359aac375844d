import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { areLinesNewProvider } from './areLinesNew.ts';
import { type DepositLine, lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import notice from './notice.module.css';

/** Of the deposit that a view is about, and of an earlier one. */
const WORDS = {
  successful: ['walletScreen.addfund', 'walletScreen.addedEarlier'],
  notConfirmed: ['walletScreen.notConfirmed', 'walletScreen.earlierNotConfirmed'],
} as const;

interface DepositNewsProps {
  /** The view tells of the last payment itself, which has failed. */
  readonly isOfEarlier?: boolean;
  /** Shown while there is nothing to say of any deposit. */
  readonly otherwise?: ReactNode;
}

/** What is known of the money that the player has added. */
export function DepositNews({ isOfEarlier = false, otherwise }: DepositNewsProps) {
  const say = useText();
  const navigation = useNavigation();
  const deposits = useProvider(depositsOnTheirWayProvider);
  const areLinesNew = useProvider(areLinesNewProvider);
  const sums = new Map<DepositLine, Paise>();
  for (const deposit of deposits) {
    const line = lineOf(deposit);
    if (line) sums.set(line, add(sums.get(line) ?? NO_MONEY, deposit.amount));
  }
  if (sums.size === 0) return otherwise;
  return [...sums].map(([line, amount]) => (
    <p
      key={line}
      className={classes(text.small, line === 'successful' ? text.green : text.red, notice.notice)}
      role={line === 'successful' ? 'status' : 'alert'}
    >
      {say(WORDS[line][isOfEarlier ? 1 : 0], formatAmount(amount))}
      {line === 'notConfirmed' && (
        <TrackedTapArea
          hasText
          busy={areLinesNew}
          onTap={() => navigation.go('cash_transactions', {}, { opensDeposits: true })}
          className={notice.link}
        >
          {say('walletScreen.depositStatus')}
        </TrackedTapArea>
      )}
    </p>
  ));
}
