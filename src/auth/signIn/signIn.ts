import { apiProvider } from '../../api/client.ts';
import {
  failureText,
  isOutcomeUnknown,
  isRefusal,
  isRefusedWith,
  MaintenanceException,
  PhoneNumberLinkedException,
  TimeoutException,
} from '../../api/failures.ts';
import { answeredBy } from '../../api/operation.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import { RequestOTPForSignInUpOpts, SignInUpUserOpts } from '../../models/signInInputs.ts';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { analyticsServiceProvider, trackEvent } from '../../services/analytics/analytics.ts';
import { deviceIdProvider } from '../../services/config/appInfo.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import { refusalOr } from '../device/deviceRule.ts';
import { fingerprintNotifierProvider } from '../device/fingerprint.ts';
import { requestOTPForSignInUp, signInUpUser } from '../operations.ts';
import { sessionManagerProvider } from '../session/sessionManager.ts';
import { SignInUpUser } from '../session/sessionRecords.ts';
import { awaitedCodeProvider } from './awaitedCode.ts';

type OtpState = 'idle' | 'sending' | 'send' | 'resend' | 'failed' | 'process';

const SignInState = union('SignInState', {
  otpStatus: holds<{ isResend: boolean; otpState: OtpState }>(),
  error: holds<{ error: string }>(),
  /** Stays after a sign-out, so only the change to it tells of a sign-in. */
  authSuccess: nothing,
});
type SignInState = UnionOf<typeof SignInState>;

/** Whether the code may be sent once more. */
export const canResendOtpProvider = stateProvider('canResendOtpProvider', () => true, {
  keepAlive: true,
  belongsTo: 'phone',
});

const status = (otpState: OtpState, isResend = false) => SignInState.otpStatus({ isResend, otpState });

/** Enough to tell two numbers apart in the log, and not enough to call anybody. */
const lastDigits = (phoneNumber: string) => `…${phoneNumber.slice(-2)}`;

function inOwnWords(error: unknown): unknown {
  // It does no harm to send the request again, whether or not it took effect.
  if (isOutcomeUnknown(error) && !(error instanceof MaintenanceException)) return new TimeoutException();
  return isRefusedWith(error, 'numberIsLinked') ? new PhoneNumberLinkedException() : refusalOr(error);
}

/** From a phone number to a session. Numbers are "+91" and ten digits; blanks between them do not matter. */
class SignInNotifier extends Notifier<SignInState> {
  build(): SignInState {
    return status('idle');
  }

  /** Has a code sent, and says whether it was. */
  async requestOtp(isResend: boolean, phoneNumber: string): Promise<boolean> {
    const { ref } = this;
    const number = phoneNumber.replaceAll(' ', '');
    const awaited = ref.notifier(awaitedCodeProvider);
    if (!awaited.find(number)) awaited.forget();
    appLogger.info(`Verify phone number ${lastDigits(phoneNumber)} when resend is ${isResend}`);
    this.state = status('sending');
    try {
      const resendsLeft = await ref.read(apiProvider).send(requestOTPForSignInUp, {
        opts: RequestOTPForSignInUpOpts({
          phoneNumber: number,
          deviceIdentifier: ref.read(deviceIdProvider),
        }),
      });
      awaited.sent(number);
      ref.notifier(canResendOtpProvider).state = resendsLeft > 0;
      this.state = status(isResend ? 'resend' : 'send', isResend);
      return true;
    } catch (error) {
      this.state = status('failed');
      this.state = SignInState.error({ error: failureText(inOwnWords(error), ref) });
      return false;
    }
  }

  /** Signs in, or up. After "failed" the same code may still be right. */
  async signInWithPhoneNumber(phoneNumber: string, code: string): Promise<'signedIn' | 'refused' | 'failed'> {
    appLogger.info(`Sign In with phone number for ${lastDigits(phoneNumber)}`);
    this.state = status('process');
    try {
      this.#complete(await this.#signIn(phoneNumber.replaceAll(' ', ''), code));
      return 'signedIn';
    } catch (error) {
      const failure = inOwnWords(error);
      trackEvent(this.ref, 'otpVerificationFailed', { error_message: String(failure) });
      reportFailure(this.ref, 'sign in with credential', failure);
      this.state = SignInState.error({ error: failureText(failure, this.ref) });
      if (!isRefusal(error)) return 'failed';
      this.ref.notifier(awaitedCodeProvider).refused();
      return 'refused';
    }
  }

  async #signIn(phoneNumber: string, verificationCode: string): Promise<SignInUpUser> {
    const { ref } = this;
    const fingerprint = await ref.notifier(fingerprintNotifierProvider).getFingerprint();
    const isOffered = ref.read(remoteConfigServiceProvider).getBool('enable_referrals');
    const friend = ref.read(referredUserStateProvider);
    // After a restart it may not have been looked up again yet.
    const friendsCode =
      friend.status === 'valid' ? friend.referralCode : ref.read(awaitedCodeProvider)?.friendsCode;
    return ref.read(apiProvider).send(answeredBy(signInUpUser, SignInUpUser.read), {
      opts: SignInUpUserOpts({
        phoneNumber,
        verificationCode,
        deviceIdentifier: ref.read(deviceIdProvider),
        referralCode: (isOffered && friendsCode) || '',
        fingerprint: fingerprint ?? null,
      }),
    });
  }

  #complete(session: SignInUpUser): void {
    const { ref } = this;
    const analytics = ref.read(analyticsServiceProvider);
    analytics.trackEvent('otpVerified');
    ref.notifier(awaitedCodeProvider).forget();
    // Signed in from here on. That the phone keeps it for tomorrow takes a moment longer.
    ref.read(sessionManagerProvider).signIn(session);
    if (session.isNewUser) {
      analytics.trackEvent('userRegistrationSuccesssful', {
        hooks: ref.read(remoteConfigServiceProvider).getBool('hooks_registration'),
        auth_provider: 'dozid_auth',
      });
    }
    analytics.handleLogin('phone');
    analytics.trackEvent('userLoggedIn', { provider: 'dozid_auth' });
    this.state = SignInState.authSuccess;
  }
}

export const signInNotifierProvider = notifierProvider('signInNotifierProvider', SignInNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
