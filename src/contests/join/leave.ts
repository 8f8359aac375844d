import { apiProvider } from '../../api/client.ts';
import { isLeftOpen, outcomeOfEarlier, sendOnce } from '../../api/sendOnce.ts';
import { type EffectsOf, MachineNotifier } from '../../container/machine.ts';
import { notifierFamily } from '../../container/providers.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { type Contest, withAnswer } from '../contest.ts';
import { contestNewsProvider, newestContestProvider, withNews } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { leaveCashBattle } from '../operations.ts';
import { type LeaveEffect, type LeaveEvent, type LeaveFlow, leaveMachine } from './leaveMachine.ts';

interface ContestId {
  readonly id: string;
}

class LeaveNotifier extends MachineNotifier<LeaveFlow, LeaveEvent, LeaveEffect, ContestId> {
  protected readonly machine = leaveMachine;
  protected readonly effects: EffectsOf<LeaveEvent, LeaveEffect> = {
    send: async () => ({ kind: 'ended', outcome: await sendOnce(this.ref, this.#once) }),
    findEarlier: async () => ({ kind: 'ended', outcome: await outcomeOfEarlier(this.ref, this.#once) }),
    forgetPlace: ({ contest }) => {
      // It may have moved on since he left.
      const latest = withNews(contest, this.ref.read(newestContestProvider({ id: contest.id })));
      this.ref.read(contestNewsProvider).take(withAnswer(latest, { currentUser: null }));
    },
    showReason: ({ reason }) => showMessage(this.ref, reason),
    moneyHasMoved: () => moneyHasMoved(this.ref),
  };

  override build(): LeaveFlow {
    const first = super.build();
    if (isLeftOpen(this.ref, this.#once.keptAs)) {
      this.ref.afterBuild(() => this.dispatch({ kind: 'leftOpen' }));
    }
    return first;
  }

  /** Gives up the player's place and gets the fee back. Whoever is still in reads why. */
  leave(contest: Contest): void {
    this.dispatch({ kind: 'started', contest });
  }

  get #once() {
    const { id } = this.key;
    const say = this.ref.read(textsProvider);
    return {
      action: 'leaving a contest',
      keptAs: `leaving ${id}`,
      send: () => this.ref.read(apiProvider).send(leaveCashBattle, { cashBattleID: id }),
      hasHappened: async () => !(await this.ref.read(contestRepositoryProvider).getCashBattle(id, 1)).entry,
      notDone: say('leaveContest.notLeft'),
      unclear: say('leaveContest.unclear'),
    };
  }
}

/** The player's way out of one contest. */
export const leaveNotifierProvider = notifierFamily('leaveNotifierProvider', LeaveNotifier);
