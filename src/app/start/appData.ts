import { bindDevice, DeviceAuthException } from '../../auth/deviceRule.ts';
import { fingerprintNotifierProvider } from '../../auth/fingerprint.ts';
import type { DeviceRefusal } from '../../auth/pages.ts';
import { sessionManagerProvider } from '../../auth/sessionManager.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { TarvelinUser } from '../../models/user.ts';
import { findReferrer } from '../../referral/lookUpReferralCode.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { type StateOf, state } from '../../value/states.ts';
import { copy } from '../../value/value.ts';
import { loadScreen } from '../routing/screenLoader.ts';
import { splashLoadingNotifierProvider } from './splashLoading.ts';

/** What decides on the first screen. */
export const AppData = state('AppData', {
  currUser: null as TarvelinUser | null,
  refusal: null as DeviceRefusal | null,
});
export type AppData = StateOf<typeof AppData>;

/** The splash stays until the next screen can be drawn. When its code does not come, the page itself says so. */
const codeOf = (screen: 'home' | 'signIn') => loadScreen(screen).catch(() => {});

/** Gathers what the first screen hangs on. Null until everything has been loaded once. */
class AppDataLoaderNotifier extends Notifier<AppData | null> {
  /** Until then the check of this device may still be owed, so a retry does everything again. */
  #hasHadUser = false;
  #latest: Promise<void> | undefined;

  build(): AppData | null {
    appLogger.debug('AppDataLoaderNotifier build');
    this.ref.listen(authTokenProvider, (token) => token === '' && this.clear());
    this.ref.listen(currentUserStateNotifierProvider, (user) => this.#follow(user));
    this.ref.afterBuild(() => this.loadAppData());
    return null;
  }

  /** Everything, in one step: the state changes once, at the end. A newer load takes over from an older one. */
  async loadAppData(): Promise<void> {
    this.#latest = this.#load();
    let run: Promise<void> | undefined;
    while (run !== this.#latest) {
      run = this.#latest;
      await run;
    }
  }

  async #load(): Promise<void> {
    appLogger.debug('AppDataLoader refresh');
    const { ref } = this;
    const isNewest = this.begin();
    const fingerprint = this.#fingerprint();
    await ref.read(sessionManagerProvider).refreshTokenIfNeeded();
    const epoch = ref.read(sessionEpochProvider);
    const isWanted = () => isNewest() && epoch === ref.read(sessionEpochProvider);

    if (ref.read(authTokenProvider) === '') {
      await Promise.all([findReferrer(ref), codeOf('signIn')]);
      if (isWanted()) this.#finish(AppData());
      return;
    }
    const currUser = await this.#loadUser();
    if (!isWanted()) return;
    if (!currUser) {
      appLogger.verbose('AppDataLoader currUser is null');
      this.#finish(AppData());
      return;
    }
    const refusal = currUser.fingerprint ? await this.#checkDevice(fingerprint, isWanted) : null;
    await codeOf('home');
    if (!isWanted()) return;
    this.#hasHadUser = true;
    this.#finish(AppData({ currUser, refusal }));
  }

  /** After a pause without network, and for whoever taps "Retry". The page stays where it is. */
  async reloadCurrentUser(): Promise<void> {
    if (!this.#hasHadUser) return this.loadAppData();
    appLogger.debug('AppDataLoader refresh');
    await this.ref.read(sessionManagerProvider).refreshTokenIfNeeded();
    const currUser = await this.#loadUser();
    if (currUser && this.state) this.state = copy(this.state, { currUser });
  }

  clear(): void {
    this.#hasHadUser = false;
    this.#finish(AppData());
  }

  #finish(data: AppData): void {
    // Later loads have no splash screen.
    if (!this.state) this.ref.notifier(splashLoadingNotifierProvider).finishSplash();
    this.state = data;
  }

  /** A name or a picture that has changed counts here too. Another player comes with `loadAppData`. */
  #follow(user: TarvelinUser | null): void {
    if (user && this.state?.currUser?.id === user.id) this.state = copy(this.state, { currUser: user });
  }

  async #loadUser(): Promise<TarvelinUser | null> {
    const users = this.ref.notifier(currentUserStateNotifierProvider);
    const user = await users.loadCurrentUser();
    if (user || this.ref.read(authTokenProvider) === '') return user;
    return this.ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  }

  /** Asks again when the last attempt has failed, for instance without network. */
  async #fingerprint(): Promise<string | null | undefined> {
    const device = this.ref.notifier(fingerprintNotifierProvider);
    const known = device.state.kind === 'withFingerPrint' ? device.state.fingerprint : undefined;
    return known === null ? (await device.fetchFingerprintIds())?.visitorId : device.getFingerprint();
  }

  /** Why the backend refuses this phone, if it does. */
  async #checkDevice(
    fingerprint: Promise<string | null | undefined>,
    isWanted: () => boolean,
  ): Promise<DeviceRefusal | null> {
    const known = await fingerprint;
    if (!isWanted()) return null;
    if (known === undefined) {
      this.#checkLater(isWanted);
      return null;
    }
    try {
      await bindDevice(this.ref, known);
    } catch (error) {
      if (error instanceof DeviceAuthException) return error.reason;
      if (isWanted()) reportFailure(this.ref, 'getting fingerPrint', error);
    }
    return null;
  }

  /** The service was silent for too long to wait for it. */
  #checkLater(isWanted: () => boolean): void {
    let isOwed = true;
    this.ref.listen(fingerprintNotifierProvider, async (device) => {
      if (device.kind !== 'withFingerPrint' || !isOwed || !isWanted()) return;
      isOwed = false;
      const refusal = await this.#checkDevice(Promise.resolve(device.fingerprint), isWanted);
      if (refusal && isWanted() && this.state) this.state = copy(this.state, { refusal });
    });
  }
}

export const appDataLoaderNotifierProvider = notifierProvider(
  'appDataLoaderNotifierProvider',
  AppDataLoaderNotifier,
  { keepAlive: true, belongsTo: 'phone' },
);
