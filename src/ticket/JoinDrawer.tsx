import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useContainer } from '../container/react.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { withdrawMessage } from '../ui/layers/messages.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import { formatNumber } from '../ui/text/formatNumber.ts';
import { useText } from '../ui/text/useText.tsx';
import { NO_MONEY } from '../value/paise.ts';
import { useDepositsOnTheirWay } from '../wallet/payment/useDepositsOnTheirWay.ts';
import { AddCashView } from './AddCashView.tsx';
import { ribbonDiscount } from './entryFee.ts';
import css from './JoinDrawer.module.css';
import { JoinView } from './JoinView.tsx';
import { useJoinLayer } from './joinLayers.ts';
import { PaymentNews } from './PaymentNews.tsx';
import type { Ticket } from './Ticket.ts';
import { useFeePayment } from './useFeePayment.ts';

interface JoinDrawerProps {
  readonly ticket: Ticket;
  readonly onReplaced: () => void;
}

/** What an entry costs, with the button that joins, or with the one that pays what is missing and then joins. */
export function JoinDrawer({ ticket, onReplaced }: JoinDrawerProps) {
  const say = useText();
  const container = useContainer();
  const isPaying = useFeePayment(ticket.payment.payer);
  const { isJoining, isOut, isUnclear, onJoin, figures } = ticket;
  const isUnderWay = isJoining || isPaying;
  // While a join or a payment runs, the drawer keeps the figures that it was started with. Newer ones may be those of a
  // wallet that has paid the fee.
  const begun = useRef(ticket);
  if (!isUnderWay && !isUnclear) begun.current = ticket;

  useEffect(() => {
    trackEvent(container, 'sawJoinContestBottomSheet');
  }, [container]);
  useJoinLayer(onReplaced);
  // Bonus that paid a part of the fee may have run out meanwhile.
  const reload = useEffectEvent(() => !isUnderWay && ticket.onReload());
  useEffect(() => onCatchUp(container, () => reload()), [container]);

  const reason = isUnclear ? say.plain('joinDrawer.unclear') : ticket.reason;
  // A message says it, too, for players who have closed the drawer.
  useLayoutEffect(() => {
    if (reason) withdrawMessage(container, reason);
  }, [container, reason]);

  const { fee } = begun.current;
  const closed = !isUnderWay && !isUnclear && ticket.closed;
  const shown = {
    ...begun.current,
    isJoining,
    isOut,
    onJoin,
    reason,
    figures: isPaying ? 'loading' : isUnclear && figures === 'fresh' ? 'failed' : figures,
  } as const;
  const isShort = !isUnclear && fee !== undefined && fee.missing > NO_MONEY;
  useDepositsOnTheirWay();
  const hasRibbon = !closed && !(isShort && isUnderWay);
  const off = hasRibbon && fee ? ribbonDiscount(fee) : undefined;
  return (
    <section className={css.drawer}>
      {off !== undefined && (
        <p className={css.ribbon}>
          <span>{say('joinDrawer.off', formatNumber(off))}</span>
        </p>
      )}
      <i className={css.handle} />
      {ticket.name && <p className={css.name}>{ticket.name}</p>}
      {closed ? (
        // Messages stay above it: they come with the news that the drawer tells, too.
        <div data-foot>
          {closed}
          <PaymentNews ticket={ticket} />
        </div>
      ) : isShort ? (
        <AddCashView ticket={shown} fee={fee} />
      ) : (
        <JoinView ticket={shown} />
      )}
    </section>
  );
}

/** Looks over the drawer's edge; sad when there is no place or not enough money. */
export const DrawerFigure = ({ isSad }: { readonly isSad: boolean }) => (
  <Picture name={isSad ? 'people/peek_sad.svg' : 'people/peek_keen.svg'} className={css.player} />
);
