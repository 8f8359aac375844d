/*
 * Downloads an Android package through the platform's updater and publishes the progress as one
 * state. `start` works out the address of the newest version and `install` takes a given one; both
 * pass through `#load`, which turns the platform's events into states, and `#end`, which frees the
 * state again and reports a failure. `begin` gives each run a check that fails once a later run or
 * `reset` has begun, so late events and answers change nothing.
 */
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { AppUpdateEvent } from '../../platform/appUpdate.ts';
import { platformProvider } from '../../platform/platform.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { DOWNLOAD_HOST, LINK_HOST } from '../../services/config/hosts.ts';
import { type TextKey, textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { appLogger } from '../../services/log/log.ts';
import { openPerfTiming } from '../../services/log/perfTiming.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { packageAddress } from '../rules/packageAddress.ts';
import { latestVersionProvider, minimumBuildProvider } from './latestVersion.ts';

interface AppDownload {
  /** "busy": requested, but not started yet. */
  readonly phase: 'free' | 'busy' | 'downloading' | 'installing';
  readonly percent: number;
}

type EventKind = AppUpdateEvent['kind'];
type Failed = Exclude<EventKind, 'DOWNLOADING' | 'INSTALLING'>;
/** Undefined when the player has declined. "left" when another download has replaced it. */
type Ending = Failed | 'left' | undefined;

const FREE: AppDownload = { phase: 'free', percent: 0 };
const BUSY: AppDownload = { phase: 'busy', percent: 0 };

/** The newest version, until the configuration names another address. */
const USUAL_PACKAGE = `${DOWNLOAD_HOST ?? `https://${LINK_HOST}/`}Tarvelin.apk`;

/** The package of a single version may be missing. The one with the fixed name always exists. */
const MISSING_FILE_ERRORS: readonly Ending[] = ['DOWNLOAD_ERROR', 'INTERNAL_ERROR'];

const messageFor = (failure: Failed): TextKey =>
  failure === 'PERMISSION_NOT_GRANTED_ERROR' ? 'updates.noPermission' : 'updates.failed';

/** Downloads a version of the app and hands it to the phone's installer. */
class AppDownloadNotifier extends Notifier<AppDownload> {
  build(): AppDownload {
    return FREE;
  }

  /** The newest version. */
  async start(): Promise<void> {
    if (this.state.phase !== 'free') return;
    // Set before the first await, so a second tap finds the phase taken and returns.
    this.state = BUSY;
    const isWanted = this.begin();
    const plain = this.ref.read(remoteConfigServiceProvider).getString('apk_download_url') || USUAL_PACKAGE;
    // With build 7, "Tarvelin.apk" in the address becomes "Tarvelin-v7.apk". Without a known
    // build, or when a configured address lacks that name, `own` equals `plain` and there is no
    // second attempt.
    const own = packageAddress(plain, await this.#newestBuild());
    // A `reset` during the question has already freed the state, so nothing may be loaded now.
    if (!isWanted()) return;
    const failure = await this.#load(own);
    const isElsewhere = own !== plain && MISSING_FILE_ERRORS.includes(failure);
    this.#end(isElsewhere ? await this.#load(plain, `${own} with fallback`) : failure);
  }

  /** A certain package, for staff. */
  async install(address: string): Promise<void> {
    if (this.state.phase !== 'free') return;
    this.state = BUSY;
    this.#end(await this.#load(address));
  }

  /** For phones that do not report whether the player has installed it. */
  reset(): void {
    this.begin();
    this.state = FREE;
  }

  /**
   * When the server does not answer, the lowest accepted build is the next best choice. It is
   * infinite if the refusal named none, and then the last known version counts, which may be
   * undefined too.
   */
  async #newestBuild(): Promise<number | undefined> {
    try {
      return (await this.ref.notifier(latestVersionProvider).load()).version;
    } catch (error) {
      reportFailure(this.ref, 'asking for the latest version', error);
      const minimum = this.ref.read(minimumBuildProvider);
      const known = this.ref.read(latestVersionProvider)?.version;
      return minimum !== undefined && Number.isFinite(minimum) ? minimum : known;
    }
  }

  async #load(address: string, logged = address): Promise<Ending> {
    // An address that cannot be parsed ends here as well. This result is not among the missing
    // file errors, so `start` tries no other address after it.
    if (URL.parse(address)?.protocol !== 'https:') return 'CHECKSUM_ERROR';
    appLogger.debug(`Updating to link ${logged}`);
    const isWanted = this.begin();
    const stopTiming = openPerfTiming(this.ref, 'otaUpdate');
    let failure: Failed | undefined;
    const take = ({ kind, value }: AppUpdateEvent) => {
      if (!isWanted()) return;
      // A value that is missing or not a number counts as 0 percent.
      if (kind === 'DOWNLOADING') this.state = { phase: 'downloading', percent: Number(value) || 0 };
      else if (kind === 'INSTALLING') {
        stopTiming();
        this.state = { phase: 'installing', percent: 100 };
      } else failure = kind;
    };
    try {
      // Failures that arrive as events are kept in `failure` until this settles; a rejection
      // counts as one too.
      await this.ref.read(platformProvider).appUpdate.execute(address, take);
    } catch (error) {
      reportFailure(this.ref, 'updating the app', error);
      failure = 'INTERNAL_ERROR';
    }
    stopTiming(failure);
    return isWanted() ? failure : 'left';
  }

  #end(failure: Ending): void {
    // The state now belongs to whatever has replaced this download, so it must not be freed here.
    if (failure === 'left') return;
    this.state = FREE;
    if (failure) showMessage(this.ref, this.ref.read(textsProvider)(messageFor(failure)));
  }
}

export const appDownloadProvider = notifierProvider('appDownloadProvider', AppDownloadNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
