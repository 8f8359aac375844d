import { bindDevice, DeviceAuthException, isLockOffered } from '../../auth/device/deviceRule.ts';
import { fingerprintNotifierProvider } from '../../auth/device/fingerprint.ts';
import type { DeviceRefusal } from '../../auth/pages.ts';
import { sessionManagerProvider } from '../../auth/session/sessionManager.ts';
import { awaitedCodeProvider } from '../../auth/signIn/awaitedCode.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { TarvelinUser } from '../../models/user.ts';
import { findReferrer } from '../../referral/lookUpReferralCode.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { tryAgain } from '../../services/phone/tryAgain.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { sessionEpochProvider } from '../../services/session/sessionEpoch.ts';
import { preparePicture } from '../../ui/pictures/Picture.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { type StateOf, state } from '../../value/states.ts';
import { copy } from '../../value/value.ts';
import { loadAccountLock } from '../covers/loadAccountLock.ts';
import { loadScreen } from '../routing/screenLoader.ts';
import { splashLoadingNotifierProvider } from './splashLoading.ts';

/** The data on which the first screen depends. */
export const AppData = state('AppData', {
  currUser: null as TarvelinUser | null,
  refusal: null as DeviceRefusal | null,
});
export type AppData = StateOf<typeof AppData>;

/** Null when the service has failed, undefined while it has not answered. */
type Fingerprint = string | null | undefined;

/** The splash stays until the next screen has loaded. If that fails, the page itself says so. */
const codeOf = (screen: 'home' | 'signIn' | 'otp' | 'fingerPrintErrorScreen') =>
  loadScreen(screen).catch(() => {});

/** Loads what the first screen depends on. Null until everything has been loaded once. */
class AppDataLoaderNotifier extends Notifier<AppData | null> {
  #newest: Promise<void> | undefined;

  build(): AppData | null {
    appLogger.debug('AppDataLoaderNotifier build');
    // After a sign-in or sign-out, loads for the former player no longer count.
    this.ref.listen(sessionEpochProvider, () => this.begin());
    this.ref.listen(authTokenProvider, (token) => token === '' && this.#finish(AppData()));
    this.ref.listen(currentUserStateNotifierProvider, (user) => this.#follow(user));
    this.ref.afterBuild(() => this.loadAppData());
    return null;
  }

  /**
   * Loads everything and changes the state once, at the end. Only the newest load counts, and callers of older ones
   * wait for it.
   */
  loadAppData(): Promise<void> {
    const run: Promise<void> = this.#load(this.begin()).then(() =>
      run === this.#newest ? undefined : this.#newest,
    );
    this.#newest = run;
    return run;
  }

  async #load(isWanted: () => boolean): Promise<void> {
    appLogger.debug('AppDataLoader refresh');
    const fingerprint = this.#fingerprint();
    this.ref.notifier(awaitedCodeProvider).restore();
    await this.ref.read(sessionManagerProvider).refreshTokenIfNeeded();
    const data = await this.#gather(fingerprint, isWanted);
    if (isWanted()) this.#finish(data);
  }

  async #gather(fingerprint: Promise<Fingerprint>, isWanted: () => boolean): Promise<AppData> {
    const { ref } = this;
    if (ref.read(authTokenProvider) === '') {
      const awaited = ref.notifier(awaitedCodeProvider);
      await awaited.restore();
      const isAwaited = awaited.find() !== undefined;
      if (isAwaited) preparePicture('places/code.webp');
      await Promise.all([findReferrer(ref), codeOf(isAwaited ? 'otp' : 'signIn')]);
      return AppData();
    }
    const currUser = await this.#loadUser();
    if (!currUser) {
      appLogger.verbose('AppDataLoader currUser is null');
      return AppData();
    }
    const refusal = currUser.fingerprint ? await this.#checkDevice(fingerprint, isWanted) : null;
    // The account lock then covers home from its first frame on.
    if (!currUser.fingerprint && isLockOffered(ref))
      await Promise.all([fingerprint, loadAccountLock().catch(() => {})]);
    await codeOf('home');
    return AppData({ currUser, refusal });
  }

  /** Reads the player again, after a time without network or a tap on "Retry". The page stays the same. */
  async reloadCurrentUser(): Promise<void> {
    // Without a player, this device may not have been checked yet.
    if (!this.state?.currUser) return this.loadAppData();
    appLogger.debug('AppDataLoader refresh');
    await this.ref.read(sessionManagerProvider).refreshTokenIfNeeded();
    const currUser = await this.#loadUser();
    if (currUser && this.state) this.state = copy(this.state, { currUser });
  }

  #finish(data: AppData): void {
    // Only the first load has a splash screen.
    if (!this.state) this.ref.notifier(splashLoadingNotifierProvider).finishSplash();
    this.state = data;
  }

  /** Takes over changes of the same player, such as a new name. Another player comes with `loadAppData`. */
  #follow(user: TarvelinUser | null): void {
    if (user && this.state?.currUser?.id === user.id) this.state = copy(this.state, { currUser: user });
  }

  async #loadUser(): Promise<TarvelinUser | null> {
    const users = this.ref.notifier(currentUserStateNotifierProvider);
    const user = await users.loadCurrentUser();
    if (user || this.ref.read(authTokenProvider) === '') return user;
    return this.ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  }

  /** Asks the service again if the last attempt has failed, for instance without network. */
  async #fingerprint(): Promise<Fingerprint> {
    const device = this.ref.notifier(fingerprintNotifierProvider);
    const known = device.state.kind === 'withFingerPrint' ? device.state.fingerprint : undefined;
    return known === null ? (await device.fetchFingerprintIds())?.visitorId : device.getFingerprint();
  }

  /**
   * Returns why the server refuses this phone, or null. Without an answer the player is let in, and the check is made
   * again until there is one.
   */
  async #checkDevice(
    fingerprint: Promise<Fingerprint>,
    isWanted: () => boolean,
    failures = 0,
  ): Promise<DeviceRefusal | null> {
    const known = await fingerprint;
    if (!isWanted()) return null;
    if (known === undefined) {
      this.#checkLater(this.#lateFingerprint(), isWanted, failures);
      return null;
    }
    try {
      await bindDevice(this.ref, known);
    } catch (error) {
      if (error instanceof DeviceAuthException) return error.reason;
      if (!isWanted()) return null;
      reportFailure(this.ref, 'getting fingerPrint', error);
      this.#checkAgain(isWanted, failures + 1);
    }
    return null;
  }

  async #checkLater(
    fingerprint: Promise<Fingerprint>,
    isWanted: () => boolean,
    failures: number,
  ): Promise<void> {
    const refusal = await this.#checkDevice(fingerprint, isWanted, failures);
    if (!refusal) return;
    // The first screen may still be loading.
    await Promise.all([this.#newest, codeOf('fingerPrintErrorScreen')]);
    if (isWanted() && this.state) this.state = copy(this.state, { refusal });
  }

  #checkAgain(isWanted: () => boolean, failures: number): void {
    const again = () => {
      for (const stop of stops) stop();
      if (isWanted()) this.#checkLater(this.#fingerprint(), isWanted, failures);
    };
    const stops = [tryAgain(this.ref, failures, again), onCatchUp(this.ref, again)];
  }

  /** For a service that took too long to wait for. */
  #lateFingerprint(): Promise<Fingerprint> {
    return new Promise((resolve) =>
      this.ref.listen(fingerprintNotifierProvider, (device) => {
        if (device.kind === 'withFingerPrint') resolve(device.fingerprint);
      }),
    );
  }
}

export const appDataLoaderNotifierProvider = notifierProvider(
  'appDataLoaderNotifierProvider',
  AppDataLoaderNotifier,
  { keepAlive: true, belongsTo: 'phone' },
);
