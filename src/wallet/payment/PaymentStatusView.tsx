/*
 * Shows how a payment stands: a picture, the amount on its way to the wallet and a sentence, all
 * chosen by the status through `LOOKS`. A failed payment also brings news of earlier deposits, so
 * the player sees whether other money has arrived. The caller decides whether a retry is offered.
 */
import { useNotifier } from '../../container/react.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Paise } from '../../value/paise.ts';
import { MoneyWay, StatusPicture } from '../balance/moneyStatus.tsx';
import { DepositNews } from './DepositNews.tsx';
import { juspayPaymentNotifierProvider } from './juspayPayment.ts';
import type { PaymentStatusEnum } from './PaymentState.ts';
import css from './PaymentStatusView.module.css';

interface Look {
  /**
   * Left out for `canceled`, which then shows no picture at all.
   */
  readonly icon?: PictureName;
  readonly text: TextKey;
  /** The money has not moved. */
  readonly isStuck?: boolean;
}

/**
 * As a `Record` over the statuses it must have a look for each: a new status does not compile
 * until it is added here.
 */
const LOOKS: Readonly<Record<PaymentStatusEnum, Look>> = {
  success: { icon: 'things/shield.svg', text: 'walletScreen.paymentStatus1' },
  processing: { icon: 'things/sand.svg', text: 'walletScreen.paymentStatus4' },
  timeOut: { icon: 'things/clock.svg', text: 'walletScreen.paymentStatus' },
  failed: { icon: 'things/warning.svg', text: 'walletScreen.paymentStatus2', isStuck: true },
  canceled: { text: 'walletScreen.paymentStatus3', isStuck: true },
};

interface PaymentStatusViewProps {
  readonly status: PaymentStatusEnum;
  readonly amount: Paise;
  /**
   * Does not depend on the status here. The button takes up asking for the payment's status again;
   * it does not start a new payment.
   */
  readonly mayRetry: boolean;
}

export function PaymentStatusView({ status, amount, mayRetry }: PaymentStatusViewProps) {
  const say = useText();
  const payment = useNotifier(juspayPaymentNotifierProvider);
  // Renamed to `words` because `text` is already the imported stylesheet.
  const { icon, text: words, isStuck } = LOOKS[status];
  // The picture has its name as `key`, so React mounts a new one when the status changes instead
  // of altering the old one.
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
