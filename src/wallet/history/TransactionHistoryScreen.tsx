import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useContainer, useNotifier } from '../../container/react.ts';
import type { RMGDepositTransaction, RMGTransaction } from '../../models/wallet.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { BusyDots } from '../../ui/controls/BusyDots.tsx';
import { TabBar } from '../../ui/controls/SkewedTabBar.tsx';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { PagedListView, PagedRowsView } from '../../ui/lists/PagedListView.tsx';
import { PullToRefresh } from '../../ui/lists/PullToRefresh.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useWholeWords } from '../../ui/text/useWholeWords.ts';
import { RoofsPage } from '../balance/RoofsPage.tsx';
import { DepositCard } from './DepositCard.tsx';
import { EarningsHead, useReloadEarnings } from './EarningsHead.tsx';
import { groupTransactions } from './groupTransactions.ts';
import { openCardsProvider } from './openCards.ts';
import { TransactionCard } from './TransactionCard.tsx';
import css from './TransactionHistoryScreen.module.css';
import { rmgDepositTransactionsProvider, rmgWalletTransactionsProvider } from './transactionLists.ts';

export const firstPictures: readonly PictureName[] = [
  'places/roofs_left.svg',
  'people/peek_busy.svg',
  'rmg/throphy.webp',
];

/** Every rupee that came or went. */
export default function TransactionHistoryScreen() {
  const say = useText();
  const { params, extra } = useRoute('cash_transactions');
  const earningsOnly = params.creatorTransaction;
  const firstTab = extra?.opensDeposits ? 1 : 0;
  useFreshVisits(earningsOnly);
  const title = useRef<HTMLSpanElement>(null);
  useWholeWords(title);
  return (
    <RoofsPage height={240}>
      <PageHeader
        height={95}
        title={
          <span ref={title} className={css.title}>
            {say(earningsOnly ? 'walletScreen.organizerEarnings' : 'walletScreen.transactionHistory')}
          </span>
        }
      />
      {earningsOnly ? <Earnings /> : <Tabs key={firstTab} firstTab={firstTab} />}
    </RoofsPage>
  );
}

/** The next visit starts from the beginning, even when it follows at once. */
function useFreshVisits(earningsOnly: boolean): void {
  const container = useContainer();
  useEffect(() => {
    const forget = () => {
      container.invalidate(rmgWalletTransactionsProvider({ earningsOnly }));
      container.invalidate(rmgDepositTransactionsProvider);
      container.invalidate(openCardsProvider);
    };
    // After the unmount, or the lists would load again for a closed page.
    return () => queueMicrotask(forget);
  }, [container, earningsOnly]);
}

function Tabs({ firstTab }: { readonly firstTab: number }) {
  const say = useText();
  const [chosen, choose] = useState(firstTab);
  const labels = [say.plain('transactionHistory.allTransactions'), say.plain('transactionHistory.deposits')];
  return (
    <>
      <div className={css.tabs}>
        <TabBar
          label={say.plain('walletScreen.transactionHistory')}
          labels={labels}
          chosen={chosen}
          onChoose={choose}
        />
        <Picture name="people/peek_busy.svg" className={css.player} />
      </div>
      <div className={css.panels}>
        <Panel isShown={chosen === 0} label={labels[0]!}>
          <Transactions earningsOnly={false} />
        </Panel>
        <Panel isShown={chosen === 1} label={labels[1]!}>
          <Deposits />
        </Panel>
      </div>
    </>
  );
}

interface PanelProps {
  readonly isShown: boolean;
  readonly label: string;
  readonly children: ReactNode;
}

/** It is made when it is first looked at, and keeps its place in the list from then on. */
function Panel({ isShown, label, children }: PanelProps) {
  const wasShown = useRef(false);
  wasShown.current ||= isShown;
  if (!wasShown.current) return null;
  return (
    <div role="tabpanel" aria-label={label} className={classes(css.panel, !isShown && css.hidden)}>
      {children}
    </div>
  );
}

const newest = ([first]: readonly RMGTransaction[]): string => first!.id;
const transactionCard = (group: readonly RMGTransaction[]) => <TransactionCard group={group} />;

function Earnings() {
  return <Transactions earningsOnly head={<EarningsHead />} onRefreshed={useReloadEarnings()} />;
}

interface TransactionsProps {
  readonly earningsOnly: boolean;
  /** Scrolls with the list. */
  readonly head?: ReactNode;
  readonly onRefreshed?: () => void;
}

function Transactions({ earningsOnly, head, onRefreshed }: TransactionsProps) {
  const list = rmgWalletTransactionsProvider({ earningsOnly });
  const notifier = useNotifier(list);
  const refresh = async () => {
    await notifier.reloadFirstPage();
    onRefreshed?.();
  };
  return (
    <PullToRefresh onRefresh={refresh}>
      <div className={css.list}>
        {head}
        <PagedRowsView
          list={list}
          rowsOf={groupTransactions}
          rowKey={newest}
          row={transactionCard}
          loading={<Loading />}
          empty={<Empty />}
        />
      </div>
    </PullToRefresh>
  );
}

const depositCard = (deposit: RMGDepositTransaction) => <DepositCard deposit={deposit} />;

function Deposits() {
  const notifier = useNotifier(rmgDepositTransactionsProvider);
  return (
    <PullToRefresh onRefresh={() => notifier.reloadFirstPage()}>
      <div className={css.list}>
        <PagedListView
          list={rmgDepositTransactionsProvider}
          rowKey={({ id }) => id}
          row={depositCard}
          loading={<Loading />}
          empty={<Empty />}
        />
      </div>
    </PullToRefresh>
  );
}

const Loading = () => (
  <div className={css.loading}>
    <BusyDots />
  </div>
);

function Empty() {
  const say = useText();
  return (
    <div className={css.empty}>
      <EmptyView
        figure={<Picture name="rmg/throphy.webp" grey />}
        title={say('transactionHistory.emptyTransactionText')}
      />
    </div>
  );
}
