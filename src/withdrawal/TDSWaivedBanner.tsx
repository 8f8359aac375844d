/*
 * Shows the waived tax total as a one-line banner, and only when there is an amount to show.
 */
import { useProvider } from '../container/react.ts';
import { useText } from '../services/localization.ts';
import { classes } from '../ui/classes.ts';
import { formatAmount } from '../ui/formatAmount.ts';
import { markWords } from '../ui/markWords.tsx';
import surface from '../ui/surfaces.module.css';
import css from './TDSWaivedBanner.module.css';
import { totalTDSWaivedProvider } from './withdrawalFigures.ts';

/** The tax that the player has been spared so far. */
export function TDSWaivedBanner() {
  const say = useText();
  // Without data, or with a total of 0, the condition gives false, which React leaves out; a bare
  // 0 would be printed.
  const { data: total } = useProvider(totalTDSWaivedProvider);
  return (
    !!total && (
      <p className={classes(surface.cut, css.banner)}>
        😱 <b>₹{formatAmount(total)}</b> {markWords(say('walletScreen.tdsWaived'))} 😱
      </p>
    )
  );
}
