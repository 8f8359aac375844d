/*
 * Decides what a contest's page brings up unasked, and fetches the code for it only when it is
 * wanted. A table holds one row per notice: a condition on the contest and its viewer, a loader
 * and, for some, a key under which the phone remembers it. The rows become layers tied to one
 * contest provider. A layer reads the contest from the container whenever it is called, so its
 * answer follows the present state.
 */
import type { Writer } from '../../container/ref.ts';
import type { DueLayer } from '../../navigation/useDueLayers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import { noteDone, wasDone } from '../../services/storage/once.ts';
import { withFirstPictures } from '../../ui/pictures/withFirstPictures.ts';
import { isLandscape } from '../../ui/stageElement.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { DAY_MS } from '../../value/moment.ts';
import type { Contest } from '../contest.ts';
import type { contestStateNotifierProvider } from '../data/contestState.ts';
import { isInvitedUserNotifierProvider } from '../data/isInvitedUser.ts';
import { isCrowned } from '../rules/isCrowned.ts';
import { whyNotJoin } from '../rules/mayJoin.ts';
import { isFilling } from '../rules/phases.ts';
import { showTransparencyIntro } from './transparencyIntro.ts';

/** What a notice depends on beside the contest: the player and their phone. */
export interface Viewer {
  readonly userId: string | undefined;
  readonly isInvited: boolean;
  readonly isUpright: boolean;
  /** Undefined until the phone has said it. */
  readonly mayNotify: boolean | undefined;
  /** They have not been told yet that other players' games can be looked at. */
  readonly awaitsIntro: boolean;
}

interface Notice {
  readonly isFor: (contest: Contest, viewer: Viewer) => boolean;
  /** Where the phone keeps that the notice was seen. Without a key it may come again with the next visit. */
  readonly key?: (contest: Contest) => string;
  /** After which it may come again. */
  readonly intervalMs?: number;
  readonly load: (ref: Writer) => Promise<(ref: Writer, contest: Contest) => Promise<unknown>>;
}

/** What the contest's page says by itself, in the order in which it does. */
export const contestNotices = {
  cantJoinContestPopup: {
    isFor: (contest, { userId }) =>
      !contest.entry && contest.creator?.id !== userId && whyNotJoin(contest) !== undefined,
    load: async () => (await withFirstPictures(import('./showCannotJoin.tsx'))).showCannotJoin,
  },
  cancelledTournamentPopup: {
    // Without the check of `userId`, an unknown player and a contest without a creator would
    // match, as undefined equals undefined.
    isFor: ({ state, creator }, { userId }) =>
      state === 'cancelled' && userId !== undefined && creator?.id === userId,
    // The bare id, without a prefix as in the other keys. Another form would bring the popup again
    // to hosts who have seen it.
    key: ({ id }) => id,
    load: async () =>
      (await withFirstPictures(import('./showTournamentCancelled.tsx'))).showTournamentCancelled,
  },
  remindMeNotificationPopup: {
    // Compares with false on purpose: undefined means that the phone has not answered yet, and
    // must not count as a refusal.
    isFor: (contest, { mayNotify }) => contest.entry !== null && isFilling(contest) && mayNotify === false,
    // The same key for all contests, so a reminder seen at one contest also keeps the others quiet
    // until the interval is over.
    key: () => 'remind-me-notification',
    intervalMs: DAY_MS,
    load: async () => (await withFirstPictures(import('./showReminder.tsx'))).showReminder,
  },
  reviewStatePopUp: {
    isFor: (contest, { isInvited, isUpright }) => isInReview(contest) && !isInvited && isUpright,
    key: ({ id }) => `review-popup-${id}`,
    load: async () => (await import('../fairPlay/ReportCheatersCard.tsx')).showReportCheaters,
  },
  transparencyIntro: {
    // Has no key, because `hasSeenTransparencyIntro` takes its place. Showing the hint does not
    // set that flag, `markTransparencyIntroSeen` does, so the hint can return with the next visit.
    isFor: (contest, { isInvited, awaitsIntro }) => isInReview(contest) && !isInvited && awaitsIntro,
    load: async () => showTransparencyIntro,
  },
  tournamentWon: {
    isFor: (contest, { isUpright }) => isCrowned(contest) && isUpright,
    key: ({ id }) => `cash-battle-win-${id}`,
    // The only loader that needs the container: the celebration is prepared while loading, and
    // what comes out of that is the function that shows it.
    load: async (ref) => (await import('./celebrateWin.ts')).prepareCelebration(ref),
  },
} satisfies Record<string, Notice>;

const isInReview = ({ entry, state }: Contest): boolean => entry !== null && state === 'review';

function viewerOf(ref: Writer): Viewer {
  const permission = ref.read(notificationPermissionStatusProvider).data;
  return {
    userId: ref.read(currentUserStateNotifierProvider)?.id,
    isInvited: ref.read(isInvitedUserNotifierProvider),
    isUpright: !isLandscape(),
    mayNotify: permission && permission === 'granted',
    awaitsIntro:
      ref.read(remoteConfigServiceProvider).getBool('enable_transparency_intro') &&
      !ref.read(ftueStateNotifierProvider).hasSeenTransparencyIntro,
  };
}

/** The notices for one visit of a contest's page. */
export function noticesFor(contest: ReturnType<typeof contestStateNotifierProvider>): readonly DueLayer[] {
  const rows: readonly (readonly [string, Notice])[] = Object.entries(contestNotices);
  return rows.map(([name, notice]) => {
    // Lives in the closure, one for each row and each call of `noticesFor`. It keeps a notice
    // without a key from coming twice in one visit.
    let isSeen = false;
    return {
      name,
      isDue(ref) {
        const { data } = ref.read(contest);
        if (!data || isSeen || !notice.isFor(data, viewerOf(ref))) return false;
        return !notice.key || !wasDone(ref, notice.key(data), notice.intervalMs);
      },
      async load(ref) {
        const show = await notice.load(ref);
        // Reads the contest when the notice is shown, not when its code was asked for, so changes
        // during the loading count. It expects the data that `isDue` insists on.
        return async (ref) => show(ref, ref.read(contest).data!);
      },
      finish(ref) {
        isSeen = true;
        const { data } = ref.read(contest);
        if (data && notice.key) noteDone(ref, notice.key(data));
      },
    };
  });
}
