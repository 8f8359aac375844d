import { memo } from 'react';
import type { RMGTransaction } from '../../models/wallet.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { HistoryCard } from './HistoryCard.tsx';
import { TransactionIdBlock } from './TransactionIdBlock.tsx';
import { TransactionStatusLine } from './TransactionStatusLine.tsx';
import { transactionFacts } from './transactionFacts.ts';
import { historyAmount, transactionTitle } from './transactionTexts.ts';
import { WalletSplitBreakdown } from './WalletSplitBreakdown.tsx';

/** All that one contest or one withdrawal did to the wallet. */
export const TransactionCard = memo(({ group }: { group: readonly RMGTransaction[] }) => {
  const say = useText();
  const facts = transactionFacts(group);
  const { main, members, total } = facts;
  const words = transactionTitle(say.plain, facts);
  const came = total >= NO_MONEY;
  return (
    <HistoryCard
      id={group[0]!.id}
      at={main.createdAt}
      picture="trophy"
      isGrey={!came}
      title={words[0]}
      text={words[1] && markWords(words[1])}
      label={words.join(' ')}
      status={<TransactionStatusLine transaction={main} />}
      amount={
        <Money
          sign={came ? '+' : '-'}
          amount={total}
          format={historyAmount}
          size="mid"
          className={came ? text.green : text.red}
        />
      }
      details={() => (
        <>
          <WalletSplitBreakdown members={members} />
          <TransactionIdBlock id={main.id} />
        </>
      )}
    />
  );
});
