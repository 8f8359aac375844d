/*
 * Reads the cash from the wallet state, formats it and shows it beside a picture of a wallet.
 */
import { useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { RollingNumberText } from '../../ui/motion/RollingNumberText.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatWholeAmount } from '../../ui/text/formatAmount.ts';
import { sizeForLength } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { cashOf } from '../../wallet/balance/cashOf.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import css from './WalletBalanceChip.module.css';

/** The player's cash. The last figure stays while a new one loads, or when that fails. */
export function WalletBalanceChip() {
  const say = useText();
  const wallet = useProvider(walletStateNotifierProvider, ({ data }) => data?.walletData);
  // Until the first wallet arrives this is undefined and the picture stands alone. It is text, so
  // a balance written as "0" still counts as true and is shown.
  const sum = wallet && formatWholeAmount(cashOf(wallet));
  // The sum is drawn twice: the unseen one gives screen readers the finished amount, and the
  // rolling one is hidden from them so that its passing figures are not read out.
  return (
    <p className={classes(surface.cut, css.chip)}>
      <Picture name="things/wallet.svg" width={30} label={say.plain('walletScreen.cash')} />
      {sum && (
        <>
          <span className={text.unseen}>₹{sum}</span>
          <b className={classes(css.sum, sizeForLength(sum))} aria-hidden="true">
            ₹<RollingNumberText value={sum} durationMs={1000} />
          </b>
        </>
      )}
    </p>
  );
}
