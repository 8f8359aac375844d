/*
 * Holds the backend's state in one object, which most parts receive so that they can reach each
 * other through it. Building a World sets up its parts and seeds them under the time `bornAt`.
 * Later changes go through `change`, which also hands them to the replica if there is one. Time is
 * read from `events`, and ids are counted here for each kind.
 */
import type { DocumentData } from '../src/platform/documents.ts';
import { Accounts } from './accounts/accounts.ts';
import { Codes } from './accounts/codes.ts';
import { seedAccounts } from './accounts/seed.ts';
import { Sessions } from './accounts/sessions.ts';
import { Changes } from './changes.ts';
import type { Clock } from './clock.ts';
import type { ReadConfig } from './config.ts';
import { addBots } from './contests/bots.ts';
import { Contests } from './contests/contests.ts';
import { Joins } from './contests/joins.ts';
import { seedTournaments } from './custom/seed.ts';
import type { Documents } from './documents.ts';
import { Events } from './events.ts';
import { FairPlay } from './fairPlay/fairPlay.ts';
import { Features } from './features.ts';
import { Ledger } from './ledger/ledger.ts';
import { seedMoney } from './ledger/seed.ts';
import { Offers } from './offers/part.ts';
import type { Phone } from './phone.ts';
import { Pushes } from './push/pushes.ts';
import { Friends } from './referral/friends.ts';
import { seedFriends } from './referral/seed.ts';
import type { Replica } from './replica.ts';
import { Calendars } from './rewards/calendars.ts';
import { seedCalendars } from './rewards/seed.ts';
import { Shows } from './twist/shows.ts';
import { Versions } from './versions/versions.ts';

/** All data of the backend. A reset makes a new World. */
export class World {
  /**
   * Reads `events` when called, not here: the constructor sets that field only after these
   * initializers have run.
   */
  readonly changes = new Changes(() => this.events.play());
  readonly events: Events;
  /**
   * The parts made in these initializers get a World that is not finished: `events`, `accounts`,
   * `pushes` and `versions` are still unset. Their constructors may keep the World, but must not
   * use those four.
   */
  readonly codes = new Codes(this);
  readonly sessions = new Sessions(this);
  readonly accounts: Accounts;
  readonly ledger = new Ledger(this);
  readonly features = new Features();
  readonly contests = new Contests(this);
  readonly fairPlay = new FairPlay(this);
  readonly joins = new Joins(this);
  readonly shows = new Shows(this);
  readonly calendars = new Calendars(this);
  readonly friends = new Friends(this);
  readonly offers = new Offers(this);
  readonly pushes: Pushes;
  readonly versions: Versions;
  /** Answers the queries, if the sandbox lags. */
  replica: Replica | undefined;
  readonly #lastIds = new Map<string, number>();

  constructor(
    clock: Pick<Clock, 'now'>,
    readonly phone: Pick<Phone, 'push' | 'record' | 'setting'>,
    readonly config: ReadConfig,
    readonly documents: Pick<Documents, 'read' | 'merge' | 'remove'> & {
      set(key: string, data: DocumentData): void;
    },
    readonly bornAt = clock.now(),
  ) {
    // Comes before `versions`, whose constructor asks for the time at once to date its first
    // version.
    this.events = new Events(clock);
    this.accounts = new Accounts(this);
    this.pushes = new Pushes(phone);
    this.versions = new Versions(phone, () => this.now());
    // All at one moment, so that a replica's seed is the same.
    this.events.at(bornAt, () => this.#seed());
    this.events.play();
  }

  /**
   * The contests and the shows get the same bots, so `addBots` runs before both. Where a step
   * draws on `nextId`, its place in this order decides its ids.
   */
  #seed(): void {
    seedAccounts(this);
    seedMoney(this);
    const bots = addBots(this);
    this.contests.seed(bots);
    seedTournaments(this);
    this.shows.seed(bots);
    seedFriends(this);
    seedCalendars(this);
  }

  /** Carries this out now, and in the replica once that has come as far. */
  change<T>(run: (world: World) => T): T {
    // `run` may be carried out on two Worlds, so it must work on the one it is given and not on
    // one it has captured. The result comes from this World.
    this.replica?.repeat(run);
    return run(this);
  }

  /** The sandbox's time, in milliseconds since 1970. */
  now(): number {
    return this.events.now();
  }

  /** The same seed gives the same ids: "1001", "1002", counted for each kind of thing. */
  nextId(kind: string): string {
    // Two kinds can both have a "1001", so an id is unique only within its kind.
    const id = (this.#lastIds.get(kind) ?? 1000) + 1;
    this.#lastIds.set(kind, id);
    return String(id);
  }
}
