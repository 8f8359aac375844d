import type { Part } from '../part.ts';

export const conflictCheck: Part = {
  mutations: {
    findConflictingContestAndRecommendAlternative: () => ({ conflictReason: 'invalid' }),
  },
};
