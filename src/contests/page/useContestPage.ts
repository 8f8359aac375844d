import { useEffect, useRef } from 'react';
import { useContainer, useListen, useNotifier, useProvider } from '../../container/react.ts';
import { useNavigation, usePageIsOnTop, useRoute } from '../../navigation/navigation.ts';
import { analyticsServiceProvider } from '../../services/analytics.ts';
import { isFirstTime } from '../../services/once.ts';
import { onReturn } from '../../services/onReturn.ts';
import { stageElement } from '../../ui/stageElement.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { toRupees } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import type { contestStateNotifierProvider } from '../data/contestState.ts';
import { type Contest, factsOf, startKind } from '../rules/contestFacts.ts';
import { isCrowned } from '../rules/isCrowned.ts';
import { isOfAnotherGame } from '../rules/isOfAnotherGame.ts';
import { contestIn, isOver } from './contestIn.ts';

type ContestProvider = ReturnType<typeof contestStateNotifierProvider>;

/** What the page does besides showing the contest. True: it is not for this player, who is on his way home. */
export function useContestPage(provider: ContestProvider, contest: Contest | undefined): boolean {
  useReloadOnReturn(provider);
  useReloadWalletAtEnd(provider);
  useVisitReport(contest);
  useWinCelebration(contest);
  return useWayHome(contest);
}

/** The stream may have slept with the app. */
function useReloadOnReturn(provider: ContestProvider): void {
  const container = useContainer();
  const notifier = useNotifier(provider);
  useEffect(() => onReturn(container, () => notifier.catchUp()), [container, notifier]);
}

/** A prize or a refund has come in. */
function useReloadWalletAtEnd(provider: ContestProvider): void {
  const container = useContainer();
  useListen(provider, (next, previous) => {
    const [after, before] = [contestIn(next), contestIn(previous)];
    if (before && !isOver(before) && isOver(after) && after?.cashBattle?.currentUser) {
      container.notifier(walletStateNotifierProvider).refresh();
    }
  });
}

function useVisitReport(contest: Contest | undefined): void {
  const container = useContainer();
  const isReported = useRef(false);
  useEffect(() => {
    if (!contest || isReported.current) return;
    isReported.current = true;
    const facts = factsOf(contest);
    const { cashBattle, contestConfig } = contest;
    const told = {
      entryFee: toRupees(facts.config.entryFee),
      contestType: startKind(facts),
      mode: facts.mode,
    };
    const { trackEvent } = container.read(analyticsServiceProvider);
    if (cashBattle) trackEvent('visitedCashBattle', { id: cashBattle.id, ...told, state: cashBattle.state });
    else trackEvent('visitedConfigBattle', { id: contestConfig?.id ?? '', ...told });
  }, [container, contest]);
}

/** The final ranks are read first. */
const PAUSE = 2000;

/** Once for each contest that was won, also when the player was elsewhere at its end. */
function useWinCelebration(contest: Contest | undefined): void {
  const container = useContainer();
  const navigation = useNavigation();
  const isOnTop = usePageIsOnTop();
  const won = contest?.cashBattle && isCrowned(contest.cashBattle) ? contest.cashBattle : undefined;
  const latest = useRef(won);
  latest.current = won;
  const id = won?.id;
  useEffect(() => {
    if (!id || !isOnTop) return;
    const timer = setTimeout(async () => {
      const { offsetWidth, offsetHeight } = stageElement();
      if (offsetWidth > offsetHeight || !latest.current) return;
      if (!(await isFirstTime(container, `cash-battle-win-${id}`))) return;
      navigation.push('tournamentWonCrowningScreen', {}, { cashBattle: latest.current });
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [container, navigation, id, isOnTop]);
}

function useWayHome(contest: Contest | undefined): boolean {
  const navigation = useNavigation();
  const { extra } = useRoute('tournament');
  const ownGameTitle = useProvider(currentUserStateNotifierProvider, (user) => user?.gameTitle?.id);
  const { cashBattle } = contest ?? {};
  const isElsewhere = Boolean(cashBattle && !extra?.justJoined && isOfAnotherGame(cashBattle, ownGameTitle));
  useEffect(() => {
    if (isElsewhere) navigation.go('home');
  }, [navigation, isElsewhere]);
  return isElsewhere;
}
