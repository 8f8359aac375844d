/*
 * Chooses between the identity form and three notices: completed, support needed and failed. The
 * choice rests on two shared values, whether the player is verified and which step the last
 * attempt led to. The form changes the step by way of its providers, and this screen then draws
 * the matching notice in its place. Because the step lives outside the screen, it is set back on
 * leaving.
 */
import { useEffect } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { useNavigation, usePreparedPage, useRoute } from '../../navigation/navigation.ts';
import { supportAddressOf } from '../../services/config/supportAddress.ts';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { SheetPage } from '../../ui/layers/SheetPage.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { KnownWallet } from '../balance/KnownWallet.tsx';
import { isKycVerifiedProvider, walletStateNotifierProvider } from '../balance/walletState.ts';
import { ownLimitsProvider } from '../withdrawal/withdrawalFigures.ts';
import { KycForm } from './KycForm.tsx';
import { KycNotice } from './KycNotice.tsx';
import css from './KycProScreen.module.css';
import { kycErrorMessageNotifierProvider, kycNeededNotifierProvider } from './kycForm.ts';
import { refusalWords } from './kycOutcome.ts';

/** Proof of identity: the form, and in its place what came of it. */
export default function KycProScreen() {
  const isVerified = useProvider(isKycVerifiedProvider);
  const step = useProvider(kycNeededNotifierProvider);
  const needed = useNotifier(kycNeededNotifierProvider);
  // The next visit begins with the form.
  useEffect(
    () => () => {
      // Runs when the screen is unmounted. The step outlives the screen, so a failure left in it
      // would greet the player on the next visit instead of the form.
      needed.state = 'none';
    },
    [needed],
  );
  // Verification is asked first: a verified player sees the completed notice even if the step
  // still says failed. The step "success" covers the time in which the wallet does not yet report
  // the player as verified.
  if (isVerified || step === 'success') return <Completed />;
  if (step === 'contactSupport') return <SupportNeeded />;
  if (step === 'failed') return <Failed />;
  return (
    <SheetPage
      place="places/city.webp"
      header={<PageHeader />}
      figures={<Picture name="people/hold_id_card_bust.svg" className={css.player} />}
    >
      <KnownWallet>
        <KycForm />
      </KnownWallet>
    </SheetPage>
  );
}

/**
 * Leads on to the withdrawal and tells whether the balance is enough for one. The route parameter
 * creatorWithdrawal decides both the wallet that is looked at and the kind of withdrawal that is
 * opened.
 */
function Completed() {
  const say = useText();
  const navigation = useNavigation();
  const { creatorWithdrawal } = useRoute('kycPro').params;
  // A false or empty flag becomes undefined, so it is passed on only when it is set.
  const withdraw = () => navigation.go('withdrawal', { creatorWithdrawal: creatorWithdrawal || undefined });
  // Undefined until the wallet has been loaded.
  const balance = useProvider(
    walletStateNotifierProvider,
    ({ data }) => data?.walletData[creatorWithdrawal ? 'earnings' : 'winnings'],
  );
  const least = useProvider(ownLimitsProvider)?.minAmountPerWithdrawal;
  // Compared with undefined and not by truth, because a balance of zero is a known balance. Until
  // both figures are there the message stays empty, rather than promising a step that may not be
  // possible. A balance equal to the least amount is enough: with a minimum of 50, 49 asks for
  // more and 50 does not.
  const isKnown = balance !== undefined && least !== undefined;
  return (
    <KycNotice
      title={say('kycCompleted')}
      picture="kyc/kyc_completed.webp"
      heading={say('identityVerified')}
      message={
        isKnown &&
        (balance < least ? say('walletScreen.withdrawMin', formatAmount(least)) : say('oneMoreStep'))
      }
    >
      <span ref={usePreparedPage('withdrawal')}>
        <OutlinedButton width="wide" button="walletWithdrawCash" onTap={withdraw}>
          {say('walletScreen.withdrawCTA')}
        </OutlinedButton>
      </span>
    </KycNotice>
  );
}

/**
 * Offers no retry, only the support address within the message.
 */
function SupportNeeded() {
  const say = useText();
  return (
    <KycNotice
      title={say('contactSupport')}
      picture="kyc/contact_support.webp"
      heading={say('verificationFailed')}
      message={say('identityCannotBeVerified', supportAddressOf(useContainer()))}
    />
  );
}

/**
 * Shows the stored reason of the refusal, or a general sentence when that text is empty.
 */
function Failed() {
  const say = useText();
  const needed = useNotifier(kycNeededNotifierProvider);
  const message = useProvider(kycErrorMessageNotifierProvider);
  const retry = () => {
    // The screen watches this step, so setting it back brings the form again. The refusal text is
    // left alone here, and the form can go on showing it until the first edit clears it.
    needed.state = 'none';
  };
  return (
    <KycNotice
      title={say('kycFailed')}
      picture="kyc/kyc_failed.webp"
      heading={say('verificationFailed')}
      message={message ? markWords(refusalWords(message, say.plain)) : say('identityCannotBeVerifyRetry')}
    >
      <OutlinedButton width="wide" button="retry" onTap={retry}>
        {say('walletScreen.Retry')}
      </OutlinedButton>
    </KycNotice>
  );
}
