import { apiProvider } from '../../api/client.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { wait } from '../../value/wait.ts';
import { nudgeReferredUserv2 } from '../operations.ts';
import type { UserReferralV2 } from '../referrals.ts';

/** "notified" says so for a moment; "refused" also when nobody has answered. */
type ReminderState = 'asking' | 'notified' | 'over' | 'refused';

/** By the friends' ids. */
type ReminderStates = Readonly<Record<string, ReminderState>>;

const SHOW_NOTIFIED_MS = 1_500;

/** What came of the reminders since the friends were last read. */
class Reminders extends Notifier<ReminderStates> {
  build(): ReminderStates {
    return {};
  }

  async remind({ user: { id, username } }: UserReferralV2): Promise<void> {
    if (this.state[id]) return;
    const isCurrent = this.begin(id);
    const become = (state: ReminderState) => {
      if (isCurrent()) this.state = { ...this.state, [id]: state };
    };
    const referrerUserID = this.ref.read(currentUserStateNotifierProvider)?.id ?? '';
    become('asking');
    try {
      await this.ref.read(apiProvider).send(nudgeReferredUserv2, { referredUserID: id, referrerUserID });
      become('notified');
      await wait(SHOW_NOTIFIED_MS);
      become('over');
    } catch (error) {
      if (!isCurrent()) return;
      reportFailure(this.ref, 'reminding a friend', error);
      become('refused');
      showMessage(this.ref, this.ref.read(textsProvider)('referralScreen.notNotified', username ?? ''));
    }
  }

  /** The friends have been read anew, and tell themselves what was known `before` they were asked for. */
  forget(before: ReminderStates): void {
    const isKept = ([id, state]: [string, ReminderState]) =>
      state !== before[id] || state === 'asking' || state === 'notified';
    this.state = Object.fromEntries(Object.entries(this.state).filter(isKept));
  }
}

export const remindersProvider = notifierProvider('remindersProvider', Reminders, { keepAlive: true });
