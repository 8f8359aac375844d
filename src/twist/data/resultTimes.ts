import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import { list, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { readStoredRecord, storeRecord } from '../../services/storage/storedRecord.ts';
import { storageSlotOf } from './points.ts';

type ResultTime = RecordOf<typeof ResultTime>;
const ResultTime = record('ResultTime', () => ({
  round: whole,
  /** Tournament time in milliseconds. */
  knownAt: whole,
}));

const StoredResultTimes = record('StoredResultTimes', () => ({
  tournamentId: text,
  times: list(ResultTime),
}));

const keyOf = (id: string) => `liveTournamentResults ${storageSlotOf(id)}` as const;

/**
 * When the player's results came to this phone. Their films begin then, so they are stored: after a reload a film goes
 * on where it was.
 */
class ResultTimesNotifier extends Notifier<readonly ResultTime[], { readonly id: string }> {
  build(): readonly ResultTime[] {
    const stored = readStoredRecord(this.ref, keyOf(this.key.id), StoredResultTimes);
    return stored?.tournamentId === this.key.id ? stored.times : [];
  }

  /** Only the first time of a round counts. */
  note(round: number, knownAt: number): void {
    if (this.state.some((known) => known.round === round)) return;
    this.state = [...this.state, ResultTime({ round, knownAt })];
    const stored = StoredResultTimes({ tournamentId: this.key.id, times: this.state });
    storeRecord(this.ref, keyOf(this.key.id), StoredResultTimes, stored);
  }
}

export const resultTimesNotifierProvider = notifierFamily('resultTimesNotifierProvider', ResultTimesNotifier);
