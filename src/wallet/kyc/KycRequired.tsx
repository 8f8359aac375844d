import { useNavigation, usePreparedPage } from '../../navigation/navigation.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { KycNotice } from './KycNotice.tsx';

/** Stands in the place of what only a verified player may do. */
export function KycRequired() {
  const say = useText();
  const navigation = useNavigation();
  return (
    <KycNotice
      title={say('kycVerificationRequired')}
      picture="kyc/kyc_verification.webp"
      message={say('asPerGovtRule')}
    >
      <span ref={usePreparedPage('kycPro')}>
        <OutlinedButton
          width="wide"
          button="verify"
          onTap={() => navigation.go('kycPro', { homeScreenTab: 'wallet' })}
        >
          {say('verify')}
        </OutlinedButton>
      </span>
    </KycNotice>
  );
}
