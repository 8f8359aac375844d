/*
 * Loads a contest by the ids in the route and lays out its header, content and foot, or a loader
 * or failure in place of the content. Two values steer this: `known` is the best contest at hand,
 * which may be the listed one that came with the route, and `shown` is the same one unless it must
 * be held back. Content and foot depend on `shown`, the header on `known`. Pulling down runs
 * `refresh` until the loaded contest is over.
 */
import { useRef } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useBackgroundTrack } from '../../user/backgroundTrack.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';
import { contestUsersNotifierProvider } from '../data/contestUsers.ts';
import { PrivateCode } from '../data/privateCode.ts';
import { useIsHost } from '../data/useIsHost.ts';
import { useSinceStart } from '../data/useSinceStart.ts';
import { useWithPause } from '../data/useWithPause.ts';
import { joinNotifierProvider } from '../join/join.ts';
import { contestView } from '../rules/contestView.ts';
import { mapPictures } from '../rules/maps.ts';
import { isOver } from '../rules/phases.ts';
import { codeOf } from '../rules/privateCode.ts';
import { ActionBar } from './bar/ActionBar.tsx';
import { ContestContent } from './ContestContent.tsx';
import { ContestFailure } from './ContestFailure.tsx';
import { ContestHeader } from './ContestHeader.tsx';
import css from './ContestScreen.module.css';
import { HostedHeader } from './HostedHeader.tsx';
import { useContestPage } from './useContestPage.ts';

export const firstPictures: readonly PictureName[] = [
  ...mapPictures,
  'contest/prize_pool.svg',
  'things/ticket.svg',
  'things/coin.svg',
  'people/peek_proud.svg',
  'people/peek_keen.svg',
  'people/peek_sad.svg',
  'svgs/logo.svg',
];

/** One contest, from its first free place to the prize. */
export default function ContestScreen() {
  const say = useText();
  const container = useContainer();
  const { params, extra } = useRoute('tournament');
  const { id, configId, contestSlotType, fromDeepLink } = params;
  // State and notifier below must come from this same provider, or `reload` would not renew the
  // contest on the screen.
  const provider = contestStateNotifierProvider({ id, configId });
  const { data: contest, status, error } = useProvider(provider);
  const notifier = useNotifier(provider);
  const view = useRef<HTMLDivElement>(null);
  // While this holds, the header gets no contest and `shown` is empty, even if one is loaded.
  const isElsewhere = useContestPage(provider, contest);
  useBackgroundTrack('dozeri_game/lobby.mp3');

  const isHost = useIsHost(contest);

  // A failed reload shows a message but does not end the function: the players are still refreshed
  // from whatever contest the provider holds.
  const refresh = async () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'contest' });
    container.notifier(joinNotifierProvider({ id, configId })).askAgain();
    if (!(await notifier.reload())) showMessage(container, say.plain('contest.pageFailed'));
    // Read again from the container, since `contest` belongs to the render in which the pull began
    // and may be older than the reload.
    const latest = container.read(provider).data;
    // The list of players is renewed just where the page has players or the lobby below. `below`
    // may be missing, and the empty string then matches neither.
    if (latest?.id && ['players', 'lobby'].includes(contestView(latest, isHost).below ?? '')) {
      const players = contestUsersNotifierProvider({ contestId: latest.id });
      await container.notifier(players).refreshLeaderboardIfStale();
    }
  };
  const known = useWithPause(useSinceStart(contest ?? extra?.listed));
  // With a listed contest and a failed first load, `known` is set, `contest` is not and `status`
  // is 'error': the header stays, while the failure replaces content and foot. An error does not
  // hide a contest that is still loaded.
  const shown = isElsewhere || (!contest && status === 'error') ? undefined : known;
  return (
    <PrivateCode value={codeOf(params.privateCode) || undefined}>
      <ScrollPage
        className={css.screen}
        contentClassName={css.content}
        view={view}
        onRefresh={contest && isOver(contest) ? undefined : refresh}
        foot={shown && <ActionBar contest={shown} />}
      >
        {known?.mode === 'userCreated' && !isElsewhere ? (
          <HostedHeader contest={known} view={view} isLoading={!contest} />
        ) : (
          <ContestHeader contest={isElsewhere ? undefined : known} slot={contestSlotType} view={view} />
        )}
        {shown && (
          <ContestContent contest={shown} view={view} slot={contestSlotType} isFromLink={fromDeepLink} />
        )}
        {!shown && (
          <div className={css.waiting}>
            {status === 'error' ? (
              <ContestFailure error={error} onRetry={() => notifier.fetchContest()} />
            ) : (
              <LogoLoader />
            )}
          </div>
        )}
      </ScrollPage>
    </PrivateCode>
  );
}
