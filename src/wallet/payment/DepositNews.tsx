import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add, NO_MONEY, type Paise } from '../../value/paise.ts';
import { type DepositLine, lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import notice from './notice.module.css';

/** Of the deposit that a view is about, and of an earlier one. */
const WORDS = {
  successful: ['walletScreen.addfund', 'walletScreen.addedEarlier'],
  notConfirmed: ['walletScreen.notConfirmed', 'walletScreen.earlierNotConfirmed'],
} as const;

interface DepositNewsProps {
  /** The deposit of which the view tells itself. All others are earlier ones. */
  readonly toldId?: string | undefined;
  /** Shown while there is nothing to say of any deposit. */
  readonly otherwise?: ReactNode;
}

/** What is known of the money that the player has added. */
export function DepositNews({ toldId, otherwise }: DepositNewsProps) {
  const say = useText();
  const navigation = useNavigation();
  const deposits = useProvider(depositsOnTheirWayProvider);
  const sums = new Map<TextKey, { readonly line: DepositLine; readonly amount: Paise }>();
  for (const deposit of deposits) {
    const line = lineOf(deposit);
    if (!line) continue;
    const [own, earlier] = WORDS[line];
    const words = toldId === undefined || deposit.id === toldId ? own : earlier;
    const amount = add(sums.get(words)?.amount ?? NO_MONEY, deposit.amount ?? NO_MONEY);
    sums.set(words, { line, amount });
  }
  if (sums.size === 0) return otherwise;
  return [...sums].map(([words, { line, amount }]) => (
    <p
      key={words}
      className={classes(text.small, line === 'successful' ? text.green : text.red, notice.notice)}
      role={line === 'successful' ? 'status' : 'alert'}
    >
      {say(words, formatAmount(amount))}
      {line === 'notConfirmed' && (
        <TrackedTapArea hasText onTap={() => navigation.go('cash_transactions')} className={notice.link}>
          {say('walletScreen.depositStatus')}
        </TrackedTapArea>
      )}
    </p>
  ));
}
