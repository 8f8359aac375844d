/*
 * Draws a row in the wallet with the organizer's earnings and a button that leads to the
 * transactions behind them, or draws nothing, depending on two providers: the count of private
 * contests created and the wallet.
 */
import { useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { Balance } from '../../wallet/balance/Balance.tsx';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import { privateContestCreatedNotifierProvider } from '../data/privateContests.ts';

/** The organizer's earnings, shown in the wallet even before the first rupee. */
export function OrganiserEarningsCard() {
  const say = useText();
  const navigation = useNavigation();
  const hasMade = useProvider(privateContestCreatedNotifierProvider, ({ data = 0 }) => data > 0);
  const wallet = useProvider(walletStateNotifierProvider, ({ data }) => data);
  // Without wallet data there is no amount to draw. With it, either sign is enough: one created
  // contest shows the card at zero earnings, and earnings above zero show it while the count is
  // still loading, which reads as 0. The test looks at totalCreatorEarnings, but the amount drawn
  // is walletData.earnings, so the two must not be taken for one figure.
  if (!wallet || !(hasMade || wallet.totalCreatorEarnings > NO_MONEY)) return null;
  return (
    <Board>
      <Balance
        label={say('walletScreen.organizerEarnings')}
        amount={<Money amount={wallet.walletData.earnings} />}
        action={
          <OutlinedButton
            width="text"
            kind="plain"
            onTap={() => navigation.push('cash_transactions', { creatorTransaction: true })}
          >
            {say('viewDetails')}
          </OutlinedButton>
        }
      />
    </Board>
  );
}
