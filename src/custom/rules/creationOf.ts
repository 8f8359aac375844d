/*
 * Turns a draft into the request that creates the tournament. The name is trimmed, the start is
 * written in UTC, and the cut goes from percent to a fraction: 15 becomes 0.15. The minimum size
 * is never above the total: with a limit of 5 and 3 places, 3 players are needed. contestOf builds
 * its preview from the same record, so a change here shows on the card too.
 */
import {
  ContestDurationOpts,
  ContestGameModeMapDataOpts,
  ContestSizeOpts,
  CreateAndScheduleUserCreatedContestOpts,
  UserCreatedContestFinanceOpts,
} from '../../models/inputs.ts';
import type { RecordOf } from '../../models/kit/record.ts';
import { capitalize } from '../../ui/text/capitalize.ts';
import type { CreateTournamentSupportedMap, CustomTournamentInfo } from '../customTournamentInfo.ts';
import type { Limits } from './limits.ts';
import { prizesOf } from './pool.ts';
import { startOf } from './start.ts';

/**
 * Derived from the input record, so a field added there is known here without a second list.
 */
export type Creation = RecordOf<typeof CreateAndScheduleUserCreatedContestOpts>;

/** A small tournament starts only when it is full. */
export const neededPlayers = ({ playersCount }: CustomTournamentInfo, { minPlayers }: Limits): number =>
  Math.min(minPlayers, playersCount);

/**
 * For 'livik' the name is 'Classic-Ranked - Livik', while the map itself keeps its small letters.
 */
const gameModeMap = (map: CreateTournamentSupportedMap) =>
  ContestGameModeMapDataOpts({ name: `Classic-Ranked - ${capitalize(map)}`, map });

/** The request that creates the tournament. */
export const creationOf = (draft: CustomTournamentInfo, now: number, limits: Limits): Creation =>
  CreateAndScheduleUserCreatedContestOpts({
    name: draft.tournamentName.trim(),
    startsAt: Temporal.Instant.fromEpochMilliseconds(startOf(draft, now, limits)).toZonedDateTimeISO('UTC'),
    duration: ContestDurationOpts({ totalRunningTimeInMins: draft.duration }),
    size: ContestSizeOpts({ totalSize: draft.playersCount, minimumSize: neededPlayers(draft, limits) }),
    entryFee: draft.entryFee,
    financeOpts: UserCreatedContestFinanceOpts({ takeRate: draft.serviceTakeRate / 100 }),
    supportedGameModeMaps: [gameModeMap(draft.supportedMap)],
    supportedBGMITiers: draft.supportedTiers,
    privateGroupLinks: draft.groupLinks,
    isPublicContest: draft.isPublicContest,
    customRewardsSplit: prizesOf(draft),
  });
