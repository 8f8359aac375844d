/*
 * Shows one red alert: the ticket's reason if it has one, else the text for a failed split. A
 * retry key that calls onReload follows when the figures failed.
 */
import { classes } from '../ui/classes.ts';
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import notice from '../wallet/payment/notice.module.css';
import type { Ticket } from './Ticket.ts';

/** Says why the player is not in, or that the present fee is not known. */
export function FiguresNotice({ ticket: { figures, reason, onReload } }: { readonly ticket: Ticket }) {
  const say = useText();
  if (figures !== 'failed' && !reason) return null;
  // With a reason and figures that are loading or fresh, the text stands without the key.
  return (
    <p className={classes(text.small, text.red, notice.notice)} role="alert">
      {reason ?? say('joinDrawer.splitFailed')}
      {figures === 'failed' && (
        <TrackedTapArea hasText button="retry" onTap={onReload} className={notice.link}>
          {say('walletScreen.Retry')}
        </TrackedTapArea>
      )}
    </p>
  );
}
