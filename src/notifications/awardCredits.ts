/*
 * Turns the credit amount of a tapped notification into coins for the signed-in player. The player
 * is looked up first, since their id goes into the mutation and their balance serves as the mark
 * to compare with. On success the player is loaded again; on failure a notification says why.
 */
import { apiProvider } from '../api/client.ts';
import { isRefusedWith } from '../api/failures.ts';
import { sendOnce } from '../api/sendOnce.ts';
import { sessionManagerProvider } from '../auth/session/sessionManager.ts';
import type { Writer } from '../container/ref.ts';
import type { TarvelinUser } from '../models/user.ts';
import { textsProvider } from '../services/language/localization.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { CurrentUser } from '../user/operations.ts';
import { AwardCreditToUser } from './operations.ts';
import { showNotification } from './showNotification.ts';

/** The tap may have started the app, which then still loads. */
async function findPlayer(ref: Writer): Promise<TarvelinUser | null> {
  const known = ref.read(currentUserStateNotifierProvider);
  if (known) return known;
  await ref.read(sessionManagerProvider).refreshTokenIfNeeded();
  return ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
}

/** Collects the coins that a notification offers. The server gives them once to each player. */
export async function awardCredits(ref: Writer, credits: number): Promise<void> {
  const user = await findPlayer(ref);
  if (!user) return;
  const api = ref.read(apiProvider);
  const outcome = await sendOnce(ref, {
    action: 'earning coins',
    keptAs: 'earning coins',
    send: () => api.send(AwardCreditToUser, { userID: user.id, credits }),
    // Compares with the balance read before sending, so `user` must not be refreshed in between.
    // With 0 coins before and 100 on the server now, the award counts as having happened.
    hasHappened: async () => (await api.send(CurrentUser, {})).user.credits !== user.credits,
  });
  if (outcome.kind === 'done') {
    await ref.notifier(currentUserStateNotifierProvider).loadCurrentUser();
    return;
  }
  const say = ref.read(textsProvider);
  // Only this refusal gets its own words; another failure gets the general text.
  const isEarned = isRefusedWith(outcome.error, 'coinsAreEarned');
  await showNotification(ref, {
    title: say('notifications.oops'),
    text: say(isEarned ? 'notifications.alreadyEarned' : 'failure.general'),
    channel: 'generic_important_notification_channel',
    payload: '',
  });
}
