import { apiProvider } from '../../api/client.ts';
import { isRefusedWith, RewardAlreadyClaimedException } from '../../api/failures.ts';
import { sendOnce } from '../../api/sendOnce.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierProvider, provider } from '../../container/providers.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { isOnlineProvider } from '../../services/phone/connectivity.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { indianDayProvider } from '../../services/time/today.ts';
import { showMessage, withdrawMessage } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import type { DailyLoginQuestReward, DailyLoginsQuestProgress } from '../dailyRewards.ts';
import { claimReward, dailyLoginsQuestProgress } from '../operations.ts';
import { isAnyWaiting, withCollected } from '../rules/calendar.ts';

/** A new day begins for all phones at once, and they do not ask all at once. */
const ASK_WITHIN_MS = 5_000;
/** The server pays a reward once, however often it is asked, so a lost answer need not be awaited for long. */
const LOOK_FOR_MS = 4_000;

/** The player's daily rewards. */
class RewardCalendarNotifier extends AsyncNotifier<DailyLoginsQuestProgress> {
  readonly #collected = new Set<string>();
  #isClaiming = false;

  build(): Promise<DailyLoginsQuestProgress> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    this.ref.onDispose(() => clearTimeout(timer));
    this.ref.listen(indianDayProvider, (_, former) => {
      clearTimeout(timer);
      if (former) timer = setTimeout(() => this.refresh(), Math.random() * ASK_WITHIN_MS);
    });
    const tryAgain = () => {
      if (this.state.status === 'error') this.refresh();
    };
    this.ref.listen(isOnlineProvider, ({ data: isOnline }) => isOnline && tryAgain());
    this.ref.onDispose(onReturn(this.ref, tryAgain));
    return this.#read();
  }

  /** Never fails: what is known stays beside the error. */
  refresh(): Promise<void> {
    return this.load(() => this.#read());
  }

  /** True once the money is in the wallet, by this tap or by an earlier one. The player reads why when it is not. */
  async claim({ desc: { day, milestone }, acquiredReward }: DailyLoginQuestReward): Promise<boolean> {
    if (!acquiredReward || this.#isClaiming) return false;
    const { rewardID } = acquiredReward;
    const say = this.ref.read(textsProvider);
    const failure = say('dailyRewards.notClaimed', day);
    withdrawMessage(this.ref, failure);
    const isSameSession = this.begin('claim');
    this.#isClaiming = true;
    const outcome = await sendOnce(this.ref, {
      action: 'claiming a daily reward',
      send: () => this.#claim(rewardID),
      hasHappened: async () => (await this.#read()).rewards.some(isCollected(rewardID)),
      lookForMs: LOOK_FOR_MS,
    });
    this.#isClaiming = false;
    if (!isSameSession()) return false;
    const wasBefore = outcome.kind !== 'done' && outcome.error instanceof RewardAlreadyClaimedException;
    if (wasBefore) showMessage(this.ref, say('dailyRewards.alreadyClaimed', day));
    else if (outcome.kind !== 'done') {
      showMessage(this.ref, failure);
      return false;
    } else this.ref.read(soundEffectServiceProvider).play('bonusToWallet');
    this.#collected.add(rewardID);
    const { data } = this.state;
    if (data) this.state = { status: 'data', data: withCollected(data, this.#collected) };
    moneyHasMoved(this.ref);
    // The next calendar would take the place of the celebration.
    if (milestone !== 'month') this.refresh();
    return true;
  }

  /** The answer tells nothing that the calendar does not. */
  async #claim(rewardID: string): Promise<void> {
    try {
      await this.ref.read(apiProvider).send(claimReward, { rewardID });
    } catch (error) {
      throw isRefusedWith(error, 'rewardIsClaimed') ? new RewardAlreadyClaimedException() : error;
    }
  }

  async #read(): Promise<DailyLoginsQuestProgress> {
    const userID = this.ref.read(currentUserStateNotifierProvider)?.id ?? '';
    const progress = await this.ref.read(apiProvider).send(dailyLoginsQuestProgress, { userID });
    return withCollected(progress, this.#collected);
  }
}

const isCollected =
  (rewardID: string) =>
  ({ acquiredReward }: DailyLoginQuestReward): boolean =>
    acquiredReward?.rewardID === rewardID && acquiredReward.claimed;

export const rewardCalendarProvider = asyncNotifierProvider(
  'rewardCalendarProvider',
  RewardCalendarNotifier,
  { keepAlive: true },
);

export const isRewardWaitingProvider = provider('isRewardWaitingProvider', (ref) =>
  ref.watch(rewardCalendarProvider, ({ data }) => !!data && isAnyWaiting(data.rewards)),
);
