/*
 * Chooses the tune that goes with a results table. The table and whether it is the last one pick a
 * list, and a checksum of tournament and round picks one entry of it.
 */
import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import { checksum } from '../../value/checksum.ts';

const five = [1, 2, 3, 4, 5] as const;

const tunes = {
  winnersTable: {
    between: five.map((number) => `leaderboardWinner${number}` as const),
    atLast: ([2, 3, 4, 5] as const).map((number) => `finalLeaderboardTop3winner${number}` as const),
  },
  losersTable: {
    between: five.map((number) => `leaderboardLoser${number}` as const),
    atLast: five.map((number) => `finalLeaderboardLoser${number}` as const),
  },
} satisfies Record<string, Record<string, readonly SoundEvent[]>>;

/** Picks one of several tunes, the same on all phones of a round. */
export function tuneOf(
  table: keyof typeof tunes,
  isLast: boolean,
  tournamentId: string | null,
  round: number,
): SoundEvent {
  const choice = tunes[table][isLast ? 'atLast' : 'between'];
  // A null tournament goes in as the text "null". The remainder stays inside the list, which has 4
  // entries for the winners' last table and 5 otherwise.
  return choice[checksum(`${tournamentId} ${round}`) % choice.length]!;
}
