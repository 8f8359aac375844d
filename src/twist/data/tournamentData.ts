import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { StoredDocument } from '../../platform/documents.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { throttle } from '../../value/throttle.ts';
import { equals } from '../../value/value.ts';
import { boardPath, TwistTournament, tournamentPath } from '../records.ts';
import { type Board, type Entry, rankBoard, readEntries } from '../rules/board.ts';
import { twistDatabaseProvider } from './database.ts';

/**
 * The points of a hundred players change all the time. Ranking them at each change would slow down the player's
 * answers.
 */
const RANK_EVERY_MS = 500;

interface TournamentData {
  /** Undefined until it is known, null when there is no such tournament. */
  readonly tournament: TwistTournament | null | undefined;
  /** One for each round. Undefined until all are there. */
  readonly boards: readonly Board[] | undefined;
  /** Why the first load has failed. */
  readonly error?: unknown;
}

/** A tournament and its boards, as the documents have them. What cannot be read leaves the last good state. */
class TournamentDataNotifier extends Notifier<TournamentData, { readonly id: string }> {
  #entries: (readonly Entry[] | undefined)[] = [];
  #stopBoards: (() => void)[] = [];
  #hasReported = false;

  build(): TournamentData {
    const { id } = this.key;
    this.#entries = [];
    this.ref.onDispose(() => this.#leaveBoards());
    this.ref.onDispose(
      this.ref.read(twistDatabaseProvider).watchDocument(
        tournamentPath(id),
        (data) => {
          try {
            this.#take(data && TwistTournament.read({ ...data, id }));
          } catch (error) {
            this.#fail(error);
          }
        },
        (error) => this.#fail(error),
      ),
    );
    return { tournament: undefined, boards: undefined };
  }

  #take(tournament: TwistTournament | null): void {
    const { boards, error } = this.state;
    const [before, rounds] = [this.state.tournament?.config.rounds, tournament?.config.rounds];
    if (tournament && rounds?.length !== this.#entries.length) this.#followBoards(tournament);
    // The error stays: the subscription of a failed board has ended.
    this.state =
      rounds?.length === before?.length ? { tournament, boards, error } : { tournament, boards: undefined };
    if (!equals(before, rounds)) this.#rank();
  }

  #followBoards({ config }: TwistTournament): void {
    this.#leaveBoards();
    this.#entries = config.rounds.map(() => undefined);
    this.#stopBoards = config.rounds.map((_, index) => {
      const board = throttle(RANK_EVERY_MS, (documents: readonly StoredDocument[]) => {
        const former = this.#entries[index] ?? [];
        this.#entries[index] = readEntries(documents, former, (error) => this.#report(error));
        this.#rank(index);
      });
      const path = boardPath(this.key.id, index + 1);
      const stop = this.ref
        .read(twistDatabaseProvider)
        .watchCollection(path, [], board.give, (error) => this.#fail(error));
      return () => {
        stop();
        board.stop();
      };
    });
  }

  #leaveBoards(): void {
    for (const stop of this.#stopBoards) stop();
    this.#stopBoards = [];
  }

  /** Ranks the board of a round, or all. */
  #rank(only?: number): void {
    const { tournament, boards } = this.state;
    if (!tournament || !this.#entries.every((entries) => entries !== undefined)) return;
    const ranked = tournament.config.rounds.map((round, index) =>
      boards?.[index] && only !== undefined && only !== index
        ? boards[index]
        : rankBoard(this.#entries[index]!, round),
    );
    this.state = { tournament, boards: ranked };
  }

  #report(error: unknown): void {
    if (!this.#hasReported) reportFailure(this.ref, 'reading a live tournament', error);
    this.#hasReported = true;
  }

  #fail(error: unknown): void {
    this.#report(error);
    if (!this.state.boards) this.state = { ...this.state, error };
  }
}

export const tournamentDataNotifierProvider = notifierFamily(
  'tournamentDataNotifierProvider',
  TournamentDataNotifier,
);
