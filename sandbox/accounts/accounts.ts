/*
 * Keeps the sandbox's accounts in memory by id and fills in what a new one leaves open. Lookups
 * hand out the stored objects themselves, so a change made by a caller is a change to the account.
 */
import type { World } from '../world.ts';
import type { Account } from './account.ts';

/** Everybody who has signed up, and the bots that play beside them. */
export class Accounts {
  readonly #byId = new Map<string, Account>();

  constructor(private readonly world: World) {}

  add(known: Partial<Account>): Account {
    // Taken out first because other defaults are built from it: id 7 gives `PLAY7` and `Gamer7`.
    // The given fields are spread last and win over the defaults.
    const { id = this.world.nextId('user') } = known;
    const account: Account = {
      id,
      phoneNumber: null,
      createdAt: this.world.now(),
      referralCode: `PLAY${id}`,
      about: '',
      username: `Gamer${id}`,
      email: null,
      tags: [],
      isLead: false,
      gameTitleID: null,
      panNumber: null,
      kycRefusals: 0,
      tier: 'gold',
      primeStatus: 'non_prime',
      strikeTier: 0,
      signUpRewardClaimed: false,
      fingerprint: null,
      deviceRefusal: null,
      credits: 0,
      flags: {},
      ...known,
    };
    this.#byId.set(id, account);
    return account;
  }

  all(): Account[] {
    return [...this.#byId.values()];
  }

  find(id: string): Account | undefined {
    return this.#byId.get(id);
  }

  /**
   * Bots have null here, which equals no string, so they are never found.
   */
  withPhone(phoneNumber: string): Account | undefined {
    return this.all().find((account) => account.phoneNumber === phoneNumber);
  }

  remove(id: string): void {
    this.#byId.delete(id);
  }
}
