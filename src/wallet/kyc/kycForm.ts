import { apiProvider } from '../../api/client.ts';
import { sendOnce } from '../../api/sendOnce.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import { remoteConfigServiceProvider } from '../../services/config.ts';
import { textsProvider } from '../../services/localization.ts';
import { capitalize } from '../../ui/text/capitalize.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import { walletRepositoryProvider } from '../balance/walletRepository.ts';
import { isKycVerifiedProvider, walletStateNotifierProvider } from '../balance/walletState.ts';
import { confirmKYCDetails } from '../operations.ts';
import { kycInfoNotifierProvider, missingIn } from './kycInfo.ts';
import { type KYCRequiredState, outcomeOf } from './kycOutcome.ts';

type KYCProState = UnionOf<typeof KYCProState>;
const KYCProState = union('KYCProState', {
  none: nothing,
  loading: nothing,
  error: holds<{ message: string }>(),
});

/** What the identity page shows: the form, or what came of it. */
export const kycNeededNotifierProvider = stateProvider<KYCRequiredState>(
  'kycNeededNotifierProvider',
  () => 'none',
  { keepAlive: true },
);

/** Why the last form was refused. */
export const kycErrorMessageNotifierProvider = stateProvider('kycErrorMessageNotifierProvider', () => '', {
  keepAlive: true,
});

class KycFormNotifier extends Notifier<KYCProState> {
  build(): KYCProState {
    return KYCProState.none;
  }

  /** "success", or "error: " and why. Nothing when the form was not sent; its state says why then. */
  async confirm(): Promise<string | undefined> {
    if (this.state.kind === 'loading') return undefined;
    const info = this.ref.read(kycInfoNotifierProvider);
    const asksGender = this.ref.read(remoteConfigServiceProvider).getBool('enable_kyc_gender_option');
    const missing = missingIn(info, asksGender);
    if (missing) {
      this.state = KYCProState.error({ message: this.ref.read(textsProvider)(missing) });
      return undefined;
    }
    const isCurrent = this.begin();
    this.state = KYCProState.loading;
    const { gender = '', name = '', pan = '' } = info;
    const answer = await this.#send({ gender, name: name.trim(), panNumber: pan });
    if (!isCurrent()) return undefined;
    this.state = KYCProState.none;
    return answer;
  }

  /** Somebody fills in something else. */
  forgetError(): void {
    if (this.state.kind === 'error') this.state = KYCProState.none;
  }

  async #send(details: Readonly<Record<'gender' | 'name' | 'panNumber', string>>): Promise<string> {
    const outcome = await sendOnce(this.ref, {
      action: 'confirming KYC details',
      send: () => this.ref.read(apiProvider).send(confirmKYCDetails, details),
      hasHappened: async () => !!(await this.ref.read(walletRepositoryProvider).getWallet(1)).panNumber,
      // The server counts the attempts, so nobody is asked for another one before this one is known.
      lookForMs: Number.POSITIVE_INFINITY,
    });
    return outcome.kind === 'done' ? 'success' : `error: ${capitalize(outcome.reason)}`;
  }
}

export const kycFormNotifierProvider = notifierProvider('kycFormNotifierProvider', KycFormNotifier, {
  keepAlive: true,
});

/** Sends the form and sets the page to what came of it. False while there is nothing to show but the form. */
export async function onKycConfirmTapped(ref: Pick<Ref, 'read' | 'notifier'>): Promise<boolean> {
  const answer = await ref.notifier(kycFormNotifierProvider).confirm();
  if (answer === undefined) return false;
  const { step, message } = outcomeOf(answer, ref.read(textsProvider));
  if (step === 'success') {
    ref.notifier(isKycVerifiedProvider).state = true;
    ref.notifier(walletStateNotifierProvider).refresh();
  }
  ref.notifier(kycErrorMessageNotifierProvider).state = message;
  ref.notifier(kycNeededNotifierProvider).state = step;
  return true;
}
