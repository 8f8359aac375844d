import type { Paise } from '../../value/paise.ts';
import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import type { TwistRoundConfig, TwistTournament } from '../records.ts';
import type { Board } from './board.ts';
import { phasesOf, whereIs } from './whereIs.ts';
import { totalsOf, winningsOf } from './winnings.ts';

/** What a joined tournament shows. Times are tournament time in milliseconds. */
export type CurrentTournamentState = UnionOf<typeof CurrentTournamentState>;
export const CurrentTournamentState = union('CurrentTournamentState', {
  loading: nothing,
  waitingForPlayers: holds<{ tournament: TwistTournament }>(),
  revealGame: holds<{
    round: number;
    roundConfig: TwistRoundConfig;
    playStartsAt: number;
    tournament: TwistTournament;
    /** Of each round. */
    userWinnings: readonly Paise[];
  }>(),
  playingGame: holds<{
    score: number;
    round: number;
    miniGameId: string;
    tournament: TwistTournament;
    playEndsAt: number;
    leaderboard: Board;
  }>(),
  showingScore: holds<{
    leaderboard: Board;
    round: number;
    tournament: TwistTournament;
    userWinnings: readonly Paise[];
    /** When the next round or the final scores come. Null when those are shown. */
    votingStartTime: number | null;
    playStartedAt: number;
    /** Most first. */
    allUsersWinning: ReadonlyMap<string, Paise>;
    leaderboards: readonly Board[];
  }>(),
});

interface Seen {
  readonly tournament: TwistTournament | null;
  /** One for each round. */
  readonly boards: readonly Board[] | null;
  readonly userId: string;
  /** The player's points in a round, newer than the board's. */
  readonly scoreIn: (round: number) => number;
}

/** `now` is the right time. */
export function currentTournament(
  { tournament, boards, userId, scoreIn }: Seen,
  now: number,
): CurrentTournamentState {
  if (!tournament || !boards) return CurrentTournamentState.loading;
  const place = whereIs(tournament, now);
  const { rounds, gameIds } = tournament.config;
  // Without rounds there is nothing to show but the wait for them.
  if (place.phase === 'waiting' || rounds.length === 0)
    return CurrentTournamentState.waitingForPlayers({ tournament });

  const round = 'round' in place ? place.round : rounds.length;
  const leaderboard = boards[round - 1] ?? [];
  if (place.phase === 'reveal') {
    return CurrentTournamentState.revealGame({
      round,
      roundConfig: rounds[round - 1]!,
      playStartsAt: place.endsAt,
      tournament,
      userWinnings: winningsOf(boards, userId, round - 1),
    });
  }
  if (place.phase === 'play') {
    return CurrentTournamentState.playingGame({
      score: scoreIn(round),
      round,
      miniGameId: gameIds[round - 1] ?? '',
      tournament,
      playEndsAt: place.endsAt,
      leaderboard,
    });
  }
  const play = phasesOf(tournament).find((one) => one.round === round && one.phase === 'play');
  return CurrentTournamentState.showingScore({
    leaderboard,
    round,
    tournament,
    userWinnings: winningsOf(boards, userId, round),
    votingStartTime: 'endsAt' in place ? place.endsAt : null,
    playStartedAt: play!.startsAt,
    allUsersWinning: totalsOf(boards, round),
    leaderboards: boards,
  });
}
