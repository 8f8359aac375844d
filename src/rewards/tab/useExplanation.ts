/*
 * Declares one layer for useDueLayers: it is due when the rewards tab is open, the calendar has
 * data and the player's id is not yet in the stored list. Showing it first adds the id to that
 * list, so it is not due again for this player.
 */
import type { Reader } from '../../container/ref.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { type DueLayer, useDueLayers } from '../../navigation/useDueLayers.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { rewardCalendarProvider } from '../data/rewardCalendar.ts';

/** The ids of all who have read it on this phone. */
const EXPLAINED = 'daily_rewards_explained';
/** The player sees the rewards before they are explained. */
const EXPLAIN_AFTER_MS = 600;

const readers = (ref: Reader): readonly string[] =>
  (ref.read(preferencesServiceProvider).getString(EXPLAINED) ?? '').split(' ');

const playerID = (ref: Reader): string => ref.read(currentUserStateNotifierProvider)?.id ?? '';

const isOpen = (ref: Reader): boolean => ref.read(openTabProvider) === 'dailyRewards';

const layers: readonly DueLayer[] = [
  {
    name: 'explanation',
    isDue: (ref) =>
      isOpen(ref) && !!ref.read(rewardCalendarProvider).data && !readers(ref).includes(playerID(ref)),
    wokenBy: [openTabProvider, rewardCalendarProvider],
    // The explanation's code is imported only when this layer is loaded.
    load: async () => {
      const { showRewardsExplanation } = await import('../showRewardsExplanation.tsx');
      return (ref) => {
        // The list is read again here, so the ids of other players are kept: "p1 p2" becomes "p1
        // p2 p3". An id must not contain a space.
        const stored = [...readers(ref), playerID(ref)].join(' ').trim();
        // Nobody waits for the write: if it fails, that is reported and the explanation is shown
        // all the same.
        ref
          .read(preferencesServiceProvider)
          .set(EXPLAINED, stored)
          .catch((error) => reportFailure(ref, 'noting who knows the daily rewards', error));
        return showRewardsExplanation(ref);
      };
    },
  },
];

/** Explains the daily rewards once to each player, when their tab is opened. */
export function useExplanation(): void {
  useDueLayers('daily rewards layer', layers, { afterMs: EXPLAIN_AFTER_MS });
}
