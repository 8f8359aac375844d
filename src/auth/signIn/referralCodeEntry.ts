/*
 * Checks a friend's code while it is being typed. `type` keeps the text and sets a timer, `settle`
 * cuts the wait short, and either leads to `#start`, which looks up the tidied code. The finding
 * goes to `referredUserStateProvider`, whose `status` tells readers whether to rely on it. Every
 * edit and every run calls `begin('check')`, and a run whose turn has passed drops its answer.
 */
import { failureText, isRefusal } from '../../api/failures.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { lookUpReferralCode } from '../../referral/lookUpReferralCode.ts';
import { ReferredUser, referredUserStateProvider } from '../../referral/referredUser.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { storePreference } from '../../services/storage/storedRecord.ts';
import { copy } from '../../value/value.ts';

const CHECK_AFTER_MS = 500;
const STORED = 'referral_code';

/** The friend's code as it is typed. What is known of it stands in `referredUserStateProvider`. */
class ReferralCodeEntry extends Notifier<string> {
  /**
   * Undefined means that no check is waiting, which is what `settle` goes by.
   */
  #timer: ReturnType<typeof setTimeout> | undefined;
  #check: Promise<void> = Promise.resolve();
  #failure: unknown;

  build(): string {
    this.ref.onDispose(() => clearTimeout(this.#timer));
    return this.ref.read(referredUserStateProvider).referralCode;
  }

  /** The check waits until the typing pauses. */
  type(text: string): void {
    this.state = text;
    // Only the status is reset. The code and name found last stay in the record until the check
    // answers, so readers must look at `status` first.
    this.#look(copy(this.ref.read(referredUserStateProvider), { status: 'unknown' }));
    // An answer for an older text no longer counts.
    this.begin('check');
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.#start(), CHECK_AFTER_MS);
  }

  /** Does not wait for a pause any more. Gives a sentence when nobody could say whose code it is. */
  async settle(): Promise<string> {
    // While a look-up is under way the timer is already undefined, so a further call starts no
    // second one and waits for the same `#check`. A failed one is tried again.
    if (this.#timer !== undefined || this.#failure !== undefined) this.#start();
    await this.#check;
    return this.#failure === undefined ? '' : failureText(this.#failure, this.ref);
  }

  #look(found: ReferredUser): void {
    this.ref.notifier(referredUserStateProvider).state = found;
  }

  #start(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    this.#failure = undefined;
    // " abc123 " is looked up as "ABC123", while the field keeps the text as typed.
    this.#check = this.#run(this.state.trim().toUpperCase());
  }

  async #run(code: string): Promise<void> {
    const isNewest = this.begin('check');
    if (code === '') {
      // An empty field is not a wrong code. The flag stays true, or the field would close under
      // the player.
      this.#look(ReferredUser({ enableReferral: true }));
      return;
    }
    const analytics = this.ref.read(analyticsServiceProvider);
    // Read before the look-up, because a valid code fills this entry below. Once it is filled,
    // neither analytics event is sent.
    const isFirst = this.ref.read(preferencesServiceProvider).getString(STORED) === undefined;
    try {
      const friend = await lookUpReferralCode(this.ref, code);
      if (!isNewest()) return;
      this.#look(friend);
      if (!isFirst) return;
      analytics.trackEvent('referralCodeValidated', { referred_user_id: friend.referredUserID });
      storePreference(this.ref, STORED, code);
    } catch (error) {
      if (!isNewest()) return;
      reportFailure(this.ref, 'getting referral code', error);
      // Without a refusal nobody has called the code wrong, so the status stays "unknown" and the
      // error is kept for `settle`.
      if (!isRefusal(error)) {
        this.#failure = error;
        return;
      }
      this.#look(ReferredUser({ enableReferral: true, status: 'invalid' }));
      if (isFirst) analytics.trackEvent('incorrectReferralCode');
    }
  }
}

export const referralCodeEntryProvider = notifierProvider('referralCodeEntryProvider', ReferralCodeEntry);
