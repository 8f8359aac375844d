import { apiProvider } from '../../api/client.ts';
import { type Outcome, sendOnce } from '../../api/sendOnce.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { wait } from '../../value/wait.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { depositsOnTheirWayProvider } from '../../wallet/payment/depositsOnTheirWay.ts';
import { joinTwistTournament } from '../operations.ts';
import { FirestoreUserDoc, userPath } from '../records.ts';
import { type OpenShow, showFacts } from '../rules/openShows.ts';
import { twistDatabaseProvider } from './database.ts';

/** The player's document names a joined tournament after this time at the latest. */
export const NAMED_WITHIN_MS = 10_000;

/** Home and the wallet reload a lot after that, so the lobby is painted first. */
const TELL_OF_MONEY_AFTER_MS = 300;

/** A mega show is joined by its id. For a quick one the server finds or opens a tournament of its configuration. */
export interface ShowKey {
  readonly tournamentID?: string;
  readonly configID?: string;
}

export function showKey(show: OpenShow): ShowKey {
  const { id, configId, isScheduled } = showFacts(show);
  return isScheduled && id ? { tournamentID: id } : { configID: configId };
}

/** The tournament of this kind that the player's document names now. */
export async function readOwnId(ref: Reader, { tournamentID }: ShowKey): Promise<string | null> {
  const userId = ref.read(currentUserStateNotifierProvider)?.id ?? '';
  const own = await ref.read(twistDatabaseProvider).readDocument(userPath(userId));
  const { instantTournamentId, scheduledTournamentId } = FirestoreUserDoc.read(own ?? {});
  return tournamentID ? scheduledTournamentId : instantTournamentId;
}

interface ShowJoin {
  readonly isJoining: boolean;
  /** The tournament that the player is in now. */
  readonly joinedId?: string;
  /** Why the player is not in. */
  readonly reason?: string;
  /** Nobody could find out whether the player is in. */
  readonly isUnclear?: boolean;
}

/** Whether it is certain that the player has no place. */
export const isOut = ({ isJoining, joinedId, isUnclear }: ShowJoin): boolean =>
  !isJoining && !joinedId && !isUnclear;

class JoinShowNotifier extends Notifier<ShowJoin, ShowKey> {
  build(): ShowJoin {
    return { isJoining: false };
  }

  /**
   * Takes the fee and a place, once. `formerId` is what the player's document names before. Resolves to how it has
   * ended.
   */
  async join(formerId: string | undefined): Promise<ShowJoin> {
    if (this.state.isJoining) return this.state;
    this.state = { isJoining: true };
    const release = this.hold();
    let joinedId: string | undefined;
    const outcome: Outcome = await sendOnce(this.ref, {
      action: 'joining a live tournament',
      keptAs: `joining a live tournament ${this.key.tournamentID ?? this.key.configID}`,
      send: async () => {
        joinedId = await this.ref.read(apiProvider).send(joinTwistTournament, this.key);
      },
      hasHappened: async () => {
        const id = await readOwnId(this.ref, this.key);
        if (id && id !== formerId) joinedId = id;
        return joinedId !== undefined;
      },
      lookForMs: NAMED_WITHIN_MS,
      notDone: this.ref.read(textsProvider)('joinDrawer.notIn'),
      unclear: this.ref.read(textsProvider)('joinDrawer.unclear'),
    });
    const end: ShowJoin =
      outcome.kind === 'done' && joinedId
        ? { isJoining: false, joinedId }
        : {
            isJoining: false,
            ...('reason' in outcome && { reason: outcome.reason }),
            ...(outcome.kind === 'unclear' && { isUnclear: true }),
          };
    this.state = end;
    if (joinedId) this.ref.notifier(depositsOnTheirWayProvider).noteFee();
    await wait(TELL_OF_MONEY_AFTER_MS);
    moneyHasMoved(this.ref);
    release();
    return end;
  }
}

/** Joins a show, and says whether that is under way or why it has failed. */
export const joinShowNotifierProvider = notifierFamily('joinShowNotifierProvider', JoinShowNotifier);
