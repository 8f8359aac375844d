/** A player as the backend knows them. Their money, contests and tournaments are kept elsewhere, under the id. */
export interface Account {
  readonly id: string;
  /** Null for a bot, which nobody signs in as. */
  readonly phoneNumber: string | null;
  readonly createdAt: number;
  username: string;
  tags: string[];
  gameTitleID: string | null;
  hasKyc: boolean;
  primeStatus: 'prime' | 'dirty' | 'non_prime';
  strikeTier: number;
  fingerprint: string | null;
  deviceToken: string | null;
  /** The first-use flags, as the app sent them. */
  flags: Readonly<Record<string, unknown>>;
}
