import { apiProvider } from '../../api/client.ts';
import {
  Failure,
  isRefusal,
  saysSessionIsOver,
  UnauthorizedException,
  UnhandledException,
} from '../../api/failures.ts';
import { lostSessionsProvider } from '../../api/lostSession.ts';
import { retryDelay } from '../../api/nextStep.ts';
import { answeredBy } from '../../api/operation.ts';
import type { SessionCheck, SessionGate } from '../../api/sessionGate.ts';
import { provider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import { RefreshTokenOpts } from '../../models/signInInputs.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { deviceIdProvider } from '../../services/config/appInfo.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { errorReporterProvider, reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { hideToken } from '../../services/log/redact.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { LONGEST_TIMER_MS, wait } from '../../value/wait.ts';
import { refreshToken } from '../operations.ts';
import { forgetPerson } from './forgetPerson.ts';
import { RefreshTokenResponse, type SignInUpUser } from './sessionRecords.ts';
import { needsRenewal, nothingKnown, type SessionEvent, sessionAfter } from './sessionState.ts';
import { createSessionStore } from './sessionStore.ts';

interface SessionManager extends SessionGate {
  /** Even one that has run out. Null while nobody is signed in, and until it is loaded. */
  readonly session: SignInUpUser | null;
  /** Reads the stored session, however long the phone takes. Never fails. */
  load(): Promise<void>;
  /** Settles once the session is known and renewed where that was due. Never fails. */
  refreshTokenIfNeeded(): Promise<void>;
  /** Takes over the session of a sign-in. Settles once it is stored, or once that has failed. */
  signIn(session: SignInUpUser): Promise<void>;
  /** The only way to end the session on this phone. Also forgets the person. */
  signOut(): Promise<void>;
}

const RENEWALS_TRIED = 3;

const signedOut: SessionCheck = { kind: 'signedOut' };

function createSessionManager(ref: Ref): SessionManager {
  const store = createSessionStore(ref);
  let state = nothingKnown;
  let reading: Promise<boolean> | undefined;
  let renewing: Promise<SessionCheck> | undefined;

  const become = (event: SessionEvent) => {
    state = sessionAfter(state, event);
    const { session } = state;
    if (!session) return;
    for (const token of [session.idToken, session.accessToken, session.refreshToken]) hideToken(token);
  };
  const publishToken = () => {
    ref.notifier(authTokenProvider).state = state.session?.accessToken ?? '';
  };
  const epoch = () => ref.read(sessionEpochProvider);

  /** Listeners to the epoch may send a request at once. Its check publishes the token before it leaves. */
  const beginEpoch = (event: SessionEvent) => {
    reading = undefined;
    renewing = undefined;
    become(event);
    ref.notifier(sessionEpochProvider).state += 1;
    publishToken();
  };

  const check = (refusedToken?: string): SessionCheck | Promise<SessionCheck> => {
    const { session } = state;
    if (session === undefined) return readAndCheck(refusedToken);
    publishToken();
    if (!session) return signedOut;
    const window = ref.read(remoteConfigServiceProvider).getInt('token_refresh_time');
    const moment = { now: readServerNow(ref), clock: Date.now(), window };
    const left = Math.trunc((session.expiresAt.epochMilliseconds - moment.now) / 1000);
    appLogger.verbose(`Id token expires in ${left} seconds`);
    if (!needsRenewal({ ...state, session }, moment, refusedToken)) return { kind: 'kept' };
    renewing ??= renew(session);
    return renewing;
  };

  async function readAndCheck(refusedToken?: string): Promise<SessionCheck> {
    reading ??= read();
    return (await reading) ? check(refusedToken) : signedOut;
  }

  /** False when the store did not answer; the next check asks it again. */
  async function read(withinMs?: number): Promise<boolean> {
    const begun = epoch();
    try {
      const session = await store.read(withinMs);
      if (begun === epoch()) become({ type: 'read from the store', session });
      return true;
    } catch (error) {
      appLogger.error('parsing token failed', error);
      return begun !== epoch();
    } finally {
      if (begun === epoch()) reading = undefined;
    }
  }

  /** Fails as a session that is over only when the server has said so twice: it may be a moment behind. */
  async function fetchTokens({ refreshToken: token }: SignInUpUser): Promise<RefreshTokenResponse> {
    const operation = answeredBy(refreshToken, RefreshTokenResponse.read);
    const opts = RefreshTokenOpts({ refreshToken: token, deviceIdentifier: ref.read(deviceIdProvider) });
    let endings = 0;
    for (let failed = 1; ; failed += 1) {
      try {
        return await ref.read(apiProvider).send(operation, { opts }, { checkSession: false });
      } catch (failure) {
        if (saysSessionIsOver(failure)) endings += 1;
        if (endings === 2) throw failure;
        if (!isRefusal(failure) && !(failure instanceof UnauthorizedException)) throw failure;
        // The refusal was for the renewal. The request that waits for it must not show its words to the player.
        if (failed === RENEWALS_TRIED) throw new UnhandledException();
        await wait(retryDelay(failed));
      }
    }
  }

  /** Another window may have renewed the same session, which makes the tokens in here invalid. */
  async function renewedElsewhere({
    idToken,
    refreshToken,
  }: SignInUpUser): Promise<SignInUpUser | undefined> {
    const stored = await store.read().catch(() => null);
    return stored?.idToken === idToken && stored.refreshToken !== refreshToken ? stored : undefined;
  }

  async function renew(session: SignInUpUser): Promise<SessionCheck> {
    const begun = epoch();
    try {
      const tokens = await fetchTokens(session);
      if (begun !== epoch()) return signedOut;
      const event = { type: 'renewed', tokens, at: Date.now() } as const;
      // Stored before it is used: its first use makes the former refresh token invalid.
      const renewed = sessionAfter(state, event).session;
      if (renewed) await store.renew(renewed).catch(logFailure);
      if (begun !== epoch()) return signedOut;
      become(event);
      publishToken();
      appLogger.verbose('Id token refreshed');
      return { kind: 'renewed' };
    } catch (failure) {
      if (begun !== epoch()) return signedOut;
      logFailure(failure);
      if (!saysSessionIsOver(failure)) {
        // The request that gets this failure has not been sent yet, so nothing can have come of it.
        if (failure instanceof Failure) failure.outcomeUnknown = false;
        return { kind: 'outage', failure };
      }
      const newer = await renewedElsewhere(session);
      if (begun !== epoch()) return signedOut;
      if (!newer) {
        become({ type: 'renewal refused' });
        return { kind: 'refused' };
      }
      become({ type: 'read from the store', session: newer });
      publishToken();
      return { kind: 'renewed' };
    } finally {
      if (begun === epoch()) renewing = undefined;
    }
  }

  async function signOut(): Promise<void> {
    appLogger.info('Signing out');
    // Gone from memory at once, so that the next person's providers find nothing when they start anew.
    const forgotten = forgetPerson(ref);
    beginEpoch({ type: 'signed out' });
    const steps = {
      'forgetting the person': forgotten,
      'deleting the stored session': store.remove().catch(() => store.remove()),
    };
    await Promise.all(
      Object.entries(steps).map(([action, step]) => step.catch((error) => reportFailure(ref, action, error))),
    );
  }

  return {
    get session() {
      return state.session ?? null;
    },
    check,
    async load() {
      reading ??= read(LONGEST_TIMER_MS);
      await reading;
    },
    async refreshTokenIfNeeded() {
      await check();
    },
    async signIn(session) {
      beginEpoch({ type: 'signed in', session, at: Date.now() });
      await store.write(session).catch((error) => {
        appLogger.error('Update id token to local storage failed', error);
        ref.read(errorReporterProvider).record(error);
      });
    },
    signOut,
    async end(report) {
      if (!state.session) return;
      trackEvent(ref, 'loggedOutSession', report);
      const done = signOut();
      ref.notifier(lostSessionsProvider).state += 1;
      await done;
    },
  };
}

const logFailure = (error: unknown) => appLogger.error('Failed to resolve token for dozid auth', error);

export const sessionManagerProvider = provider('sessionManagerProvider', createSessionManager, {
  keepAlive: true,
  belongsTo: 'phone',
});
