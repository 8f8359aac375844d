import { holds, nothing, type UnionOf, union } from '../../value/states.ts';
import type { TwistRoundConfig, TwistTournament } from '../records.ts';
import type { Board } from './board.ts';
import type { Results } from './results.ts';
import { type Place, whereIs } from './whereIs.ts';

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
    place: Place;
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
    round: number;
    tournament: TwistTournament;
    /** When the next round or the final scores begin. Null while the final scores are shown. */
    votingStartTime: number | null;
    place: Place;
    results: Results;
  }>(),
});

interface Seen {
  readonly tournament: TwistTournament | null;
  /** The boards of all rounds. */
  readonly boards: readonly Board[] | null;
  /** The player's points in a round, newer than the board's. */
  readonly scoreIn: (round: number) => number;
  readonly results: () => Results;
}

/** `now` is server time. */
export function currentTournament(
  { tournament, boards, scoreIn, results }: Seen,
  now: number,
): CurrentTournamentState {
  if (!tournament || !boards) return CurrentTournamentState.loading;
  const place = whereIs(tournament, now);
  const { rounds, gameIds } = tournament.config;
  // Without rounds there is nothing to show but the wait for them.
  if (place.phase === 'waiting' || rounds.length === 0)
    return CurrentTournamentState.waitingForPlayers({ tournament });

  const round = 'round' in place ? place.round : rounds.length;
  if (place.phase === 'reveal') {
    return CurrentTournamentState.revealGame({
      round,
      roundConfig: rounds[round - 1]!,
      playStartsAt: place.endsAt,
      tournament,
      place,
    });
  }
  if (place.phase === 'play') {
    return CurrentTournamentState.playingGame({
      score: scoreIn(round),
      round,
      miniGameId: gameIds[round - 1] ?? '',
      tournament,
      playEndsAt: place.endsAt,
      leaderboard: boards[round - 1] ?? [],
    });
  }
  return CurrentTournamentState.showingScore({
    round,
    tournament,
    votingStartTime: 'endsAt' in place ? place.endsAt : null,
    place,
    results: results(),
  });
}
