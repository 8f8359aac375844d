import { useProvider } from '../container/react.ts';
import { useText } from '../services/localization.ts';
import { formatAmount } from '../ui/formatAmount.ts';
import { markWords } from '../ui/markWords.tsx';
import css from './TDSWaivedBanner.module.css';
import { totalTDSWaivedProvider } from './withdrawalFigures.ts';

/** The tax that the player has been spared so far. */
export function TDSWaivedBanner() {
  const say = useText();
  const { data: total } = useProvider(totalTDSWaivedProvider);
  return (
    !!total && (
      <p className={css.banner}>
        😱 <b>₹{formatAmount(total)}</b> {markWords(say('walletScreen.tdsWaived'))} 😱
      </p>
    )
  );
}
