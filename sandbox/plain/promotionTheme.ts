import type { Part } from '../part.ts';

export const promotionTheme: Part = {
  queries: { getContestPromotionTheme: () => ({ theme: 'default', slotGroupDescriptions: [] }) },
};
