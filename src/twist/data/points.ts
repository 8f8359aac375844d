import { apiProvider } from '../../api/client.ts';
import { isRefusal, isRefusedWith } from '../../api/failures.ts';
import { type EffectsOf, MachineNotifier } from '../../api/machine.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { UpdateScoreOpts } from '../../models/inputs.ts';
import { text } from '../../models/kit/kinds.ts';
import { record } from '../../models/kit/record.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { isOnlineProvider } from '../../services/phone/connectivity.ts';
import { readStoredRecord, storeRecord } from '../../services/storage/storedRecord.ts';
import { readServerNow } from '../../services/time/clock.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { checksum } from '../../value/checksum.ts';
import { wait } from '../../value/wait.ts';
import { microsOf } from '../micros.ts';
import { updateTournamentScore } from '../operations.ts';
import { rowOf } from '../rules/board.ts';
import {
  RESEND_AFTER_MS,
  type ScoreChange,
  StoredUploads,
  type UploadEffect,
  type UploadEvent,
  type Uploads,
  uploadMachine,
} from '../rules/uploadMachine.ts';
import { playTimes, tournamentTime } from '../rules/whereIs.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

/** The phone keeps the points of so many tournaments at most; later ones overwrite them. A player may be in two at once. */
const STORED_TOURNAMENTS = 16;
export const storageSlotOf = (id: string): number => checksum(id) % STORED_TOURNAMENTS;

/** Each window has a key of its own: two of them may play the same round. */
const keyOf = (ref: Reader, id: string) =>
  `liveTournamentPoints${ref.read(platformProvider).windows.ownName} ${storageSlotOf(id)}` as const;

const StoredPoints = record('StoredPoints', () => ({
  userId: text,
  tournamentId: text,
  uploads: StoredUploads,
}));

class PointsNotifier extends MachineNotifier<Uploads, UploadEvent, UploadEffect, { readonly id: string }> {
  protected readonly machine = uploadMachine;
  #stored: Promise<void> = Promise.resolve();

  protected readonly effects: EffectsOf<UploadEvent, UploadEffect> = {
    store: () => {
      const points = { ...this.#owner(), uploads: this.state };
      this.#stored = this.#stored.then(() =>
        storeRecord(this.ref, keyOf(this.ref, this.key.id), StoredPoints, StoredPoints(points)),
      );
    },
    send: async ({ upload }) => {
      await this.#stored;
      // Lets the answer be painted first: starting a request takes as long as showing the next puzzle.
      await wait(0);
      // Any answer counts, also one that comes after the upload was sent again.
      this.#send(upload);
      await wait(RESEND_AFTER_MS);
      if (!this.state.sent.some(({ at }) => at === upload.at)) return;
      return this.#isClosed(upload) ? { kind: 'closed', round: upload.round } : { kind: 'waited' };
    },
  };

  override build(): Uploads {
    // A page that is opened by a link may be there before the player is known.
    this.ref.watch(currentUserStateNotifierProvider, (user) => user?.id);
    // What is still to be sent needs the tournament's times, also when its page is closed.
    this.ref.listen(tournamentDataNotifierProvider(this.key), () => {});
    this.ref.listen(isOnlineProvider, ({ data: isOnline }, { data: wasOnline }) => {
      if (isOnline && wasOnline === false) this.dispatch({ kind: 'online' });
    });
    const initial = super.build();
    const stored = readStoredRecord(this.ref, keyOf(this.ref, this.key.id), StoredPoints);
    const { userId, tournamentId } = this.#owner();
    if (stored?.userId !== userId || stored.tournamentId !== tournamentId) return initial;
    this.ref.afterBuild(() => this.dispatch({ kind: 'restored' }));
    return stored.uploads;
  }

  /** `atMs`: when the finger came down, in tournament time. `puzzles`: so many of the round have been seen. */
  score(round: number, points: number, atMs: number, puzzles: number): void {
    const { boards } = this.ref.read(tournamentDataNotifierProvider(this.key));
    const row = rowOf(boards?.[round - 1], this.#owner().userId);
    this.dispatch({ kind: 'scored', change: { round, points, at: microsOf(atMs) }, puzzles, row });
  }

  /** So many puzzles of the round have been seen. */
  show(round: number, puzzles: number): void {
    this.dispatch({ kind: 'shown', round, puzzles });
  }

  #isClosed({ round }: ScoreChange): boolean {
    const { tournament } = this.ref.read(tournamentDataNotifierProvider(this.key));
    if (!tournament) return tournament === null;
    const times = playTimes(tournament, round);
    return !times || tournamentTime(tournament, readServerNow(this.ref)) >= times.closesAt;
  }

  #owner() {
    return { userId: this.ref.read(currentUserStateNotifierProvider)?.id ?? '', tournamentId: this.key.id };
  }

  async #send({ round, points, at }: ScoreChange): Promise<void> {
    const opts = UpdateScoreOpts({
      tournamentID: this.key.id,
      increment: points,
      updatedAt: new Temporal.ZonedDateTime(BigInt(at) * 1000n, 'UTC'),
      round,
    });
    try {
      const isCounted = await this.ref
        .read(apiProvider)
        .send(updateTournamentScore, { opts }, { attempts: 1 });
      this.dispatch({ kind: isCounted ? 'counted' : 'refused', at });
    } catch (error) {
      if (isRefusedWith(error, 'isPlayedElsewhere')) return this.dispatch({ kind: 'playedElsewhere', at });
      // Any other failure may be over soon. The machine sends the upload again until the board closes.
      if (isRefusal(error)) reportFailure(this.ref, 'uploading points', error);
    }
  }
}

/** The player's points in a tournament that the board may not show yet. */
export const pointsNotifierProvider = notifierFamily('pointsNotifierProvider', PointsNotifier);
