/*
 * Shows a bottom sheet on one deposit or withdrawal, with a figure beside it. Sheet and figure
 * each look up the latest record by its id and turn it into words and pictures with mimoStatus, so
 * both follow a change while the sheet is open. For a withdrawal that failed or was rejected, the
 * sheet also tells what money came back. After a failure it offers to try again, after a rejection
 * to write to support. The amount returned and the balance to withdraw from come from one shared
 * provider, so a retry serves both.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import type { Reader, Writer } from '../../container/ref.ts';
import type { MIMO } from '../../models/wallet.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { supportAddressOf } from '../../services/config/supportAddress.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openLink } from '../../ui/controls/openLinks.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { copy } from '../../value/value.ts';
import { statusAt } from '../balance/isLate.ts';
import { JumpingFigure, MoneyWay, StatusPicture } from '../balance/moneyStatus.tsx';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { failedPayoutProvider } from './failedPayout.ts';
import { type Again, mimoStatus } from './mimoStatus.ts';
import css from './showMIMOStatusSheet.module.css';

interface Shown {
  readonly mimo: MIMO;
}

/** Tells how one deposit or withdrawal stands, and what can be done about it. */
export const showMIMOStatusSheet = (ref: Reader, mimo: MIMO): Promise<void> =>
  showAppBottomSheet(ref, (sheet) => <MIMOStatusSheet mimo={mimo} onClose={sheet.close} />, {
    figure: <Figure mimo={mimo} />,
  });

/** The record as it stands by now. */
function useLatest({ mimo }: Shown): MIMO {
  // Finds nothing while the list is loading or once newer records have pushed this one out. The
  // record that the sheet was opened with then stands in.
  const recent = useProvider(getLastThreeTransactionProvider, ({ data }) =>
    data?.find(({ id }) => id === mimo.id),
  );
  const latest = recent ?? mimo;
  // The status depends on the server's time as well as on the record, so it can change though no
  // new record has been read.
  const status = useServerTime((now) => statusAt(latest, now));
  return copy(latest, { status });
}

function Figure(shown: Shown) {
  const { figure } = mimoStatus(useText().plain, useLatest(shown));
  return <JumpingFigure name={figure} />;
}

function MIMOStatusSheet({ onClose, ...shown }: Shown & { onClose: () => void }) {
  const say = useText();
  const container = useContainer();
  const { id, createdAt, rmgRupees, type, status } = useLatest(shown);
  const { title, color, icon, picture, beside, lines, again, needsHelp } = mimoStatus(say.plain, {
    status,
    type,
    rmgRupees,
  });
  // The first line stands out and the returned money comes right below it. A failed withdrawal
  // thus reads: it failed, what came back, then the advice above the key.
  const [first, ...others] = lines;
  // True for "failed", which brings a key to try again, and for "rejected", which needs help. A
  // record under review is not stuck.
  const isStuck = !!again || needsHelp;
  // Only Returned and WithdrawAgain read this, and they are rendered for stuck withdrawals alone,
  // so other records cause no search through the history. The search stops at lines older than
  // createdAt.
  const payout = failedPayoutProvider({ id, since: createdAt.epochMilliseconds });
  return (
    <div className={css.sheet}>
      {title && (
        <h2 className={text.title} style={{ color }}>
          {markWords(title)}
        </h2>
      )}
      <p className={css.pictures}>
        {beside && <StatusPicture name={beside} />}
        <StatusPicture key={status} name={picture ?? icon} isLarge={!!picture} />
      </p>
      <MoneyWay amount={rmgRupees} to={type === 'deposit' ? 'wallet' : 'bank'} isStuck={isStuck} />
      <div role="status">
        <p className={css.words}>{first && say(...first)}</p>
        {isStuck && type === 'withdrawal' && <Returned payout={payout} />}
        {others.map((line) => (
          <p key={line[0]} className={text.soft}>
            {say(...line)}
          </p>
        ))}
      </div>
      <p className={classes(text.small, text.soft)}>
        {markWords(formatDate(createdAt, 'd MMMM yyyy, hh:mm a', say.plain))}
      </p>
      {needsHelp && (
        <TrackedTapArea hasText onTap={() => askForHelp(container, id)}>
          <b className={classes(text.lavender, css.help)}>{say('walletScreen.mimoTicket')}</b>
        </TrackedTapArea>
      )}
      {again?.route === 'addCash' && (
        <AgainKey
          again={again}
          onTap={() => {
            // The sheet closes before the next page is pushed, here as in WithdrawAgain.
            onClose();
            container.read(navigationProvider).push('addCash');
          }}
        />
      )}
      {again?.route === 'withdrawal' && <WithdrawAgain payout={payout} again={again} onClose={onClose} />}
    </div>
  );
}

/**
 * `busy` is left out for a deposit, which has nothing to wait for.
 */
interface AgainProps {
  readonly again: Again;
  readonly busy?: boolean;
  readonly onTap: () => void;
}

function AgainKey({ again, ...options }: AgainProps) {
  const say = useText();
  return (
    <OutlinedButton width="wide" button={again.button} className={css.again} {...options}>
      {say(again.text)}
    </OutlinedButton>
  );
}

/**
 * The provider is handed on rather than its value, so that WithdrawAgain can invalidate it and
 * Returned gets the new answer too.
 */
interface PayoutProps {
  readonly payout: ReturnType<typeof failedPayoutProvider>;
}

/** Where the money of a failed payout is now. */
function Returned({ payout }: PayoutProps) {
  const say = useText();
  // Counts as no money while the search runs or after it has failed, so the line stays away
  // instead of naming ₹0.
  const returned = useProvider(payout, ({ data }) => data?.returned ?? NO_MONEY);
  return returned > NO_MONEY && <p>{say('walletScreen.mimoReturned', formatAmount(returned))}</p>;
}

/** Leads to the balance that the failed payout was taken from, and asks again for one that could not be found out. */
function WithdrawAgain({ payout, again, onClose }: PayoutProps & { again: Again; onClose: () => void }) {
  const say = useText();
  const container = useContainer();
  const { data, status } = useProvider(payout);
  // An error matters only while there is no data: a wallet that is already known is enough to go
  // on with.
  if (status === 'error' && !data) {
    return (
      <>
        <p role="alert">{say('joinDrawer.splitFailed')}</p>
        <OutlinedButton
          width="wide"
          button="retry"
          className={css.again}
          onTap={() => container.invalidate(payout)}
        >
          {say('walletScreen.Retry')}
        </OutlinedButton>
      </>
    );
  }
  // Busy until the wallet is known, since the tap could not tell which balance to open before
  // that.
  return (
    <AgainKey
      again={again}
      busy={!data}
      onTap={() => {
        onClose();
        // True for earnings, otherwise undefined and not false.
        const creatorWithdrawal = data?.wallet === 'earnings' || undefined;
        container.read(navigationProvider).push('withdrawal', { creatorWithdrawal });
      }}
    />
  );
}

function askForHelp(ref: Writer, id: string): void {
  // The id goes into the subject so that support can find the record. It is encoded because a link
  // cannot hold a plain space: "Transaction 42" becomes "Transaction%2042".
  const address = supportAddressOf(ref);
  openLink(ref, `mailto:${address}?subject=${encodeURIComponent(`Transaction ${id}`)}`, address);
}
