/*
 * Shows how one payment stands and offers the step that fits its end. The state comes from the
 * payment flags of an owner, and `statusOf` reduces it to one status. The dialog then corrects
 * that status with the server's word from the deposits on their way, and hands it to a view that
 * looks up picture and words in a table. Closing goes back through `onClose`, while new attempts
 * go to the payment notifier. The figure behind the sheet reads the same flags by itself, so it
 * needs nothing from the dialog.
 */
import { useEffect } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { useOwnSounds } from '../../services/sound/sound.ts';
import { CloseButton } from '../../ui/controls/CloseButton.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { JumpingFigure, MoneyWay, StatusPicture } from '../balance/moneyStatus.tsx';
import { DepositNews } from './DepositNews.tsx';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';
import type { PaymentStatusEnum } from './PaymentState.ts';
import { type PaymentFlags, paymentFlagsProvider } from './paymentFlags.ts';
import css from './TransactionStatusDialog.module.css';

/**
 * Until the checkout is done there is no status to read, so a state such as `creatingOrder` shows
 * as `processing`.
 */
const statusOf = ({ state }: PaymentFlags): PaymentStatusEnum =>
  state.kind === 'checkOutDone' ? state.status : 'processing';

/** Whether the server says that it is being paid, whatever the checkout has reported. */
function useIsPending(): boolean {
  // Without a payment the id is undefined, which matches no deposit, so the answer is false.
  const id = useProvider(juspayPaymentNotifierProvider, ({ payment }) => payment?.depositId);
  return useProvider(depositsOnTheirWayProvider, (deposits) =>
    deposits.some((deposit) => deposit.id === id && deposit.isPending),
  );
}

/**
 * Spread into both closing buttons, so that they carry the same name and page whichever of them is
 * shown.
 */
const CLOSES = { button: 'closeBottomSheet', properties: { page: 'transactionStatus' } } as const;

interface TransactionStatusDialogProps {
  /**
   * Selects whose payment flags are read.
   */
  readonly owner: string;
  /** `true`: the page below has done its work too. */
  readonly onClose: (mayLeave?: boolean) => void;
}

/** How a payment stands, from the wait for the server to its end. */
export function TransactionStatusDialog({ owner, onClose }: TransactionStatusDialogProps) {
  const say = useText();
  const flags = useProvider(paymentFlagsProvider({ owner }));
  const payment = useNotifier(juspayPaymentNotifierProvider);
  const ended = statusOf(flags);
  const isDenied = ended === 'failed' || ended === 'canceled';
  // A checkout may report `failed` while the server still has the deposit as pending. That shows
  // as `timeOut`, which also hides the button to pay again, so nobody is led to pay twice. The
  // hook stands first in the condition because it has to run on each render; behind `isDenied` it
  // would be skipped at times, which React forbids.
  const status = useIsPending() && isDenied ? 'timeOut' : ended;
  return (
    <div className={css.dialog}>
      <h2 className={text.title}>{say('walletScreen.txStatus')}</h2>
      <PaymentStatusView status={status} amount={flags.amount} mayRetry={flags.mayRetry} />
      {status === 'failed' && (
        <OutlinedButton
          width="wide"
          onTap={() => {
            // Without an argument, so the page below stays. The dialog closes before the new
            // payment starts.
            onClose();
            payment.payAgain();
          }}
        >
          {say('walletScreen.Retry')}
        </OutlinedButton>
      )}
      {status === 'success' ? (
        <OutlinedButton {...CLOSES} width="wide" onTap={() => onClose(true)}>
          {say('walletScreen.continue')}
        </OutlinedButton>
      ) : (
        <CloseButton {...CLOSES} className={css.close} onTap={() => onClose()} />
      )}
    </div>
  );
}

interface Look {
  readonly icon?: PictureName;
  readonly text: TextKey;
  /** The money has not moved. */
  readonly isStuck?: boolean;
}

/**
 * The record type demands an entry for each status. `canceled` has no icon, so the view leaves the
 * picture out.
 */
const LOOKS: Readonly<Record<PaymentStatusEnum, Look>> = {
  success: { icon: 'things/shield.svg', text: 'walletScreen.paymentStatus1' },
  processing: { icon: 'things/sand.svg', text: 'walletScreen.paymentStatus4' },
  timeOut: { icon: 'things/clock.svg', text: 'walletScreen.paymentStatus' },
  failed: { icon: 'things/warning.svg', text: 'walletScreen.paymentStatus2', isStuck: true },
  canceled: { text: 'walletScreen.paymentStatus3', isStuck: true },
};

/**
 * The status does not come from the flags like the other two, since the dialog may have turned a
 * denial into `timeOut`.
 */
interface PaymentStatusViewProps extends Pick<PaymentFlags, 'amount' | 'mayRetry'> {
  readonly status: PaymentStatusEnum;
}

function PaymentStatusView({ status, amount, mayRetry }: PaymentStatusViewProps) {
  const say = useText();
  const payment = useNotifier(juspayPaymentNotifierProvider);
  // Renamed because `text` is the style module here.
  const { icon, text: words, isStuck } = LOOKS[status];
  return (
    <>
      {icon && <StatusPicture key={icon} name={icon} className={css.icon} />}
      <MoneyWay amount={amount} to="wallet" isStuck={isStuck} className={css.way} />
      <div className={css.words} role="status">
        <p>{say(words, formatAmount(amount))}</p>
        {status === 'failed' && (
          <DepositNews
            isOfEarlier
            otherwise={<p className={text.soft}>{say('walletScreen.nothingAdded')}</p>}
          />
        )}
      </div>
      {mayRetry && (
        <OutlinedButton
          button="popupPageClosed"
          properties={{ page: 'juspayPayment' }}
          onTap={() => payment.startStatusPolling()}
        >
          {say('walletScreen.Retry')}
        </OutlinedButton>
      )}
    </>
  );
}

/** Celebrates behind the sheet when the money has arrived. */
export const StatusFigure = ({ owner }: { owner: string }) =>
  useProvider(paymentFlagsProvider({ owner }), statusOf) === 'success' && <Celebration />;

function Celebration() {
  const { play } = useOwnSounds();
  // The component is mounted only while the status is `success`, so the sound starts when the
  // success comes up and not with each render.
  useEffect(() => {
    play('bonusToWallet');
  }, [play]);
  return (
    <>
      <Picture name="places/papers.svg" className={css.papers} />
      <JumpingFigure name="people/cheer_bust.svg" />
    </>
  );
}
