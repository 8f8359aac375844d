import { memo } from 'react';
import type { RMGDepositTransaction } from '../../models/wallet.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './DepositCard.module.css';
import { HistoryCard } from './HistoryCard.tsx';
import { TransactionIdBlock } from './TransactionIdBlock.tsx';
import { historyAmount, shownState } from './transactionTexts.ts';

/** An order to add cash, and what became of it. */
export const DepositCard = memo(({ deposit }: { deposit: RMGDepositTransaction }) => {
  const say = useText();
  const state = useServerTime((now) => shownState(deposit, now));
  const isOver = state === 'failed' || state === 'cancelled';
  const title = say.plain('joinDrawer.deposit');
  const outcome = `transactionHistory.transactionState.${state}` as const;
  return (
    <HistoryCard
      id={deposit.id}
      at={deposit.createdAt}
      picture="pouch"
      isGrey={isOver}
      title={title}
      text={<span className={css[state]}>{say(outcome)}</span>}
      label={`${title} ${say.plain(outcome)}`}
      amount={
        <Money
          amount={deposit.rmgRupees}
          format={historyAmount}
          size="mid"
          className={isOver ? text.soft : undefined}
        />
      }
      details={isOver ? undefined : () => <TransactionIdBlock id={deposit.id} />}
    />
  );
});
