import type { Tier } from './tiers.ts';

/** A player as the backend knows them. Their money, contests and tournaments are kept elsewhere, under the id. */
export interface Account {
  readonly id: string;
  /** Null for a bot, which nobody signs in as. */
  readonly phoneNumber: string | null;
  readonly createdAt: number;
  readonly referralCode: string;
  /** What this account is for, shown where testers choose one. */
  readonly about: string;
  username: string;
  email: string | null;
  /** Roles, such as "twist_admin". */
  tags: readonly string[];
  /** Leads other players, and is ranked among those who do. */
  isLead: boolean;
  gameTitleID: string | null;
  /** Known once the player has proved who they are. */
  panNumber: string | null;
  /** How often their proof was refused. After the third time only support can help. */
  kycRefusals: number;
  /** In the outside game. */
  tier: Tier;
  primeStatus: 'prime' | 'dirty' | 'non_prime';
  /** 0 for a player without strikes. */
  strikeTier: number;
  signUpRewardClaimed: boolean;
  fingerprint: string | null;
  /**
   * Why this player's device is refused. Everybody who tries things out shares one browser, so the rule of one
   * account for each device holds only for accounts that are told to break it.
   */
  deviceRefusal: 'another account' | 'another device' | null;
  credits: number;
  /** The first-use flags, as the app sent them. */
  flags: Readonly<Record<string, unknown>>;
}

export const isStaff = ({ tags }: Account): boolean => tags.includes('twist_admin');

/** What a player with strikes may still do. */
export const allowances = ({ strikeTier }: Account) => ({
  isWithdrawalAllowed: strikeTier < 1,
  isJoiningContestAllowed: strikeTier < 2,
  isShopAllowed: strikeTier < 3,
});
