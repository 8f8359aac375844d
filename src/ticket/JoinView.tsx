/*
 * Puts together the drawer for an entry that needs no deposit: heading, fee panel, notes, notices
 * and the key that joins. The key is busy while a join runs or the figures load. After failed
 * figures it has no tap handler unless a join is running, so the way on is the retry key of
 * FiguresNotice, which reloads the ticket.
 */
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { NO_MONEY } from '../value/paise.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { DiscountedFeeRow, Fee } from './DiscountedFeeRow.tsx';
import { isFree } from './entryFee.ts';
import { FiguresNotice } from './FiguresNotice.tsx';
import css from './JoinDrawer.module.css';
import { JoinDrawerBonusPanel } from './JoinDrawerBonusPanel.tsx';
import { PaymentNews } from './PaymentNews.tsx';
import type { Ticket } from './Ticket.ts';

/** The drawer of a player whose wallet holds the fee. */
export function JoinView({ ticket }: { readonly ticket: Ticket }) {
  const say = useText();
  const { price, fee, figures, isJoining, head } = ticket;
  // Undefined until the fee is known; then the ticket's price stands in, not marked as reduced. A
  // known fee of 25 with a bonus of 5 shows 20 beside a struck-through 25, and without bonus or
  // discount 25 stands alone.
  const isForFree = fee && isFree(fee);
  return (
    <>
      {head ?? <h2 className={classes(text.title, css.heading)}>{say('joinDrawer.entryFee')}</h2>}
      <JoinDrawerBonusPanel ticket={ticket} showsLowerFee>
        {head && <span className={text.bold}>{say('joinDrawer.entryFee')}</span>}
        {isForFree ? (
          <span className={css.free}>{say('joinDrawer.free')}</span>
        ) : fee && fee.price < fee.full ? (
          <DiscountedFeeRow discounted={fee.price} actual={fee.full} />
        ) : (
          <Fee amount={price} isReduced={!!fee && fee.bonus > NO_MONEY} />
        )}
      </JoinDrawerBonusPanel>
      {fee && <BonusUsedLine fee={fee} />}
      {ticket.offer}
      {ticket.warning}
      {ticket.rule && <div className={css.note}>{ticket.rule}</div>}
      <FiguresNotice ticket={ticket} />
      <OutlinedButton
        width="wide"
        busy={isJoining || figures === 'loading'}
        button="joinContest"
        properties={ticket.reports.join}
        onTap={figures === 'failed' && !isJoining ? undefined : ticket.onJoin}
      >
        {isJoining ? say('joinDrawer.joining') : ticket.joinText}
      </OutlinedButton>
      <PaymentNews ticket={ticket} />
    </>
  );
}
