/*
 * Puts a notice in place of the withdrawal, with a button to the identity page and the least
 * amount below it. The creator flag is read from the withdrawal's own route and handed on, so the
 * identity page knows which withdrawal it leads to.
 */
import { useNavigation, usePreparedPage, useRoute } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { KycNotice } from './KycNotice.tsx';
import { LeastWithdrawal } from './LeastWithdrawal.tsx';

/** Stands in the place of the withdrawal until the player is verified. */
export function KycRequired() {
  const say = useText();
  const navigation = useNavigation();
  const { creatorWithdrawal } = useRoute('withdrawal').params;
  // `false` is turned into `undefined`, so the flag goes along only when it is set.
  const verify = () =>
    navigation.go('kycPro', {
      homeScreenTab: 'wallet',
      creatorWithdrawal: creatorWithdrawal || undefined,
    });
  return (
    <KycNotice
      title={say('kycVerificationRequired')}
      picture="kyc/kyc_verification.webp"
      message={say('asPerGovtRule')}
    >
      <span ref={usePreparedPage('kycPro')}>
        <OutlinedButton width="wide" button="verify" onTap={verify}>
          {say('verify')}
        </OutlinedButton>
      </span>
      <LeastWithdrawal />
    </KycNotice>
  );
}
