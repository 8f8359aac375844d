import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import { within } from '../../value/wait.ts';
import { createFingerprintService, type Identification } from './fingerprintService.ts';

export const FingerprintState = union('FingerprintState', {
  notInitialised: nothing,
  initialised: nothing,
  /** Null after a failure. */
  withFingerPrint: holds<{ fingerprint: string | null }>(),
});
export type FingerprintState = UnionOf<typeof FingerprintState>;

/** Signing in and opening the app wait this long for the service, and once only. */
const ANSWER_WITHIN_MS = 10_000;

/** What this phone is recognised by, found out once in each run. */
class FingerprintNotifier extends Notifier<FingerprintState> {
  #running: Promise<Identification | undefined> | undefined;
  #isLate = false;

  build(): FingerprintState {
    return FingerprintState.notInitialised;
  }

  /** Null when the service failed, undefined while it stays silent. What comes later is in the state then. */
  async getFingerprint(): Promise<string | null | undefined> {
    if (this.state.kind === 'withFingerPrint') return this.state.fingerprint;
    if (this.#isLate) return undefined;
    return (await this.fetchFingerprintIds())?.visitorId;
  }

  /** Asks anew, whatever is known already. Undefined when no answer came in time. */
  fetchFingerprintIds(): Promise<Identification | undefined> {
    this.#running ??= this.#fetch();
    return this.#running;
  }

  async #fetch(): Promise<Identification | undefined> {
    this.#isLate = false;
    try {
      return await within(ANSWER_WITHIN_MS, this.#identify(), () => new Error('The fingerprint is late'));
    } catch {
      this.#isLate = true;
      return undefined;
    } finally {
      this.#running = undefined;
    }
  }

  async #identify(): Promise<Identification> {
    const service = createFingerprintService(this.ref);
    if (this.state.kind === 'notInitialised') {
      await service.initClient();
      if (this.state.kind === 'notInitialised') this.state = FingerprintState.initialised;
    }
    const ids = await service.fetchFingerprint();
    this.state = FingerprintState.withFingerPrint({ fingerprint: ids.visitorId });
    return ids;
  }
}

export const fingerprintNotifierProvider = notifierProvider(
  'fingerprintNotifierProvider',
  FingerprintNotifier,
  { keepAlive: true, belongsTo: 'phone' },
);
