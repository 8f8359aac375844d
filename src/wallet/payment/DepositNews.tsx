import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add, NO_MONEY } from '../../value/paise.ts';
import { lineOf } from './deposit.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import notice from './notice.module.css';

const LINES = [
  ['successful', 'walletScreen.addfund', 'walletScreen.addedEarlier'],
  ['notConfirmed', 'walletScreen.notConfirmed', 'walletScreen.earlierNotConfirmed'],
] as const;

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
  const lines = LINES.flatMap(([line, own, earlier]) =>
    [own, earlier].flatMap((words) => {
      const isEarlier = words === earlier;
      const told = deposits.filter(
        (deposit) =>
          lineOf(deposit) === line && isEarlier === (toldId !== undefined && deposit.id !== toldId),
      );
      return told.length > 0 ? [{ line, words, amounts: told.map(({ amount }) => amount ?? NO_MONEY) }] : [];
    }),
  );
  if (lines.length === 0) return otherwise;
  return lines.map(({ line, words, amounts }) => (
    <p
      key={words}
      className={classes(text.small, line === 'successful' ? text.green : text.red, notice.notice)}
      role={line === 'successful' ? 'status' : 'alert'}
    >
      {say(words, formatAmount(add(...amounts)))}
      {line === 'notConfirmed' && (
        <TrackedTapArea hasText onTap={() => navigation.go('cash_transactions')} className={notice.link}>
          {say('walletScreen.depositStatus')}
        </TrackedTapArea>
      )}
    </p>
  ));
}
