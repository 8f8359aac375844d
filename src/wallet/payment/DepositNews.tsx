import { useNavigation } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add } from '../../value/paise.ts';
import type { Deposit } from './depositsOnTheirWay.ts';
import notice from './notice.module.css';

const LINES = [
  ['booked', 'walletScreen.booked'],
  ['made', 'walletScreen.addfund'],
  ['open', 'walletScreen.notConfirmed'],
] as const;

/** Whether there is anything to tell of them. */
export const areTold = (deposits: readonly Deposit[]): boolean =>
  deposits.some((deposit) => LINES.some(([state]) => state === deposit.state));

/** Where the money is that the player has added. */
export function DepositNews({ deposits }: { readonly deposits: readonly Deposit[] }) {
  const say = useText();
  const navigation = useNavigation();
  return LINES.map(([state, words]) => {
    const amounts = deposits.filter((deposit) => deposit.state === state).map(({ amount }) => amount);
    if (amounts.length === 0) return null;
    const isBooked = state === 'booked';
    return (
      <p
        key={state}
        className={classes(text.small, isBooked ? text.green : text.red, notice.notice)}
        role={isBooked ? 'status' : 'alert'}
      >
        {say(words, formatAmount(add(...amounts)))}
        {!isBooked && (
          <TrackedTapArea hasText onTap={() => navigation.go('cash_transactions')} className={notice.link}>
            {say('walletScreen.depositStatus')}
          </TrackedTapArea>
        )}
      </p>
    );
  });
}
