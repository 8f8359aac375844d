import { ORGANISER } from '../accounts/seed.ts';
import { HOUR } from '../day.ts';
import { gameTitles } from '../gameTitles.ts';
import { pageOf } from '../page.ts';
import type { Asked, Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import { inNanoseconds } from '../scalars.ts';
import { rows } from './rows.ts';

/** Only whoever made the tournament, or asked with its code, may read the code. */
const tournaments = ({ world, viewer }: Asked, askedWith?: string) => {
  const creator = world.accounts.withPhone(ORGANISER);
  return rows((number) => {
    const privateCode = `CODE${number}`;
    const cashRewards = [{ minRank: 1, maxRank: 1, cashReward: 18 * number }];
    return {
      id: `custom-${number}`,
      gameTitle: gameTitles[0],
      state: 'open',
      mode: 'user_created',
      scheduled: true,
      isPublicContest: true,
      name: `Ishaan's cup ${number}`,
      privateCode: creator === viewer || askedWith === privateCode ? privateCode : null,
      creator,
      startsAt: world.now() + number * HOUR,
      currentSize: 2,
      currentSizeHint: { message: 'Filling up', currentInterval: 1, totalIntervals: 5 },
      cashRewards: { max: cashRewards, current: cashRewards },
      config: {
        format: 'timed_race',
        entryFee: 2 * number,
        size: { minimumSize: 2, totalSize: 10 },
        duration: { totalRunningTime: inNanoseconds(3600) },
        supportedGameModeMaps: [{ name: 'Classic-Ranked - Erangel', mode: 'classic-ranked', map: 'erangel' }],
        supportedBGMITiers: [],
      },
    };
  });
};

export const customTournaments: Part = {
  queries: {
    getCustomContests: ({ page, opts }, asked) => {
      const search = (opts?.searchQuery ?? '').toLowerCase();
      return pageOf(
        tournaments(asked).filter(({ name }) => name.toLowerCase().includes(search)),
        page,
      );
    },
    getCashBattleByPrivateCode: ({ privateCode }, asked) => {
      const found = tournaments(asked, privateCode).find((one) => one.privateCode === privateCode);
      if (!found) throw new Refusal('No tournament has this code');
      return found;
    },
    getCashBattlePrizePoolBreakup: ({ playerCount, entryFee, takeRate }) => {
      const totalPrizePool = playerCount * entryFee;
      const creatorTakeAmount = totalPrizePool * (takeRate ?? 0);
      const serviceTakeAmount = totalPrizePool * 0.1;
      const actualNetPrizePool = Math.max(0, totalPrizePool - creatorTakeAmount - serviceTakeAmount);
      return {
        creatorTakeAmount,
        serviceTakeAmount,
        totalPrizePool,
        actualNetPrizePool,
        breakup: [{ minRank: 1, maxRank: 1, cashReward: Math.floor(actualNetPrizePool) }],
      };
    },
    validateCustomCashBattleRewardSplit: () => true,
  },
  mutations: {
    createAndScheduleUserCreatedContest: (_, asked) => ({ cashBattle: tournaments(asked)[0] }),
  },
  userFields: { privateContestsCreated: ({ phoneNumber }) => (phoneNumber === ORGANISER ? 40 : 0) },
};
