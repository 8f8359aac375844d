import { useEffect } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { useOwnSounds } from '../../services/sound/sound.ts';
import { CloseButton } from '../../ui/controls/CloseButton.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { JumpingFigure } from '../balance/moneyStatus.tsx';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';
import type { PaymentStatusEnum } from './PaymentState.ts';
import { PaymentStatusView } from './PaymentStatusView.tsx';
import { type PaymentFlags, paymentFlagsProvider } from './paymentFlags.ts';
import css from './TransactionStatusDialog.module.css';

const statusOf = ({ state }: PaymentFlags): PaymentStatusEnum =>
  state.kind === 'checkOutDone' ? state.status : 'processing';

/** Whether the server says that it is being paid, whatever the checkout has reported. */
function useIsPending(): boolean {
  const id = useProvider(juspayPaymentNotifierProvider, ({ payment }) => payment?.depositId);
  return useProvider(depositsOnTheirWayProvider, (deposits) =>
    deposits.some((deposit) => deposit.id === id && deposit.isPending),
  );
}

const CLOSES = { button: 'closeBottomSheet', properties: { page: 'transactionStatus' } } as const;

interface TransactionStatusDialogProps {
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
  const status = useIsPending() && isDenied ? 'timeOut' : ended;
  return (
    <div className={css.dialog}>
      <h2 className={text.title}>{say('walletScreen.txStatus')}</h2>
      <PaymentStatusView status={status} amount={flags.amount} mayRetry={flags.mayRetry} />
      {status === 'failed' && (
        <OutlinedButton
          width="wide"
          onTap={() => {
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

/** Celebrates behind the sheet when the money has arrived. */
export const StatusFigure = ({ owner }: { owner: string }) =>
  useProvider(paymentFlagsProvider({ owner }), statusOf) === 'success' && <Celebration />;

function Celebration() {
  const { play } = useOwnSounds();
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
