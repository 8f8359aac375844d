import type { Part } from '../part.ts';

const yes = () => true;

export const twist: Part = {
  queries: {
    getTwistTournamentEntryFeeBreakup: () => ({
      bonus: 3,
      depositBonus: 7,
      deposit: 0,
      winnings: 0,
      bonusPercentage: 0.3,
      depositRequired: 0,
      deltaFromMaxBonusUsage: 0,
    }),
  },
  mutations: {
    joinTwistTournament: ({ tournamentID, configID }) => tournamentID ?? configID ?? '1',
    updateTournamentScore: yes,
    leaveTwistTournament: yes,
    resetAllBots: yes,
    addBotsToTwistTournament: yes,
    resumeTwistTournament: yes,
    pauseTwistTournament: yes,
    recalculateTwistTournamentConfigPrizePool: yes,
  },
};
