/*
 * Prepares the payment SDK and lets callers wait until it can take a payment. Calls made during a
 * set-up share one promise, and the notifier's state remembers success so that later calls return
 * at once. A set-up is a race between the SDK's own report, its answer to being started and a time
 * limit.
 */
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { platformProvider } from '../../platform/platform.ts';
import { appLogger } from '../../services/log/log.ts';

const READY_WITHIN_MS = 10_000;

const merchantId = import.meta.env.VITE_PAYMENT_MERCHANT ?? 'tarvelin';
const clientId = import.meta.env.VITE_PAYMENT_CLIENT ?? 'tarvelin';
// Only a release is built with "production".
const environment = import.meta.env.VITE_PAYMENT_ENVIRONMENT ?? 'sandbox';

type SetUpState = 'notInitailised' | 'initailising' | 'initailised';

/** The payment SDK is set up once in a run of the app, before the first payment. */
class JuspayPaymentInitNotifier extends Notifier<SetUpState> {
  #underWay: Promise<void> | undefined;

  build(): SetUpState {
    return 'notInitailised';
  }

  /** Ends when the SDK is ready. Fails when it isn't within 10 seconds; the next call tries again. */
  initiateHyperSdk(): Promise<void> {
    // Clearing the field after success and failure alike lets a failed set-up be repeated; after a
    // success the state check in #setUp stops the repeat.
    this.#underWay ??= this.#setUp().finally(() => {
      this.#underWay = undefined;
    });
    return this.#underWay;
  }

  async #setUp(): Promise<void> {
    if (this.state === 'initailised') return;
    const sdk = this.ref.read(platformProvider).paymentSdk;
    let stop = () => {};
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The listener is registered before the SDK is started, so a result that comes early isn't
    // missed.
    const isReady = new Promise<void>((resolve, reject) => {
      stop = sdk.onCall(({ method }) => method === 'initiate_result' && resolve());
      timer = setTimeout(() => reject(new Error('The payment SDK was not ready in time')), READY_WITHIN_MS);
    });
    const setUp = async () => {
      // An SDK that is already initialised may send no further result, so this return wins the
      // race without waiting for one.
      if (await sdk.isInitialised()) return;
      this.state = 'initailising';
      const payload = { action: 'initiate', merchantId, clientId, environment };
      await sdk.initiate({ requestId: crypto.randomUUID(), service: 'in.juspay.hyperpay', payload });
      appLogger.debug('Juspay initiateHyperSDK was answered');
      await isReady;
    };
    try {
      // isReady also races by itself, so the time limit holds even while isInitialised or initiate
      // hasn't answered.
      await Promise.race([setUp(), isReady]);
      this.state = 'initailised';
    } catch (error) {
      this.state = 'notInitailised';
      throw error;
    } finally {
      // Runs on both outcomes, so neither the timer nor the listener outlives the attempt.
      clearTimeout(timer);
      stop();
    }
  }
}

export const juspayPaymentInitNotifierProvider = notifierProvider(
  'juspayPaymentInitNotifierProvider',
  JuspayPaymentInitNotifier,
  { keepAlive: true, belongsTo: 'phone' },
);
