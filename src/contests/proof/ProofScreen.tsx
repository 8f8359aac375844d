/*
 * Finds the contest and the player named by the route, loads that player's games and lets a game
 * and a picture be chosen. Until both are known, a waiting view tells loading, failure and absence
 * apart. After that `PlayerGames` turns the sessions into a proof, and keeps one choice that the
 * list and the pictures share. Both only report taps and swipes back to it.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import type { CachedLeaderboardEntry } from '../../models/cashBattle.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { classes } from '../../ui/classes.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';
import { contestUsersNotifierProvider } from '../data/contestUsers.ts';
import { useSinceStart } from '../data/useSinceStart.ts';
import { ContestFailure } from '../page/ContestFailure.tsx';
import { mapOf } from '../rules/maps.ts';
import { isRunning } from '../rules/phases.ts';
import { ContestTitleHeader } from './ContestTitleHeader.tsx';
import { GameList } from './GameList.tsx';
import { GamePictures } from './GamePictures.tsx';
import { ProofHead } from './ProofHead.tsx';
import css from './ProofScreen.module.css';
import { getContestUserGameSessionsProvider } from './playerGames.ts';
import { proofOf } from './proofOf.ts';

/** How a player has come to their points: their games in a contest, and what their phone has seen of each. */
export default function ProofScreen() {
  const { id, userID } = useRoute('contestTransparencyScreen').params;
  const contest = useSinceStart(useProvider(contestStateNotifierProvider({ id }), ({ data }) => data));
  // Undefined while the list is loading and also when the player is not in it; `WaitingForPlayer`
  // tells the two apart by the status.
  const player = useProvider(contestUsersNotifierProvider({ contestId: id }), ({ data }) =>
    data?.users.find((one) => one.userID === userID),
  );
  return (
    <main className={css.screen}>
      <ProofHead contest={contest} player={player} />
      {contest && player ? (
        <AfterPaint>
          <PlayerGames contest={contest} player={player} />
        </AfterPaint>
      ) : (
        <div className={css.waiting}>
          <WaitingForPlayer contestId={id} />
        </div>
      )}
      <div className={css.turning}>
        <LogoLoader size={100} />
      </div>
    </main>
  );
}

/** Shown when the page was opened by its address and its data is still to be loaded. */
function WaitingForPlayer({ contestId }: { contestId: string }) {
  const say = useText();
  // Both providers get the same arguments as in `ProofScreen`, so the statuses read here belong to
  // the data that is missing there.
  const contestProvider = contestStateNotifierProvider({ id: contestId });
  const playersProvider = contestUsersNotifierProvider({ contestId });
  const contestNotifier = useNotifier(contestProvider);
  const playersNotifier = useNotifier(playersProvider);
  const { status: contest, error } = useProvider(contestProvider);
  const players = useProvider(playersProvider, ({ status }) => status);
  // The contest's failure comes first, so when both have failed only one retry is offered at a
  // time.
  if (contest === 'error')
    return <ContestFailure error={error} onRetry={() => contestNotifier.fetchContest()} />;
  if (players === 'error')
    return <ErrorRetryView onRetry={() => playersNotifier.refreshLeaderboardIfStale()} />;
  // Both must have loaded before anything is called not found; otherwise a slow list of players
  // would look like a missing player.
  if (contest === 'data' && players === 'data')
    return <p className={text.bold}>{say('contest.proof.notFound')}</p>;
  return <LogoLoader size={100} />;
}

interface PlayerGamesProps {
  readonly contest: Contest;
  readonly player: CachedLeaderboardEntry;
}

function PlayerGames({ contest, player }: PlayerGamesProps) {
  const say = useText();
  const provider = getContestUserGameSessionsProvider({ contestId: contest.id, userId: player.userID });
  const { data: sessions, status } = useProvider(provider);
  const games = useNotifier(provider);
  const { banned, disqualified } = player;
  const map = mapOf(contest);
  // Depends on the two flags and not on the whole player, so new points or a new rank alone do not
  // rebuild the proof. Without sessions there is no proof either.
  const proof = useMemo(
    () => sessions && proofOf(sessions, { banned, disqualified }, map),
    [sessions, banned, disqualified, map],
  );
  // Game and picture are set together, so another game starts at its first picture and not at a
  // place it may not have.
  const [chosen, choose] = useState({ gameId: '', picture: 0 });
  // Until a game is chosen, or when the chosen one is no longer in the list, the first game is
  // shown. With no games at all this is undefined.
  const game = proof?.games.find(({ id }) => id === chosen.gameId) ?? proof?.games[0];
  const gameId = game?.id ?? '';
  // Stores the id of the shown game along with the picture, so the first swipe also settles a game
  // that was only the fallback. The function stays the same until the game changes, which lets the
  // memoised thumbnails skip redraws.
  const choosePicture = useCallback((picture: number) => choose({ gameId, picture }), [gameId]);
  // Hooks have to run on each render, so this stands before the early return. The visit is thus
  // reported even if the games fail to load.
  useVisitReport(contest, player);

  // The status matters only without a proof, so games that are at hand stay on the screen whatever
  // it says.
  if (!proof) {
    return (
      <div className={css.waiting}>
        {status === 'error' ? (
          <ErrorRetryView message={say('contest.proof.gamesFailed')} onRetry={games.refresh} />
        ) : (
          <LogoLoader size={100} />
        )}
      </div>
    );
  }
  // The key gives each game a fresh `GamePictures`, with its own seen pictures and tries. Without
  // pictures a given reason goes first; else the text depends on whether the contest still runs.
  return (
    <>
      <GameList proof={proof} chosenId={gameId} onChoose={(id) => choose({ gameId: id, picture: 0 })} />
      <section className={css.seen}>
        {game && game.pictures.length > 0 ? (
          <GamePictures
            key={gameId}
            game={game}
            isCheater={proof.isDisqualified}
            chosen={chosen.picture}
            onChoose={choosePicture}
          />
        ) : (
          <p className={classes(text.bold, css.unfinished)}>
            {game?.reason !== undefined
              ? say('contest.proof.reason', game.reason)
              : say(isRunning(contest) ? 'contest.proof.unfinished' : 'contest.proof.noPictures')}
          </p>
        )}
        <ContestTitleHeader contest={contest} />
      </section>
    </>
  );
}

/**
 * Sends the event once for each mount. The effect runs again whenever the contest or the player is
 * replaced, and the ref stops these later runs. The event therefore carries the points and ranks
 * known at the first run.
 */
function useVisitReport(contest: Contest, player: CachedLeaderboardEntry): void {
  const container = useContainer();
  const isReported = useRef(false);
  useEffect(() => {
    if (isReported.current) return;
    isReported.current = true;
    trackEvent(container, 'contestTransparencyScreenViewed', {
      cashBattleID: contest.id,
      contestState: contest.state,
      viewedUserBP: player.battlePoints,
      viewedUserRank: player.rank,
      // Undefined for onlookers.
      currUserBP: contest.entry?.battlePoints,
      currUserRank: contest.entry?.rank,
    });
  }, [container, contest, player]);
}
