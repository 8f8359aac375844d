import { apiProvider } from '../../api/client.ts';
import { ANSWER_WITHIN_MS, journalProvider } from '../../api/journal.ts';
import {
  isLeftOpen,
  type OnceOptions,
  type Outcome,
  outcomeOfEarlier,
  sendOnce,
  underWayProvider,
} from '../../api/sendOnce.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { tellOfDeposit } from '../../ticket/tellOfDeposit.ts';
import { showMessage, withdrawMessage } from '../../ui/layers/messages.ts';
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

/** The drawer of a show, for the payment machine. */
export const payerOf = ({ tournamentID, configID }: ShowKey): string => `show ${tournamentID ?? configID}`;

interface ShowJoin {
  readonly isJoining: boolean;
  /** The tournament that the player is in now. */
  readonly joinedId?: string;
  /** Why the player is not in. */
  readonly reason?: string;
  /** Nobody could find out yet whether the player is in. */
  readonly isUnclear?: boolean;
}

/** Whether it is certain that the player has no place. */
export const isOut = ({ isJoining, joinedId, isUnclear }: ShowJoin): boolean =>
  !isJoining && !joinedId && !isUnclear;

/** What the phone calls the joining of a show. */
const joiningOf = ({ tournamentID, configID }: ShowKey): string =>
  `joining a live tournament ${tournamentID ?? configID}`;

/** Whoever is in the lobby has joined, so that there is nothing left to find out. */
export const forgetEarlierJoin = (ref: Reader, show: OpenShow): void =>
  ref.read(journalProvider).close(joiningOf(showKey(show)));

class JoinShowNotifier extends Notifier<ShowJoin, ShowKey> {
  /** What an earlier run of the app has sent is under way until `lookOn` has found out what came of it. */
  build(): ShowJoin {
    return { isJoining: isLeftOpen(this.ref, joiningOf(this.key)) };
  }

  /** Takes the fee and a place, once. `formerId` is what the player's document names before. */
  async join(formerId: string | undefined): Promise<void> {
    if (this.state.isJoining || this.state.isUnclear) return this.lookOn(formerId);
    this.state = { isJoining: true };
    await this.#follow(formerId, (once) => sendOnce(this.ref, once));
  }

  /** Goes on until somebody can tell what came of a join that is unclear or was left open. Sends nothing. */
  async lookOn(formerId: string | undefined): Promise<void> {
    const { isJoining, isUnclear = false } = this.state;
    const name = joiningOf(this.key);
    if (!(isJoining || isUnclear) || this.ref.read(underWayProvider).has(name)) return;
    const { since = 0 } = this.ref.read(journalProvider).find(name) ?? {};
    // By then nobody waits for one that was left open.
    const isLongAgo = !isUnclear && Date.now() > since + ANSWER_WITHIN_MS + NAMED_WITHIN_MS;
    await this.#follow(formerId, (once) =>
      outcomeOfEarlier(this.ref, { ...once, insists: isUnclear, ...(isLongAgo && { notDone: '' }) }),
    );
  }

  async #follow(
    formerId: string | undefined,
    outcomeOf: (once: OnceOptions & { readonly keptAs: string }) => Promise<Outcome>,
  ): Promise<void> {
    const say = this.ref.read(textsProvider);
    const release = this.hold();
    this.ref.onDispose(release);
    const isCurrent = this.begin();
    let joinedId: string | undefined;
    const outcome = await outcomeOf({
      action: 'joining a live tournament',
      keptAs: joiningOf(this.key),
      send: async () => {
        joinedId = await this.ref.read(apiProvider).send(joinTwistTournament, this.key);
      },
      hasHappened: async () => {
        const id = await readOwnId(this.ref, this.key);
        if (id && id !== formerId) joinedId = id;
        return joinedId !== undefined;
      },
      lookForMs: NAMED_WITHIN_MS,
      notDone: say('joinDrawer.notIn'),
      unclear: say('joinDrawer.unclear'),
    });
    // Another player may have signed in by then.
    if (!isCurrent()) return;
    const reason = outcome.kind === 'done' ? '' : outcome.reason;
    const isUnclear = outcome.kind === 'unclear';
    this.state = {
      isJoining: false,
      ...(joinedId ? { joinedId } : isUnclear ? { isUnclear } : reason && { reason }),
    };
    withdrawMessage(this.ref, say('joinDrawer.unclear'));
    if (joinedId) this.ref.notifier(depositsOnTheirWayProvider).noteFee();
    else showMessage(this.ref, reason);
    if (isOut(this.state)) tellOfDeposit(this.ref, payerOf(this.key));
    this.lookOn(formerId);
    await wait(TELL_OF_MONEY_AFTER_MS);
    moneyHasMoved(this.ref);
    release();
  }
}

/** Joins a show, and says whether that is under way or why it has failed. */
export const joinShowNotifierProvider = notifierFamily('joinShowNotifierProvider', JoinShowNotifier);
