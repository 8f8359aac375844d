/** The ranks of the outside game, from the lowest up. */
export const tiers = [
  'bronze',
  'silver',
  'gold',
  'platinum',
  'diamond',
  'crown',
  'ace',
  'ace_master',
  'ace_dominator',
  'conqueror',
] as const;
export type Tier = (typeof tiers)[number];
