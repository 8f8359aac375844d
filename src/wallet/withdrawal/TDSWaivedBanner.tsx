import { useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { useText } from '../../ui/text/useText.tsx';
import css from './TDSWaivedBanner.module.css';
import { totalTDSWaivedProvider } from './withdrawalFigures.ts';

/** The tax that the player has been spared so far. */
export function TDSWaivedBanner() {
  const say = useText();
  const { data: total } = useProvider(totalTDSWaivedProvider);
  return (
    !!total && (
      <p className={classes(surface.cut, css.banner)}>
        😱 <b>₹{formatAmount(total)}</b> {say('walletScreen.tdsWaived')} 😱
      </p>
    )
  );
}
