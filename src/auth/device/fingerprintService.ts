/*
 * Finds out the ids by which the platform's fingerprint client recognises this phone. Stored ids
 * are used while they are fresh; otherwise the client is asked, with retries, and its answer is
 * stored. Failures become analytics events and reports rather than exceptions, so callers look for
 * null ids. The client should be initialised before the first fetch.
 */
import { retryDelay } from '../../api/nextStep.ts';
import type { Ref } from '../../container/ref.ts';
import { FingerprintClientError } from '../../platform/fingerprint.ts';
import { platformProvider } from '../../platform/platform.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { DAY_MS } from '../../value/moment.ts';
import { wait } from '../../value/wait.ts';

/** Both are null after a failure. */
export interface Identification {
  readonly visitorId: string | null;
  readonly requestId: string | null;
}

/**
 * The limit itself still counts as fresh, since the comparison is "at most".
 */
const TRUSTED_MS = 2 * DAY_MS;

/** Comes with the build. */
const TOKEN = import.meta.env.VITE_FINGERPRINT_TOKEN ?? '';

/** Tries again only after a failure that the service itself tells of. Others stay as they are. */
async function patiently<T>(attempts: number, longestPause: number, work: () => Promise<T>): Promise<T> {
  // The loop has no condition of its own; a result or a throw ends it. With three attempts,
  // failures one and two are followed by a pause and the third is thrown.
  for (let failed = 1; ; failed += 1) {
    try {
      return await work();
    } catch (error) {
      if (!(error instanceof FingerprintClientError) || failed >= attempts) throw error;
      // The cap wins over a growing delay: with 500, no pause is longer than half a second.
      await wait(Math.min(retryDelay(failed), longestPause));
    }
  }
}

export function createFingerprintService(ref: Ref) {
  // These are functions so that each use reads the provider's present value.
  const port = () => ref.read(platformProvider).fingerprint;
  const preferences = () => ref.read(preferencesServiceProvider);
  const analytics = () => ref.read(analyticsServiceProvider);
  const report = (action: string, error: unknown) => reportFailure(ref, action, error);

  /** What was found out in the last two days. */
  function readCache(): Identification | undefined {
    const visitorId = preferences().getString('fingerprint');
    const requestId = preferences().getString('fingerprint_request_id');
    const time = preferences().getString('fingerprint_time');
    // One missing entry makes the whole record unusable. Empty strings do pass here and are sorted
    // out in fetchFingerprint.
    if (visitorId === undefined || requestId === undefined || time === undefined) return undefined;
    // The phone's date may have been ahead then.
    const ageMs = Math.abs(Date.now() - Date.parse(time));
    // A stored time one day ahead counts as one day old and is accepted; three days ahead is
    // rejected. An unreadable time gives NaN, which fails the comparison and so is rejected too.
    return ageMs <= TRUSTED_MS ? { visitorId, requestId } : undefined;
  }

  // The time goes last, so a failed write of either id does not renew the record's age.
  async function save({ visitorId, requestId }: { visitorId: string; requestId: string }): Promise<void> {
    await preferences().set('fingerprint', visitorId);
    await preferences().set('fingerprint_request_id', requestId);
    await preferences().set('fingerprint_time', new Date().toISOString());
  }

  return {
    /** Never fails. Without a client `fetchFingerprint` finds nothing. */
    async initClient(): Promise<void> {
      appLogger.debug('Initialising Fingerprint');
      try {
        await patiently(3, 500, () => {
          // Read inside the retried work, so each attempt uses the endpoint configured at that
          // moment.
          const endpoint = ref.read(remoteConfigServiceProvider).getString('fingerprint_endpoint');
          return port().init({ token: TOKEN, endpoint, region: 'ap' });
        });
        appLogger.debug('Initialised Fingerprint Successfully');
      } catch (error) {
        analytics().trackEvent('fingerprintInitFailed', { error_message: String(error) });
        report('initializing fingerprint', error);
      }
    },

    async fetchFingerprint(): Promise<Identification> {
      const known = readCache();
      // A fresh and complete record answers without the client.
      if (known?.visitorId && known.requestId) return known;
      // Reached with a fresh record in which an id is empty; it is tracked and then fetched anew.
      if (known) analytics().trackEvent('emptyFingerprint');
      try {
        appLogger.debug('Starting Fingerprint Fetch');
        // Five attempts mean at most four pauses of up to two seconds, eight in all, besides the
        // calls themselves. FingerprintNotifier stops waiting after ten seconds.
        const ids = await patiently(5, 2000, () => port().get());
        analytics().trackEvent('fetchFingerprint', {
          visitorId: ids.visitorId,
          visitorRequestId: ids.requestId,
        });
        // A failed write is reported but does not cost the caller the ids just found.
        await save(ids).catch((error) => report('storing the fingerprint', error));
        return ids;
      } catch (error) {
        analytics().trackEvent('fetchFingerprintFailed', { error_message: String(error) });
        report('getting fingerprint', error);
        return { visitorId: null, requestId: null };
      }
    },
  };
}
