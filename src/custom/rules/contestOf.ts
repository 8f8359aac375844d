import { Contest } from '../../contests/contest.ts';
import { CreateAndScheduleUserCreatedContestOpts } from '../../models/inputs.ts';
import type { CustomTournamentInfo } from '../customTournamentInfo.ts';
import { creationOf } from './creationOf.ts';
import type { Limits } from './limits.ts';

const MINUTE_NS = 60_000_000_000;
/** Before that the card tells of the places that are left. */
const KICK_OFF_NS = 10 * MINUTE_NS;

/** The tournament as its players will see it. */
export function contestOf(draft: CustomTournamentInfo, now: number, limits: Limits): Contest {
  const creation = CreateAndScheduleUserCreatedContestOpts.write(creationOf(draft, now, limits));
  const { customRewardsSplit: prizes } = creation;
  return Contest.read({
    id: '',
    state: 'open',
    mode: 'user_created',
    scheduled: true,
    name: creation.name,
    startsAt: creation.startsAt,
    currentSizeHint: { message: '' },
    cashRewards: { max: prizes, current: prizes },
    config: {
      entryFee: creation.entryFee,
      size: creation.size,
      duration: { totalRunningTime: draft.duration * MINUTE_NS, kickOffDuration: KICK_OFF_NS },
      supportedGameModeMaps: creation.supportedGameModeMaps,
    },
    isPublicContest: creation.isPublicContest,
  });
}
