import { memo } from 'react';
import type { RMGDepositTransaction } from '../../models/wallet.ts';
import { useText } from '../../services/localization.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import css from './DepositCard.module.css';
import { HistoryCard } from './HistoryCard.tsx';
import { TransactionIdBlock } from './TransactionIdBlock.tsx';
import { historyAmount, shownState } from './transactionTexts.ts';

/** An order to add cash, and what became of it. */
export const DepositCard = memo(({ deposit }: { deposit: RMGDepositTransaction }) => {
  const say = useText();
  const state = shownState(deposit.state);
  const isOver = state === 'failed' || state === 'cancelled';
  const title = say('joinDrawer.deposit');
  const outcome = say(`transactionHistory.transactionState.${state}`);
  return (
    <HistoryCard
      id={deposit.id}
      at={deposit.createdAt}
      picture="pouch"
      isGrey={isOver}
      title={title}
      text={<span className={css[state]}>{markWords(outcome)}</span>}
      label={`${title} ${outcome}`}
      amount={
        <Money
          amount={` ${historyAmount(deposit.rmgRupees)}`}
          size="mid"
          className={isOver ? text.soft : undefined}
        />
      }
      details={isOver ? undefined : () => <TransactionIdBlock id={deposit.id} />}
    />
  );
});
