import { useEffect, useRef } from 'react';
import { useContainer, useListen, useNotifier, useProvider } from '../../container/react.ts';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { useSwitch } from '../../services/config/config.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { toRupees } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import type { Contest } from '../contest.ts';
import type { contestStateNotifierProvider } from '../data/contestState.ts';
import { isInvitedUserNotifierProvider } from '../data/isInvitedUser.ts';
import { onResultReady } from '../data/onResultReady.ts';
import { useIsHost } from '../data/useIsHost.ts';
import { useReloadAtTurn, useReloadUntilTurnIsKnown } from '../data/useReloadAtTurn.ts';
import { useContestNotices } from '../notices/useContestNotices.ts';
import { isOfAnotherGame } from '../rules/isOfAnotherGame.ts';
import { isOver, startKind } from '../rules/phases.ts';

const NONE: readonly Contest[] = [];

type ContestProvider = ReturnType<typeof contestStateNotifierProvider>;

/**
 * What the page does besides showing the contest. Returns true when the contest is of a game that the player does not
 * play; they are taken home then.
 */
export function useContestPage(provider: ContestProvider, contest: Contest | undefined): boolean {
  useReloadAtNews(provider);
  const notifier = useNotifier(provider);
  // The page tells when to start playing, also where no live stream tells it.
  useReloadAtTurn(contest ? [contest] : NONE, () => notifier.catchUp());
  const hasStream = useSwitch('enable_sse');
  useReloadUntilTurnIsKnown(contest && !hasStream ? [contest] : NONE, () => notifier.catchUp());
  useReloadWalletAtEnd(provider);
  useVisitReport(contest);
  useContestNotices(provider, contest);
  useInvitedGame(contest);
  return useWayHome(contest);
}

/** For the return from the background, and for results that no live stream tells. */
function useReloadAtNews(provider: ContestProvider): void {
  const container = useContainer();
  const notifier = useNotifier(provider);
  useEffect(() => {
    const catchUp = () => notifier.catchUp();
    const stops = [onCatchUp(container, catchUp), onResultReady(container, catchUp)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [container, notifier]);
}

/** A prize, a refund or a host's share has come in. */
function useReloadWalletAtEnd(provider: ContestProvider): void {
  const container = useContainer();
  useListen(provider, ({ data: after }, { data: before }) => {
    if (!before || !after || !isOver(after)) return;
    // A prize may be booked some time after the end.
    if (isOver(before) && before.entry?.cashReward === after.entry?.cashReward) return;
    const isHost = after.creator?.id === container.read(currentUserStateNotifierProvider)?.id;
    if (after.entry || isHost) container.notifier(walletStateNotifierProvider).refreshTwice();
  });
}

function useVisitReport(contest: Contest | undefined): void {
  const container = useContainer();
  const isReported = useRef(false);
  useEffect(() => {
    if (!contest || isReported.current) return;
    isReported.current = true;
    const { id, configId, fee, mode, state } = contest;
    const told = { entryFee: toRupees(fee.full), contestType: startKind(contest), mode };
    const { trackEvent } = container.read(analyticsServiceProvider);
    if (id) trackEvent('visitedCashBattle', { id, ...told, state });
    else trackEvent('visitedConfigBattle', { id: configId ?? '', ...told });
  }, [container, contest]);
}

/** The id of the game, for contests that name none. */
const USUAL_GAME = '5';

/** Whoever comes by an invitation and has not chosen a game yet plays that of the contest. */
function useInvitedGame(contest: Contest | undefined): void {
  const user = useNotifier(currentUserStateNotifierProvider);
  const isInvited = useProvider(isInvitedUserNotifierProvider);
  const hasNoGame = useProvider(currentUserStateNotifierProvider, (user) => user?.gameTitle === null);
  const isAsked = useRef(false);
  const game = contest && (contest.game?.id ?? USUAL_GAME);
  useEffect(() => {
    if (!isInvited || !hasNoGame || !game || isAsked.current) return;
    isAsked.current = true;
    user.updateGameTitle(game);
  }, [user, isInvited, hasNoGame, game]);
}

function useWayHome(contest: Contest | undefined): boolean {
  const navigation = useNavigation();
  const { extra } = useRoute('tournament');
  const ownGameTitle = useProvider(currentUserStateNotifierProvider, (user) => user?.gameTitle?.id);
  const isHost = useIsHost(contest);
  const isElsewhere = Boolean(
    contest && !isHost && !extra?.justJoined && isOfAnotherGame(contest, ownGameTitle),
  );
  useEffect(() => {
    if (isElsewhere) navigation.go('home');
  }, [navigation, isElsewhere]);
  return isElsewhere;
}
