import { apiProvider } from '../../api/client.ts';
import { failureText, MaintenanceException } from '../../api/failures.ts';
import { lastApiErrorProvider } from '../../api/lastApiError.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { withdrawMessage } from '../../ui/layers/messages.ts';
import { getLatestVersion } from '../../updates/operations.ts';
import { LONGEST_TIMER_MS } from '../../value/wait.ts';

/** A random delay, so that not all phones ask at the same moment. */
const MAX_RANDOM_DELAY_MS = 60_000;

/** Set while the server is closed for everybody. */
class OutageNotifier extends Notifier<MaintenanceException | null> {
  #isAsking = false;
  #timer: ReturnType<typeof setTimeout> | undefined;

  build(): MaintenanceException | null {
    this.ref.listen(lastApiErrorProvider, (failure) => this.#follow(failure));
    // The first requests may have failed before this was built.
    this.ref.afterBuild(() => this.#follow(this.ref.read(lastApiErrorProvider)));
    this.ref.onDispose(onReturn(this.ref, () => this.state && this.ask()));
    this.ref.onDispose(() => clearTimeout(this.#timer));
    return null;
  }

  /** Finds out whether the server is there again. Never fails. */
  async ask(): Promise<void> {
    if (this.#isAsking) return;
    this.#isAsking = true;
    const isCurrent = this.begin();
    const failure = await this.ref
      .read(apiProvider)
      .send(getLatestVersion, {}, { attempts: 1 })
      .then(
        () => null,
        (error: unknown) => error,
      );
    this.#isAsking = false;
    if (!isCurrent()) return;
    // Any other failure says nothing about the outage.
    if (failure === null) this.#become(null);
    else if (failure instanceof MaintenanceException) this.#become(failure);
  }

  /** A single request can be refused by mistake, so another one is sent before the app is covered. */
  #follow(failure: unknown): void {
    if (this.#isAsking) return;
    if (!(failure instanceof MaintenanceException)) this.#become(null);
    else if (this.state) this.#become(failure);
    else this.ask();
  }

  #become(outage: MaintenanceException | null): void {
    clearTimeout(this.#timer);
    this.state = outage;
    // The cover says it.
    if (outage) withdrawMessage(this.ref, failureText(outage, this.ref));
    if (outage?.retryAfter === undefined) return;
    const waitMs = outage.retryAfter * 1000 + Math.random() * MAX_RANDOM_DELAY_MS;
    this.#timer = setTimeout(() => this.ask(), Math.min(waitMs, LONGEST_TIMER_MS));
  }
}

export const outageProvider = notifierProvider('outageProvider', OutageNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
