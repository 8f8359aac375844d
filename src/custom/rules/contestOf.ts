/*
 * Makes a Contest out of a draft, so that the usual card can show a tournament that does not exist
 * yet. It goes through creationOf, which also builds the request, and so the name, the start, the
 * sizes and the prizes agree with what would be sent.
 */
import { Contest } from '../../contests/contest.ts';
import { CashBattleCurrentSizeHint } from '../../models/cashBattle.ts';
import { CashBattleDuration, CashBattleEntryInfo, CashBattleRewards } from '../../models/contestConfig.ts';
import { entryFee } from '../../ticket/entryFee.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import { creationOf } from './creationOf.ts';
import type { Limits } from './limits.ts';

/**
 * A contest holds its durations in nanoseconds, a draft in minutes: 20 minutes become
 * 1,200,000,000,000.
 */
const MINUTE_NS = 60_000_000_000;
/** The card counts down to the start from so long before it. Earlier it shows the places that are left. */
const KICK_OFF_NS = 10 * MINUTE_NS;

/** The tournament as players will see it. */
export function contestOf(draft: CustomTournamentInfo, now: number, limits: Limits): Contest {
  // `now` matters for a draft without a chosen start, because its start is then worked out from
  // the present time.
  const creation = creationOf(draft, now, limits);
  const { customRewardsSplit: prizes, size } = creation;
  return Contest({
    id: '',
    state: 'open',
    mode: 'userCreated',
    isScheduled: true,
    name: creation.name,
    startsAt: creation.startsAt,
    crowd: CashBattleCurrentSizeHint({ message: '' }),
    prizes: CashBattleRewards({ max: prizes, current: prizes }),
    fee: entryFee(creation.entryFee, CashBattleEntryInfo({})),
    minPlayers: size.minimumSize,
    maxPlayers: size.totalSize,
    duration: CashBattleDuration({
      totalRunningTime: draft.duration * MINUTE_NS,
      kickOffDuration: KICK_OFF_NS,
    }),
    maps: creation.supportedGameModeMaps,
    isPublic: creation.isPublicContest,
  });
}
