import { apiProvider } from '../api/client.ts';
import { isRefusedWith, UserInCashBattleException, UserNotFoundException } from '../api/failures.ts';
import { sessionGateProvider } from '../api/sessionGate.ts';
import { Notifier } from '../container/notifier.ts';
import { notifierProvider, stateProvider } from '../container/providers.ts';
import { PlayerStanding, type SignedInUser, type TarvelinUser } from '../models/user.ts';
import { platformProvider } from '../platform/platform.ts';
import { analyticsServiceProvider } from '../services/analytics/analytics.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { appLogger } from '../services/log/log.ts';
import { hideWords } from '../services/log/redact.ts';
import { authTokenProvider } from '../services/session/authToken.ts';
import { playerIdProvider } from '../services/session/playerId.ts';
import { copy } from '../value/value.ts';
import { wait } from '../value/wait.ts';
import { CurrentUser, updateUserGameTitle } from './operations.ts';

/** The signed-in player's standing with the platform. It is read together with the user. */
export const playerStandingProvider = stateProvider('playerStandingProvider', () => PlayerStanding({}), {
  keepAlive: true,
});

/** The server may answer from a copy that is so far behind: it lacks the latest changes, or a new player. */
const BEHIND_FOR_MS = 10_000;
/** How often, and how far apart, it is asked for a player whom it does not know. */
const MOST_TRIES = 5;
const TRY_AGAIN_AFTER_MS = 1000;

/** The signed-in player, or null. */
class CurrentUserStateNotifier extends Notifier<TarvelinUser | null> {
  #loads = 0;
  #taken = 0;
  /** Changes from other answers, each with its time. */
  #told: readonly { readonly at: number; readonly changes: Partial<TarvelinUser> }[] = [];

  build(): TarvelinUser | null {
    return null;
  }

  /**
   * Reads the user again and returns the current one. Never throws: the last known user stays, unless the server no
   * longer knows them.
   */
  async loadCurrentUser(): Promise<TarvelinUser | null> {
    if (this.ref.read(authTokenProvider) === '') {
      appLogger.verbose('Current User token not found');
      this.state = null;
      return null;
    }
    this.#loads += 1;
    const load = this.#loads;
    // False after a sign-out or another sign-in.
    const isSameSession = this.begin(`load ${load}`);
    const askedAt = performance.now();
    try {
      const { user, standing } = await this.#ask(isSameSession);
      if (isSameSession() && load > this.#taken) {
        this.#taken = load;
        this.#told = this.#told.filter(({ at }) => at > askedAt - BEHIND_FOR_MS);
        this.#take(copy(user, Object.assign({}, ...this.#told.map(({ changes }) => changes))), standing);
      }
    } catch (error) {
      if (isSameSession()) await this.#handle(error);
    }
    return isSameSession() ? this.state : null;
  }

  /** Takes over changes of the same player from another answer. */
  change(changes: Partial<TarvelinUser>): void {
    if (!this.state) return;
    this.#told = [...this.#told, { at: performance.now(), changes }];
    this.state = copy(this.state, changes);
  }

  /**
   * Changes the player's game. The server refuses that during a contest for money. Never throws: the last known game
   * stays.
   */
  async updateGameTitle(gameTitleID: string): Promise<void> {
    if (!this.state) return;
    const isSameSession = this.begin('game title');
    try {
      const { gameTitle } = await this.ref.read(apiProvider).send(updateUserGameTitle, { gameTitleID });
      if (isSameSession()) this.change({ gameTitle });
    } catch (error) {
      if (isSameSession()) reportFailure(this.ref, 'updating user gameTitle', gameTitleFailure(error));
    }
  }

  async #ask(isSameSession: () => boolean): Promise<SignedInUser> {
    for (let tries = 1; ; tries += 1) {
      try {
        return await this.ref.read(apiProvider).send(CurrentUser, {});
      } catch (error) {
        if (!(error instanceof UserNotFoundException) || tries === MOST_TRIES) throw error;
        if (tries === 1) {
          const check = await this.ref.read(sessionGateProvider).check(this.ref.read(authTokenProvider));
          if (check.kind === 'outage') throw check.failure;
        }
        await wait(TRY_AGAIN_AFTER_MS);
        if (!isSameSession()) throw error;
      }
    }
  }

  #take(user: TarvelinUser, standing: PlayerStanding): void {
    if (this.state?.id !== user.id) appLogger.verbose(`loaded a new user: ${user.id}`);
    this.ref.notifier(playerStandingProvider).state = standing;
    this.ref.notifier(playerIdProvider).state = user.id;
    hideWords(user.username ?? '');
    this.state = user;
    const { crashReporter } = this.ref.read(platformProvider);
    crashReporter
      .setUserIdentifier(user.id)
      .catch((error) => reportFailure(this.ref, 'naming the user', error));
    this.ref.read(analyticsServiceProvider).setUser(user);
  }

  async #handle(error: unknown): Promise<void> {
    if (!(error instanceof UserNotFoundException)) {
      reportFailure(this.ref, 'getting tarvelin user', error);
      return;
    }
    this.state = null;
    await this.ref.read(sessionGateProvider).end({
      source: 'curr_user_load',
      reason: 'curr_user_not_found_and_firebase_user_exists',
    });
  }
}

const gameTitleFailure = (error: unknown): unknown =>
  isRefusedWith(error, 'isInTournament') ? new UserInCashBattleException() : error;

export const currentUserStateNotifierProvider = notifierProvider(
  'currentUserStateNotifierProvider',
  CurrentUserStateNotifier,
  { keepAlive: true },
);
