/*
 * Lays out the withdrawal page and leaves it once a withdrawal is booked. The route decides which
 * balance is used, and the screen hands only that choice down: the form and the card meet through
 * shared providers. `useLeaveWhenBooked` watches the sending, and on arrival, during the visit and
 * on leaving it marks the result as seen, so that it is not told twice.
 */
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useContainer, useListen, useNotifier, useProvider } from '../../container/react.ts';
import type { MIMO } from '../../models/wallet.ts';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { FeaturePauseGate } from '../balance/FeaturePauseGate.tsx';
import { KnownWallet } from '../balance/KnownWallet.tsx';
import { RoofsPage } from '../balance/RoofsPage.tsx';
import { isKycVerifiedProvider, walletStateNotifierProvider } from '../balance/walletState.ts';
import { WALLETS } from '../history/transactionTexts.ts';
import { KycRequired } from '../kyc/KycRequired.tsx';
import { ConfirmCard } from './ConfirmCard.tsx';
import { showMIMOStatusSheet } from './showMIMOStatusSheet.tsx';
import { TDSWaivedBanner } from './TDSWaivedBanner.tsx';
import { WithdrawalForm } from './WithdrawalForm.tsx';
import css from './WithdrawalScreen.module.css';
import type { WalletType, WithdrawalFlow } from './withdrawal.ts';
import { withdrawalSendingProvider } from './withdrawal.ts';
import { withdrawalNotifierProvider } from './withdrawalForm.ts';

export const firstPictures: readonly PictureName[] = [
  'places/roofs_left.svg',
  'people/hold_note_bust.svg',
  'people/cheer_bust.svg',
  'things/bank.svg',
];

export default function WithdrawalScreen() {
  const say = useText();
  const { creatorWithdrawal } = useRoute('withdrawal').params;
  const isVerified = useProvider(isKycVerifiedProvider);
  // Without the wallet, a missing verification cannot be told from one not read yet. The KYC page
  // therefore waits for the data, and a verified player does not see it during loading.
  const isWalletKnown = useProvider(walletStateNotifierProvider, ({ data }) => data !== undefined);
  // Has to stand before the early return, since hooks must run in the same order on each render.
  useLeaveWhenBooked();
  if (isWalletKnown && !isVerified) return <KycRequired />;
  const wallet = creatorWithdrawal ? 'earnings' : 'winnings';
  return (
    <RoofsPage height={320}>
      <Picture name="people/hold_note_bust.svg" className={css.player} />
      <PageHeader title={say('walletScreen.withdrawal')} />
      <div className={css.gate}>
        <FeaturePauseGate feature="withdrawal">
          <div className={css.content}>
            <div className={css.view}>
              <TDSWaivedBanner />
              <Balance wallet={wallet} />
              <Board roomy className={css.form}>
                <KnownWallet>
                  <WithdrawalForm />
                </KnownWallet>
              </Board>
            </div>
            <ConfirmCard wallet={wallet} />
          </div>
        </FeaturePauseGate>
      </div>
    </RoofsPage>
  );
}

/** Goes on to the wallet, where the money can be followed. */
function useLeaveWhenBooked(): void {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const sending = useNotifier(withdrawalSendingProvider);
  // Kept stable because the effect below depends on it. A new function on each render would run
  // that effect's cleanup and empty the form while the player types.
  const clear = useCallback(() => container.invalidate(withdrawalNotifierProvider), [container]);
  // Marks the result as seen before showing it. With a payout the status sheet opens, without one
  // a message has to do. As an effect event it uses the current texts without making the effect
  // run again.
  const tell = useEffectEvent((payout: MIMO | undefined) => {
    sending.seen();
    if (payout) showMIMOStatusSheet(container, payout);
    else
      showMessage(
        container,
        say.plain('walletScreen.mimiOrderProcess', say.plain('walletScreen.withdrawal')),
      );
  });
  // Covers a booking from before this visit, while the listener below covers those that happen
  // during it.
  useEffect(() => {
    // It has ended while the player was elsewhere. Whoever does not know that would confirm it once more.
    if (sending.state.phase === 'booked') tell(sending.state.payout);
    // The next visit may be for the other balance.
    return () => {
      // Runs on leaving, so the next visit starts with an empty form and without the old result.
      sending.seen();
      clear();
    };
  }, [sending, clear]);
  // The page can be mounted beneath another one. A booking then clears the form and is marked as
  // seen, but neither moves the player nor shows anything.
  useListen(withdrawalSendingProvider, (state: WithdrawalFlow) => {
    if (state.phase !== 'booked') return;
    if (!navigation.isOnTop('withdrawal')) {
      // The form is filled in again with this account, which is about to be kept.
      queueMicrotask(clear);
      // Comes before the clearing, which is only queued and waits until the running code has
      // finished.
      return sending.seen();
    }
    // Goes to the wallet first, so the sheet or message is asked for after the move. The payout
    // comes from the state handed in, which `seen` does not take away.
    navigation.go('home', { homeScreenTab: 'wallet' });
    tell(state.payout);
  });
}

function Balance({ wallet }: { wallet: WalletType }) {
  const say = useText();
  // Undefined until the wallet is known. The paragraph for the amount is drawn empty then, while a
  // balance of zero is shown as an amount.
  const balance = useProvider(walletStateNotifierProvider, ({ data }) => data?.walletData[wallet]);
  return (
    <div className={css.balance}>
      <Tag>{say(WALLETS[wallet])}</Tag>
      <p className={classes(text.inked, css.amount)}>
        {balance !== undefined && <Money amount={balance} size="prize" />}
      </p>
    </div>
  );
}
