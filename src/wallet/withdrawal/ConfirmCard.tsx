/*
 * Shows the withdrawal as typed, with its tax and what arrives, and sends it on a tap.
 * `ConfirmCard` decides whether there is a card at all and passes the basis on to `Summary` only
 * once it is an object. `Summary` brings together the form, the basis and the state of the
 * sending: a reason against the withdrawal blocks the button, and `Notice` puts it into words. The
 * basis and the tax are read separately, so each has its own retry and either can fail alone.
 */
import type { ReactNode } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { useSwitch } from '../../services/config/config.ts';
import { keyboardHeightProvider } from '../../services/phone/keyboard.ts';
import { Row } from '../../ui/boards/Row.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { BusyDots } from '../../ui/controls/BusyDots.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { type Paise, subtract } from '../../value/paise.ts';
import css from './ConfirmCard.module.css';
import { type Reason, reasonAgainst, typedAmount, upiIdIn, upiNameIn } from './rules.ts';
import {
  isWithdrawing,
  refusalText,
  type WalletType,
  WithdrawalRequest,
  withdrawalSendingProvider,
} from './withdrawal.ts';
import { askBasisAgain, type WithdrawalBasis, withdrawalBasisProvider } from './withdrawalBasis.ts';
import { isAccountTyped, withdrawalNotifierProvider } from './withdrawalForm.ts';

/** What will be sent, to whom, and what of it arrives. Gives way to the keyboard. */
export function ConfirmCard({ wallet }: { wallet: WalletType }) {
  const say = useText();
  const basis = useProvider(withdrawalBasisProvider);
  // Either a typed account or news of a sending is enough for a card. A keyboard height of zero or
  // one not known yet counts as no keyboard.
  const hasAccount = useProvider(withdrawalNotifierProvider, isAccountTyped);
  // One that is found again does not know its account, and is told of all the same.
  const hasNews = useProvider(withdrawalSendingProvider, ({ phase }) => phase !== 'idle');
  const isKeyboardUp = useProvider(keyboardHeightProvider, ({ data }) => !!data);
  if (!(hasAccount || hasNews) || isKeyboardUp) return null;
  return (
    <section className={classes(surface.board, surface.lift, surface.grown, css.card)}>
      {basis === 'loading' && (
        <div className={css.wait}>
          <BusyDots />
        </div>
      )}
      {basis === 'error' && (
        <>
          <BasisUnread />
          {/* Keeps its place, or it would come up under a finger that taps on "Retry" once more. */}
          <OutlinedButton width="wide">{say('walletScreen.confirm')}</OutlinedButton>
        </>
      )}
      {typeof basis === 'object' && <Summary wallet={wallet} basis={basis} />}
    </section>
  );
}

/**
 * Shared by both failed reads. The alert role has a screen reader announce the text when it
 * appears.
 */
function Unread({ onRetry, children }: { onRetry: () => void; children: ReactNode }) {
  const say = useText();
  return (
    <div className={css.sum} role="alert">
      <span>{children}</span>
      <OutlinedButton width="text" kind="plain" button="retry" onTap={onRetry}>
        {say('walletScreen.Retry')}
      </OutlinedButton>
    </div>
  );
}

/**
 * Also used by the form's limits while there is no card, so the retry can be reached before an
 * account is typed.
 */
export function BasisUnread() {
  const say = useText();
  const container = useContainer();
  return <Unread onRetry={() => askBasisAgain(container)}>{say('walletScreen.withdrawNoLimits')}</Unread>;
}

const Sum = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <p className={css.sum}>
    <span>{label}</span>
    {children}
  </p>
);

function Summary({ wallet, basis }: { wallet: WalletType; basis: WithdrawalBasis }) {
  const say = useText();
  const sender = useNotifier(withdrawalSendingProvider);
  // While this is true, the reason and the retry for the basis are held back and the button shows
  // as busy, because the typed withdrawal is already being dealt with.
  const isBusy = useProvider(withdrawalSendingProvider, isWithdrawing);
  const { withdrawalAmount, tds, ...typed } = useProvider(withdrawalNotifierProvider);
  // An object can still carry the status "error". Its figures then stay on view with a retry
  // beneath them, and the button takes no tap until the status is "data" again.
  const { limits, known, balances, isAllowed } = basis;
  const { withdrawalsToday } = known;
  const amount = typedAmount(withdrawalAmount);
  const upi = upiIdIn(typed.upi);
  const upiName = upiNameIn(typed.upiName);
  const balance = balances[wallet];
  // Unreadable account details arrive here as undefined, so they can be judged along with the
  // amount, the balance and the limits. The result decides between the normal button, a button
  // without a tap and `LimitReached`.
  const reason = reasonAgainst({ isAllowed, upi, upiName, amount, balance, limits, withdrawalsToday });
  const confirm = () => {
    // Narrows both to readable values, as a request needs them. If one is missing the tap does
    // nothing.
    if (!upi || !upiName) return;
    // The figures that the reason was judged by go along with the request, so the sender knows
    // what this screen knew.
    sender.send(WithdrawalRequest({ amount, upi, upiName, walletType: wallet }), known);
  };
  return (
    <>
      {upi && (
        <Row
          className={css.account}
          picture={<Picture name="things/bank.svg" width={39} />}
          title={upi}
          text={upiName}
        />
      )}
      <Sums amount={amount} />
      {basis.status === 'error' && !isBusy && <BasisUnread />}
      <Notice reason={isBusy ? undefined : reason} />
      {!isBusy && reason?.text === 'walletScreen.upiLimit' ? (
        <LimitReached />
      ) : (
        <OutlinedButton
          width="wide"
          busy={isBusy}
          onTap={
            isBusy || (!reason && basis.status === 'data' && tds.status === 'data') ? confirm : undefined
          }
        >
          {say('walletScreen.confirm')}
        </OutlinedButton>
      )}
    </>
  );
}

/** What leaves the wallet, what the tax takes of it, and what arrives. */
function Sums({ amount }: { amount: Paise }) {
  const say = useText();
  const form = useNotifier(withdrawalNotifierProvider);
  const tds = useProvider(withdrawalNotifierProvider, ({ tds }) => tds);
  // The switch decides only what is shown here. The button in `Summary` waits for the tax to be
  // known in either case.
  const hasTax = useSwitch('tds_in_withdrawal');
  const leaves = (
    <Sum label={say('walletScreen.amount')}>
      <Money amount={amount} />
    </Sum>
  );
  if (!hasTax) return leaves;
  // The amount stays on view, and the retry asks for the tax alone, not for the whole basis.
  if (tds.status === 'error') {
    return (
      <>
        {leaves}
        <Unread onRetry={() => form.updateTds()}>{say('walletScreen.withdrawNoTds')}</Unread>
      </>
    );
  }
  // Until the tax is known, both lines show an ellipsis, so the full amount is never shown as the
  // one that arrives. With ₹1000 and a tax of ₹300, ₹700 arrives.
  const isKnown = tds.status === 'data';
  return (
    <>
      {leaves}
      <Sum label={say('transactionHistory.transactionType.tds')}>
        {isKnown ? <Money amount={tds.data} /> : '…'}
      </Sum>
      <div className={classes(text.bold, css.arrives)}>
        <Sum label={say('walletScreen.youReceive')}>
          {isKnown ? <Money amount={subtract(amount, tds.data)} size="big" className={text.green} /> : '…'}
        </Sum>
      </div>
    </>
  );
}

/** How the last one stands, or else why this one cannot be sent. */
function Notice({ reason }: { reason: Reason | undefined }) {
  const say = useText();
  const sending = useProvider(withdrawalSendingProvider);
  // The sending goes first: a check or a refusal hides the reason against the typed withdrawal.
  // The reason's amount is compared with undefined, so that a zero is still put into the sentence.
  const words =
    sending.phase === 'checking' || sending.phase === 'searching'
      ? say('walletScreen.withdrawChecking')
      : sending.phase === 'refused'
        ? markWords(refusalText(say.plain, sending))
        : reason && say(reason.text, ...(reason.amount === undefined ? [] : [formatAmount(reason.amount)]));
  // Without words there is no paragraph either, so no empty status is left in the card.
  return (
    words && (
      <p className={css.notice} role="status">
        {words}
      </p>
    )
  );
}

/** Grey, and says why. */
function LimitReached() {
  // Unlike a confirm button blocked for another reason, which has no tap handler, this one answers
  // the tap with a message and sends nothing.
  const say = useText();
  const container = useContainer();
  return (
    <OutlinedButton
      width="wide"
      className={surface.off}
      onTap={() => showMessage(container, say.plain('walletScreen.upiLimit'))}
    >
      {say('walletScreen.confirm')}
    </OutlinedButton>
  );
}
