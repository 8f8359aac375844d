/*
 * Checks and sends the identity form and sets what the page shows afterwards. `onKycConfirmTapped`
 * lets the notifier send, turns its answer into a step and a message with `outcomeOf`, and writes
 * both to the two state providers. The notifier's own state is only about the form: idle, busy or
 * a complaint. When an earlier sending was left open, the notifier starts as busy and first finds
 * out how that one ended.
 */
import { apiProvider } from '../../api/client.ts';
import { isLeftOpen, outcomeOfEarlier, sendOnce } from '../../api/sendOnce.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, stateProvider } from '../../container/providers.ts';
import type { Writer } from '../../container/ref.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { textsProvider } from '../../services/language/localization.ts';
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
  {
    keepAlive: true,
  },
);

/** Why the last form was refused. */
export const kycErrorMessageNotifierProvider = stateProvider('kycErrorMessageNotifierProvider', () => '', {
  keepAlive: true,
});

/**
 * The same values go to `sendOnce`, `outcomeOfEarlier` and `isLeftOpen`, so that a sending left
 * open by one is found by the others.
 */
const ONCE = {
  action: 'confirming KYC details',
  keptAs: 'KYC details',
  // The server counts the attempts, so nobody is asked for another one before this one is known.
  insists: true,
};

/**
 * Sets the flag by hand instead of waiting for the wallet, so the player counts as verified at
 * once, even if the refresh then fails.
 */
function becomeVerified(ref: Writer): void {
  ref.notifier(isKycVerifiedProvider).state = true;
  ref.notifier(walletStateNotifierProvider).refresh();
  ref.notifier(kycNeededNotifierProvider).state = 'success';
}

class KycFormNotifier extends Notifier<KYCProState> {
  build(): KYCProState {
    // While the state is `loading`, `confirm` turns every tap away, until `#findEarlier` has set
    // it back to `none`.
    if (!isLeftOpen(this.ref, ONCE.keptAs)) return KYCProState.none;
    this.ref.afterBuild(() => this.#findEarlier());
    return KYCProState.loading;
  }

  /** "success", or "error: " and why. Nothing when the form was not sent; its state says why then. */
  async confirm(): Promise<string | undefined> {
    // Must come before all else: of two quick taps the second ends here, because the first has set
    // `loading` without an `await` in between.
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
    // An unset gender goes out as an empty text. The name is trimmed only here, so the form keeps
    // what was typed: " Meera Rao " is sent as "Meera Rao".
    const { gender = '', name = '', pan = '' } = info;
    const answer = await this.#send({ gender, name: name.trim(), panNumber: pan });
    // An answer to a run that is no longer the current one is dropped, so it cannot overwrite a
    // newer state.
    if (!isCurrent()) return undefined;
    this.state = KYCProState.none;
    return answer;
  }

  /** For an edit of the form. */
  forgetError(): void {
    if (this.state.kind === 'error') this.state = KYCProState.none;
  }

  /**
   * `outcomeOf` takes this text apart again by "success" and "error: ", so both sides must change
   * together.
   */
  async #send(details: Readonly<Record<'gender' | 'name' | 'panNumber', string>>): Promise<string> {
    const send = () => this.ref.read(apiProvider).send(confirmKYCDetails, details);
    const outcome = await sendOnce(this.ref, { ...ONCE, send, hasHappened: this.#hasHappened });
    return outcome.kind === 'done' ? 'success' : `error: ${capitalize(outcome.reason)}`;
  }

  async #findEarlier(): Promise<void> {
    const isCurrent = this.begin();
    const { kind } = await outcomeOfEarlier(this.ref, { ...ONCE, hasHappened: this.#hasHappened });
    if (!isCurrent()) return;
    this.state = KYCProState.none;
    // Only a success is shown. After any other end the player simply gets the form back, without a
    // message.
    if (kind === 'done') becomeVerified(this.ref);
  }

  /**
   * A PAN in the wallet is the proof that the details were accepted. If the wallet cannot be read
   * this rejects, rather than answering no. It is an arrow function because it is handed over
   * without its object.
   */
  #hasHappened = async () => !!(await this.ref.read(walletRepositoryProvider).getWallet(1)).panNumber;
}

export const kycFormNotifierProvider = notifierProvider('kycFormNotifierProvider', KycFormNotifier, {
  keepAlive: true,
});

/** Sends the form and sets the page to what came of it. False while there is nothing to show but the form. */
export async function onKycConfirmTapped(ref: Writer): Promise<boolean> {
  const answer = await ref.notifier(kycFormNotifierProvider).confirm();
  if (answer === undefined) return false;
  const { step, message } = outcomeOf(answer, ref.read(textsProvider));
  // For a success `message` is empty, which also clears the reason of an earlier refusal.
  if (step === 'success') becomeVerified(ref);
  ref.notifier(kycErrorMessageNotifierProvider).state = message;
  ref.notifier(kycNeededNotifierProvider).state = step;
  return true;
}
