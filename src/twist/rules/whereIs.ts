import { epochOf } from '../../value/moment.ts';
import type { TwistRoundConfig, TwistTournament } from '../records.ts';

export type Timed = Pick<TwistTournament, 'startsAt' | 'pausedAt' | 'offset'> & {
  readonly config: { readonly rounds: readonly Lengths[] };
};

type Lengths = Pick<
  TwistRoundConfig,
  'gameRevealTimeInSeconds' | 'playTimeInSeconds' | 'leaderboardTimeInSeconds'
>;

export type Phase = 'reveal' | 'play' | 'scores';

/** Where a tournament stands. Rounds count from 1, times are tournament time in milliseconds. */
export type Place =
  | { readonly phase: 'waiting' }
  | { readonly phase: 'over'; readonly startsAt: number }
  | { readonly phase: Phase; readonly round: number; readonly startsAt: number; readonly endsAt: number };

/** The clock of a tournament, which stops during pauses. `now` is server time. */
export const tournamentTime = (
  { pausedAt, offset }: Pick<Timed, 'pausedAt' | 'offset'>,
  now: number,
): number => (pausedAt === null ? now : epochOf(pausedAt)) - offset;

/** All phases of a started tournament, one after the other. */
export function phasesOf({ startsAt, config }: Timed): (Place & { readonly phase: Phase })[] {
  if (startsAt === null) return [];
  let end = epochOf(startsAt);
  return config.rounds.flatMap((lengths, index) =>
    (
      [
        ['reveal', lengths.gameRevealTimeInSeconds],
        ['play', lengths.playTimeInSeconds],
        ['scores', lengths.leaderboardTimeInSeconds],
      ] as const
    ).map(([phase, seconds]) => {
      const phaseStartsAt = end;
      end += seconds * 1000;
      return { phase, round: index + 1, startsAt: phaseStartsAt, endsAt: end };
    }),
  );
}

/** Answers given in time are accepted for so long after the end of a round. */
const BOARD_OPEN_FOR_MS = 5000;

/** When a round is played and when its points are final, in tournament time. `round` counts from 1. */
export function playTimes(tournament: Timed, round: number) {
  const [play, scores] = phasesOf(tournament).filter((one) => one.round === round && one.phase !== 'reveal');
  if (!play || !scores) return undefined;
  const { startsAt, endsAt } = play;
  return { startsAt, endsAt, closesAt: Math.min(endsAt + BOARD_OPEN_FOR_MS, scores.endsAt) };
}

/** The phase of a tournament. It follows from the document and server time alone, so all phones show the same. */
export function whereIs(tournament: Timed, now: number): Place {
  if (tournament.startsAt === null) return { phase: 'waiting' };
  const time = tournamentTime(tournament, now);
  const phases = phasesOf(tournament);
  const end = phases.at(-1)?.endsAt ?? epochOf(tournament.startsAt);
  return phases.find(({ endsAt }) => time < endsAt) ?? { phase: 'over', startsAt: end };
}

/** When the next phase begins, in server time. Undefined if only a change of the document can begin one. */
export function nextTurnOf(tournament: Timed, now: number): number | undefined {
  const place = whereIs(tournament, now);
  if (!('endsAt' in place) || tournament.pausedAt !== null) return undefined;
  return place.endsAt + tournament.offset;
}
