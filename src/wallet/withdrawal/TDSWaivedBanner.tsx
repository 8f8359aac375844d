/*
 * Shows the total of waived tax in a banner, or nothing if there is none.
 */
import { useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import css from './TDSWaivedBanner.module.css';
import { totalTDSWaivedProvider } from './withdrawalFigures.ts';

/** The tax that the player has been spared so far. */
export function TDSWaivedBanner() {
  const say = useText();
  // A total that is not known counts as no money, so the comparison below fails and no banner
  // flashes up during loading.
  const { data: total = NO_MONEY } = useProvider(totalTDSWaivedProvider);
  return (
    total > NO_MONEY && (
      <p className={classes(surface.cut, css.banner)}>
        😱 <b>₹{formatAmount(total)}</b> {say('walletScreen.tdsWaived')} 😱
      </p>
    )
  );
}
