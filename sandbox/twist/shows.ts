/*
 * Runs the life of each tournament: opening, joining and leaving, start, pauses, rounds and end. A
 * show lives in memory, and each change of its record goes through `#change`, which also writes
 * the document. Everything timed is an event of the world's clock that cannot be taken back, so
 * each checks when it runs whether it still applies. Waiting shows compare their announced start,
 * and running ones their `scheduleVersion`. Seating or removing players before the start leads to
 * `#playersChanged`, which adjusts prizes and plans the start.
 */
import '../../src/value/temporal.ts';
import { twistGames } from '../../src/games/catalogue.ts';
import { time } from '../../src/models/kit/time.ts';
import {
  configPath,
  FirestoreUserDoc,
  TwistTournament,
  TwistTournamentConfig,
  tournamentPath,
  userPath,
} from '../../src/twist/records.ts';
import { SWITCHES_PATH } from '../../src/twist/rules/gameSwitches.ts';
import { phasesOf, playTimes, whereIs } from '../../src/twist/rules/whereIs.ts';
import { toRupees } from '../../src/value/paise.ts';
import { copy } from '../../src/value/value.ts';
import { type Account, allowances, isStaff } from '../accounts/account.ts';
import { chance } from '../contests/chance.ts';
import { bookingsOf, type FeeSplit, splitEntryFee } from '../ledger/entryFee.ts';
import { type Wallet, wallets } from '../ledger/ledger.ts';
import { sumText, toPaise } from '../ledger/money.ts';
import { Refusal, refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import { closeBoard, openBoards, playBots, removeFromBoards } from './boards.ts';
import { choiceOfBot, drawGames } from './games.ts';
import { MEGA_PLANS, type MegaPlan, QUICK_PLANS, type ShowPlan, usualConfig, usualRound } from './plans.ts';
import { withPrizes } from './prizes.ts';
import { isPerson, isWaiting, type Show } from './show.ts';

/** When the clock jumps by a day, only the shows of the last minutes are played afterwards. */
const CAUGHT_UP_MS = 15 * 60_000;
/** How often the boards are written with the bots' new points. */
const BEAT_MS = 200;
/** A player's document names the tournament for so long after its end. */
const NAMED_AFTER_END_MS = 30_000;

/**
 * What `open` needs to make a show. Giving `scheduledStartsAt` makes it a scheduled one, which
 * starts at that time; without it the show is instant and starts once enough players are in.
 */
interface Opening {
  /** Fields as in the documents. Missing ones are taken from `usualConfig`. */
  readonly config?: Readonly<Record<string, unknown>>;
  /**
   * The plan that the show belongs to. Without one, the show's own id takes its place.
   */
  readonly configID?: string;
  readonly scheduledStartsAt?: number;
  /** How many bots join one after the other until the start. */
  readonly botsExpected?: number;
}

/**
 * Names a show directly or by its configuration. If both are given, `tournamentID` decides.
 */
interface ShowKey {
  readonly tournamentID?: string | null;
  readonly configID?: string | null;
}

const timeOf = (epochMs: number) => time.read(new Date(epochMs).toISOString());

/** The field of a player's document that names the show. A player may be in one of each kind. */
const fieldOf = ({ record }: Show) => (record.scheduled ? 'scheduledTournamentId' : 'instantTournamentId');

/** All live tournaments, from the first player to the last prize. */
export class Shows {
  /**
   * Shows in which people have played stay here after their end, so a search must ask whether a
   * show is waiting or over.
   */
  readonly #all = new Map<string, Show>();
  #bots: readonly Account[] = [];

  constructor(private readonly world: World) {}

  /**
   * Has to run before anything is joined. The bots are set first, because the quick shows opened
   * below seat some of them at once. Plans that open on demand get only their configuration
   * document.
   */
  seed(bots: readonly Account[]): void {
    this.#bots = bots;
    this.world.documents.set(`twist/${SWITCHES_PATH}`, {});
    for (const plan of QUICK_PLANS) {
      const config = TwistTournamentConfig.write(copy(configOf(plan.config), { id: plan.id }));
      this.world.documents.set(`twist/${configPath(plan.id)}`, { ...config, instant: true });
      if (!plan.opensOnDemand) this.#openQuick(plan);
    }
    for (const plan of MEGA_PLANS) this.#openMega(plan);
  }

  all(): Show[] {
    return [...this.#all.values()];
  }

  get(id: string): Show {
    const show = this.#all.get(id);
    if (!show) throw new Refusal('This tournament does not exist any more');
    return show;
  }

  /**
   * Registers the show before the first `#playersChanged`, which writes its document with no
   * players and the prizes for that. Prizes count as the show's own as soon as one round names
   * them, the same test that `configOf` makes.
   */
  open({ config = {}, configID, scheduledStartsAt, botsExpected = 0 }: Opening): Show {
    const id = this.world.nextId('show');
    const show: Show = {
      id,
      record: TwistTournament({
        id,
        createdAt: timeOf(this.world.now()),
        scheduledStartsAt: scheduledStartsAt === undefined ? null : timeOf(scheduledStartsAt),
        scheduled: scheduledStartsAt !== undefined,
        configId: configID ?? id,
        config: copy(configOf(config), { id: configID ?? id }),
      }),
      players: new Map(),
      rounds: [],
      hasOwnPrizes: roundsIn(config)?.some((round) => 'rankRewardInfo' in round) ?? false,
      hasOwnGames: 'gameIds' in config,
      botsExpected,
      scheduleVersion: 0,
    };
    this.#all.set(id, show);
    this.#playersChanged(show);
    // Spreads the expected bots evenly over the time left: with 260 seconds and 12 bots, one comes
    // every 20 seconds, the last 20 seconds before the start. Instant shows have no time to
    // divide, so their bots wait for the first person to join.
    if (scheduledStartsAt !== undefined) {
      this.#startAt(show, scheduledStartsAt);
      this.#expectBots(show, (scheduledStartsAt - this.world.now()) / (botsExpected + 1));
    }
    return show;
  }

  /** Takes the fee and a place, and returns the show. A repeated call returns the same show and takes nothing. */
  join(account: Account, { tournamentID, configID }: ShowKey): Show {
    // Looked up before all checks, so a repeated call succeeds even when the show has begun or
    // filled up. By its id a finished show is found too. By configuration a finished one is passed
    // over, so the player can join the next.
    const known = this.all().find(
      (show) =>
        show.players.has(account.id) &&
        (tournamentID ? show.id === tournamentID : show.record.configId === configID && !this.#isOver(show)),
    );
    if (known) return known;
    const show = this.#showToJoin({ tournamentID, configID });
    const split = this.#feeSplitOf(show.record.config, account.id);
    this.world.features.requireOpen('rmg', this.world.now());
    // All of this is checked before the booking, so a refused player pays nothing.
    refuseWhen([
      [!allowances(account).isJoiningContestAllowed, 'Your strikes do not allow joining tournaments'],
      [!isWaiting(show), 'This tournament has begun'],
      [show.players.size >= show.record.config.maxPlayers, 'This tournament is full'],
      [this.#isInAnother(show, account.id), 'You are already part of a tournament'],
      [split.missing > 0, `Add ${sumText(split.missing)} to your wallet to join this tournament`],
    ]);
    // The lines carry the show's id, which `leave` needs to find them. Booking comes before
    // seating, so a failed booking leaves no unpaid place.
    this.world.ledger.book(account.id, bookingsOf(split, 'twist_tournament_join'), { tournamentID: show.id });
    this.#seat(show, account);
    // Each person who joins starts another row of arrivals, one bot a second. All rows draw on the
    // same `botsExpected`, so two people bring the bots faster but not in greater number.
    if (!show.record.scheduled) this.#expectBots(show, 1000);
    return show;
  }

  /** Frees the place and refunds the fee to the wallets that have paid it. */
  leave(account: Account, id: string): void {
    const show = this.get(id);
    if (!isWaiting(show) && isStaff(account)) {
      this.#removeAfterStart(show, account.id);
      return;
    }
    // Once enough players are in, nobody can leave, so a refund never undoes a start that has been
    // announced.
    refuseWhen([
      [!show.players.has(account.id), 'You are not in this tournament'],
      [!isWaiting(show), 'This tournament has begun, you cannot leave it any more'],
      [hasEnoughPlayers(show), "You can't leave this tournament"],
    ]);
    // Adds up all lines of this show by wallet, including those of earlier joining and leaving. A
    // fee of 1000 paise paid, refunded and paid again gives -1000 + 1000 - 1000 = -1000, so 1000
    // go back.
    const paid = new Map<Wallet, number>(wallets.map((wallet) => [wallet, 0]));
    for (const { wallet, paise, data } of this.world.ledger.lines(account.id))
      if (data.tournamentID === id) paid.set(wallet, paid.get(wallet)! + paise);
    const refund = [...paid].map(([wallet, paise]) => ({
      wallet,
      paise: -paise,
      type: 'twist_tournament_refund',
    }));
    this.world.ledger.book(account.id, refund, { tournamentID: id });
    show.players.delete(account.id);
    this.#removeFromDocument(show, account.id);
    this.#playersChanged(show);
  }

  /** Staff may leave after the start too. They get no refund. */
  #removeAfterStart(show: Show, userID: string): void {
    // `#playersChanged` is left out on purpose of the rules: the player count and the prizes stay
    // as they were at the start.
    show.players.delete(userID);
    removeFromBoards(this.world, show, userID);
    this.#removeFromDocument(show, userID);
  }

  /** How the player would pay the fee now. */
  #feeSplitOf({ entryFee, bonusUsagePercentage }: TwistTournamentConfig, userID: string): FeeSplit {
    return splitEntryFee(
      toPaise(toRupees(entryFee)),
      bonusUsagePercentage,
      this.world.ledger.balances(userID),
    );
  }

  /**
   * Tells the fee without opening a show. If none is waiting for the configuration, the plan's own
   * settings are used; if there is no such plan either, `#showToJoin` refuses.
   */
  feeSplitFor(wish: ShowKey, userID: string): FeeSplit {
    const plan = this.#isOpen(wish) ? undefined : planOf(wish);
    return this.#feeSplitOf(plan ? configOf(plan.config) : this.#showToJoin(wish).record.config, userID);
  }

  addBots(show: Show, count: number): void {
    if (!isWaiting(show)) throw new Refusal('This tournament has begun');
    // The show's id decides where in the list the search begins, and it wraps around: from place
    // 30 of 40 it goes to 39 and then on from 0. Different shows thus get different bots, and the
    // same id gets the same ones.
    const first = Math.floor(chance(show.id) * this.#bots.length);
    const free = this.#bots.map((_, place) => this.#bots[(first + place) % this.#bots.length]!);
    // Never more than there are free places, so fewer bots than asked for may come, without an
    // error. They pay no fee.
    const places = Math.min(count, show.record.config.maxPlayers - show.players.size);
    for (const bot of free.filter(({ id }) => !show.players.has(id)).slice(0, places)) this.#seat(show, bot);
  }

  /** Removes all bots from the shows that have not begun. */
  resetBots(): void {
    // All bots of a show go first, and then `#playersChanged` runs once. It may call off an
    // announced start. `botsExpected` stays, so bots still due can join afterwards.
    for (const show of this.all().filter(isWaiting)) {
      for (const account of show.players.values()) {
        if (isPerson(account)) continue;
        show.players.delete(account.id);
        this.#removeFromDocument(show, account.id);
      }
      this.#playersChanged(show);
    }
  }

  /** Starts the show at once, with the players who are in. */
  start(show: Show): void {
    if (!isWaiting(show)) throw new Refusal('This tournament has begun');
    if (show.players.size === 0) throw new Refusal('Nobody is in this tournament');
    // Missing players are not filled up here, unlike at a planned start. A start planned earlier
    // finds the show no longer waiting and does nothing.
    this.#start(show);
  }

  pause(show: Show): void {
    if (isWaiting(show)) throw new Refusal('This tournament has not begun');
    if (show.record.pausedAt !== null) return;
    // Makes the planned beats, round ends and show end void. `#planPhases` plans them anew on
    // resuming.
    show.scheduleVersion++;
    this.#change(show, { pausedAt: timeOf(this.world.now()) });
  }

  /** Continues a paused show. Its clock goes on from the time of the pause. */
  resume(show: Show): void {
    const { pausedAt, offset } = show.record;
    if (pausedAt === null) return;
    const pausedForMs = this.world.now() - pausedAt.epochMilliseconds;
    // Pauses add up: two of 60 seconds make an offset of 120,000 ms. The record has to change
    // before `#planPhases`, which reads the offset from it.
    this.#change(show, { pausedAt: null, offset: offset + pausedForMs });
    this.#planPhases(show);
  }

  #openQuick({ id, config, bots }: ShowPlan): Show {
    const show = this.open({ configID: id, config, botsExpected: bots.later });
    this.addBots(show, bots.now);
    return show;
  }

  /** Opens the next show of a plan, and plans the opening of the one after that. */
  #openMega(plan: MegaPlan): void {
    const { id, config, bots, everyMs, aheadMs } = plan;
    // After a jump of the clock, the shows in the skipped time are left out except for the last 15
    // minutes. A lag of three hours skips 2 hours and 45 minutes.
    const skippedMs = Math.max(0, this.world.events.lag() - CAUGHT_UP_MS);
    // Example with a show every 6 hours, 2 hours ahead: at hour 5, floor(7 / 6) = 1 gives a start
    // at hour 12 and the next opening at hour 10. Then floor(12 / 6) = 2 gives hour 18, so no
    // start is opened twice.
    const begun = Math.floor((this.world.now() + skippedMs + aheadMs) / everyMs);
    const scheduledStartsAt = (begun + 1) * everyMs;
    const show = this.open({ configID: id, config, scheduledStartsAt, botsExpected: bots.later });
    this.addBots(show, bots.now);
    this.world.events.at(scheduledStartsAt - aheadMs, () => this.#openMega(plan));
  }

  #isOpen({ tournamentID, configID }: ShowKey): boolean {
    return !!tournamentID || this.all().some((one) => one.record.configId === configID && isWaiting(one));
  }

  /**
   * May open a show: if none is waiting for a quick plan, a new one is made. This is how shows on
   * demand come about.
   */
  #showToJoin({ tournamentID, configID }: ShowKey): Show {
    if (tournamentID) return this.get(tournamentID);
    const show = this.all().find((one) => one.record.configId === configID && isWaiting(one));
    if (show) return show;
    const plan = planOf({ configID });
    if (!plan) throw new Refusal('This tournament does not exist any more');
    return this.#openQuick(plan);
  }

  #isOver({ record }: Show): boolean {
    return whereIs(record, this.world.now()).phase === 'over';
  }

  /**
   * Instant and scheduled shows are counted apart, because a player's document has one field for
   * each kind.
   */
  #isInAnother(show: Show, userID: string): boolean {
    return this.all().some(
      (other) =>
        other.record.scheduled === show.record.scheduled && other.players.has(userID) && !this.#isOver(other),
    );
  }

  /**
   * Replaces the record instead of altering it, so a record or `config` read before this call is
   * out of date afterwards.
   */
  #change(show: Show, changes: Partial<TwistTournament>): void {
    show.record = copy(show.record, changes);
    this.world.documents.set(`twist/${tournamentPath(show.id)}`, TwistTournament.write(show.record));
  }

  /**
   * The player is added first, since `#playersChanged` counts the map. Only bots get game
   * preferences written; those of people are left alone.
   */
  #seat(show: Show, account: Account): void {
    show.players.set(account.id, account);
    this.world.documents.merge(`twist/${userPath(account.id)}`, {
      id: account.id,
      [fieldOf(show)]: show.id,
      ...(!isPerson(account) && { gamePreferences: choiceOfBot(account.id) }),
    });
    this.#playersChanged(show);
  }

  /** Removes the show from the player's document, unless that names another one by now. */
  #removeFromDocument(show: Show, userID: string): void {
    const key = `twist/${userPath(userID)}`;
    const field = fieldOf(show);
    if (this.world.documents.read(key)?.[field] === show.id)
      this.world.documents.merge(key, { [field]: null });
  }

  #playersChanged(show: Show): void {
    const { config, scheduled, scheduledStartsAt } = show.record;
    const playerCount = show.players.size;
    this.#change(show, {
      playerCount,
      config: show.hasOwnPrizes ? config : withPrizes(config, playerCount),
    });
    // Nothing to do for a fixed start, or if the announcement already fits: enough players and a
    // time, or too few and none. The fifth of five players thus sets the start, and a sixth does
    // not delay it.
    if (scheduled || hasEnoughPlayers(show) === (scheduledStartsAt !== null)) return;
    if (hasEnoughPlayers(show))
      this.#startAt(show, this.world.now() + config.kickOffWaitTimeInSeconds * 1000);
    else this.#change(show, { scheduledStartsAt: null });
  }

  /** Announces the start and plans it. It is skipped if the announced time has changed by then. */
  #startAt(show: Show, startsAt: number): void {
    this.#change(show, { scheduledStartsAt: timeOf(startsAt) });
    this.world.events.at(startsAt, () => {
      // A start that was called off, or announced again for another time, leaves its old event
      // behind. The comparison makes that one do nothing.
      if (!isWaiting(show) || show.record.scheduledStartsAt?.epochMilliseconds !== startsAt) return;
      // A scheduled show starts at its time however few have come, so bots fill it up to the
      // minimum.
      this.addBots(show, missingPlayers(show));
      this.#start(show);
    });
  }

  #expectBots(show: Show, gapMs: number): void {
    const next = () => {
      // The row ends with the start or when no bot is expected any more. The count goes down
      // before the bot is seated, so rows running side by side never bring too many.
      if (!isWaiting(show) || show.botsExpected === 0) return;
      show.botsExpected--;
      this.addBots(show, 1);
      this.world.events.after(gapMs, next);
    };
    this.world.events.after(gapMs, next);
  }

  /**
   * The order matters: `#planPhases` goes through the rounds that `openBoards` has made and needs
   * the start time in the record. The next quick show opens last, when this one no longer counts
   * as waiting. Mega shows are not found by `planOf`, since `#openMega` plans their successors.
   */
  #start(show: Show): void {
    for (const id of show.players.keys()) this.world.friends.reachStep(id, 'first_tournament_played');
    if (!show.hasOwnGames) this.#drawGames(show);
    openBoards(this.world, show);
    this.#change(show, { startsAt: timeOf(this.world.now()) });
    this.#planPhases(show);
    const plan = planOf({ configID: show.record.configId });
    if (plan && !plan.opensOnDemand) this.#openQuick(plan);
  }

  #drawGames(show: Show): void {
    const { config } = show.record;
    // Taken from the documents at the moment of the start, so the latest preferences of everybody
    // who is in count.
    const choices = [...show.players.keys()].map(
      (id) => FirestoreUserDoc.read(this.world.documents.read(`twist/${userPath(id)}`) ?? {}).gamePreferences,
    );
    const switches = this.world.documents.read(`twist/${SWITCHES_PATH}`);
    const gameIds = drawGames(show.id, choices, config.rounds.length, switches);
    this.#change(show, { config: copy(config, { gameIds }) });
  }

  /** Plans the rest of the show: the bots' answers, the end of each round and the end of all. */
  #planPhases(show: Show): void {
    // The new version voids whatever was planned before, so no event runs twice after a pause.
    const version = ++show.scheduleVersion;
    const { events } = this.world;
    // Turns the show's time into the clock's. After a pause of 60 seconds, a board due to close 30
    // seconds into the show closes 90 seconds after the start.
    const at = (tournamentTime: number, run: () => void) =>
      events.at(tournamentTime + show.record.offset, () => {
        if (show.scheduleVersion === version) run();
      });
    for (const [index, { isClosed }] of show.rounds.entries()) {
      const round = index + 1;
      const times = playTimes(show.record, round);
      // Rounds closed before a pause are not planned again, or their end would run a second time.
      if (isClosed || !times) continue;
      const beat = () => {
        if (show.scheduleVersion !== version || show.rounds[index]!.isClosed) return;
        playBots(this.world, show, round);
        // While the clock catches up after a jump, the beat is as long as the lag, so a long
        // stretch takes few steps instead of one every 200 ms.
        events.after(Math.max(BEAT_MS, events.lag()), beat);
      };
      at(times.startsAt, beat);
      at(times.closesAt, () => closeBoard(this.world, show, round));
    }
    const end = phasesOf(show.record).at(-1)?.endsAt ?? this.world.now();
    at(end + NAMED_AFTER_END_MS, () => this.#end(show));
  }

  #end(show: Show): void {
    for (const id of show.players.keys()) this.#removeFromDocument(show, id);
    // A show in which a person is left stays readable with its document. One with bots alone is
    // removed, or the repeated plans would pile up without end.
    if ([...show.players.values()].some(isPerson)) return;
    this.#all.delete(show.id);
    this.world.documents.remove(`twist/${tournamentPath(show.id)}`);
  }
}

/** How many more players the show needs to start by itself. */
export const missingPlayers = ({ players, record }: Show): number =>
  Math.max(0, record.config.minPlayersToStart - players.size);

const hasEnoughPlayers = ({ players, record }: Show) => players.size >= record.config.minPlayersToStart;

const roundsIn = (config: Readonly<Record<string, unknown>>) =>
  config.rounds as readonly object[] | undefined;

/**
 * Knows the quick plans only. For a mega show or one opened by a command it finds nothing.
 */
const planOf = ({ configID }: ShowKey) => QUICK_PLANS.find(({ id }) => id === configID);

/** As many rounds as there are games for, since none is played twice. */
const usualRounds = Array.from({ length: Math.min(4, twistGames.length) }, () => ({}));

/** The games of a tournament are drawn when it begins, unless they are named here. */
function configOf(given: Readonly<Record<string, unknown>>): TwistTournamentConfig {
  const games = (given.gameIds as readonly string[]) ?? [];
  // Given rounds decide how many there are, then the number of named games, then the usual four at
  // most.
  const named = roundsIn(given) ?? (games.length > 0 ? games.map(() => ({})) : usualRounds);
  const rounds = named.map((round) => ({ ...usualRound, ...round }));
  // Repeats the named games if there are more rounds: two games for three rounds give first,
  // second, first.
  const gameIds = games.length > 0 ? rounds.map((_, round) => games[round % games.length]) : [];
  // Given fields replace the usual ones whole. A `prizePoolConfig` of its own therefore has to
  // name the take rate again.
  const config = TwistTournamentConfig.read({ ...usualConfig, ...given, rounds, gameIds });
  // One round with prizes is enough to leave all rounds as given. Otherwise the prizes are worked
  // out for no players yet and follow each change in `#playersChanged`.
  return roundsIn(given)?.some((round) => 'rankRewardInfo' in round) ? config : withPrizes(config, 0);
}
