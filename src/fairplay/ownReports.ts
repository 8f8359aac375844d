import { apiProvider } from '../api/client.ts';
import { Notifier } from '../container/notifier.ts';
import { notifierFamily } from '../container/providers.ts';
import type { ReviewCaseVerdictEnum } from '../models/reports.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../services/storage/preferences.ts';
import { getUserReportsWithReviewCase } from './operations.ts';
import { reviewNewsNotifierProvider } from './reviewNews.ts';

/** Whom the player has reported in a contest, by user id, with the team's verdict once there is one. */
type OwnReports = Readonly<Record<string, ReviewCaseVerdictEnum | null>>;

const MARKER = 'reportedUser-';

class OwnReportsNotifier extends Notifier<OwnReports, { readonly contestId: string }> {
  #isAsked = false;
  /** Reported from here. An answer that was on its way, or a server that is a moment behind, does not know of them. */
  #added: OwnReports = {};

  /** What this phone remembers, until the server has been asked. */
  build(): OwnReports {
    const { contestId } = this.key;
    this.ref.listen(reviewNewsNotifierProvider({ contestId }), () => {
      if (this.#isAsked) this.refresh();
    });
    const preferences = this.ref.read(preferencesServiceProvider);
    const marked = preferences.keysFrom(MARKER).filter((key) => preferences.getString(key) === contestId);
    return Object.fromEntries(marked.map((key) => [key.slice(MARKER.length), null]));
  }

  /** Never fails: what is known stays. */
  async refresh(): Promise<void> {
    this.#isAsked = true;
    const isNewest = this.begin();
    try {
      const reports = await this.read();
      if (isNewest()) this.state = { ...this.#added, ...reports };
    } catch (error) {
      reportFailure(this.ref, 'reading own reports', error);
    }
  }

  async read(): Promise<OwnReports> {
    const variables = { cashBattleId: this.key.contestId };
    const reports = await this.ref
      .read(apiProvider)
      .send(getUserReportsWithReviewCase, variables, { afterNews: true });
    return Object.fromEntries(
      reports.map(({ reportedId, possibleReviewCase }) => [reportedId, possibleReviewCase?.verdict ?? null]),
    );
  }

  add(userId: string): void {
    this.#added = { ...this.#added, [userId]: null };
    this.state = { ...this.state, [userId]: null };
    this.ref.read(preferencesServiceProvider).set(`${MARKER}${userId}`, this.key.contestId);
  }
}

export const ownReportsNotifierProvider = notifierFamily('ownReportsNotifierProvider', OwnReportsNotifier);
