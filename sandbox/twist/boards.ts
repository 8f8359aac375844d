import { microsOf } from '../../src/twist/micros.ts';
import { boardPath, TwistLeaderboardEntry } from '../../src/twist/records.ts';
import { rankBoard } from '../../src/twist/rules/board.ts';
import { playTimes, tournamentTime } from '../../src/twist/rules/whereIs.ts';
import { toRupees } from '../../src/value/paise.ts';
import { toPaise } from '../ledger/money.ts';
import { Refusal, refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';
import { beginBotPlay, playOn } from './bots.ts';
import { mostPoints } from './pace.ts';
import { isPerson, type Show } from './show.ts';

/** A new board's documents follow each other so slowly. */
const NEXT_DOCUMENT_AFTER_MS = 20;

function write(world: World, show: Show, round: number, userID: string, entry: TwistLeaderboardEntry) {
  show.rounds[round - 1]!.entries.set(userID, entry);
  writeDocument(world, show, round, userID);
}

/** Says how the entry stands, if the player is still in. */
function writeDocument({ documents }: World, show: Show, round: number, userID: string): void {
  const entry = show.rounds[round - 1]!.entries.get(userID);
  if (!entry) return;
  documents.set(`twist/${boardPath(show.id, round)}/${userID}`, TwistLeaderboardEntry.write(entry));
}

/** Every player gets an entry in every round. It counts at once, and its document comes later. */
export function openBoards(world: World, show: Show): void {
  const lastUpdated = microsOf(world.now());
  show.rounds = show.record.config.gameIds.map((game, index) => ({
    entries: new Map(),
    counted: new Set(),
    phones: new Map(),
    isClosed: false,
    bots: new Map(
      [...show.players.values()]
        .filter((account) => !isPerson(account))
        .map(({ id }) => [id, beginBotPlay(show.id, index + 1, id, game)]),
    ),
  }));
  let afterMs = 0;
  // The last who came is the first, so that a player who has waited for others sees a board without themselves.
  for (const [index, { entries }] of show.rounds.entries())
    for (const userID of [...show.players.keys()].reverse()) {
      entries.set(userID, TwistLeaderboardEntry({ score: 0, lastUpdated }));
      world.events.after(afterMs, () => writeDocument(world, show, index + 1, userID));
      afterMs += NEXT_DOCUMENT_AFTER_MS;
    }
}

export function removeFromBoards({ documents }: World, show: Show, userID: string): void {
  for (const [index, { entries, bots }] of show.rounds.entries()) {
    entries.delete(userID);
    bots.delete(userID);
    documents.remove(`twist/${boardPath(show.id, index + 1)}/${userID}`);
  }
}

/** What a player's answers have done to their points. `at` is tournament time in microseconds. */
export interface Change {
  readonly round: number;
  readonly increment: number;
  readonly at: number;
  readonly phone: string;
}

/** So far the clocks of phones may be ahead. */
const MOST_AHEAD_MS = 2000;

/** Adds the change to the board. Returns whether it counts; a repeated change counts once and returns the same. */
export function countChange(
  world: World,
  show: Show,
  userID: string,
  { round, increment, at, phone }: Change,
): boolean {
  const board = show.rounds[round - 1];
  const entry = board?.entries.get(userID);
  const times = playTimes(show.record, round);
  if (!board || !entry || !times) return false;
  if ((board.phones.get(userID) ?? phone) !== phone) throw new Refusal('You are playing on another phone');
  const key = `${userID} ${at}`;
  if (board.counted.has(key)) return true;
  if (board.isClosed || at < microsOf(times.startsAt) || at >= microsOf(times.endsAt)) return false;
  const latest = tournamentTime(show.record, world.now()) + MOST_AHEAD_MS;
  const score = (entry.score ?? 0) + increment;
  const playedMs = Math.min(latest, times.endsAt) - times.startsAt;
  refuseWhen([
    [at > microsOf(latest), 'The clock of this phone is ahead'],
    [score > mostPoints(show.record.config.gameIds[round - 1], playedMs), 'Nobody is as fast as that'],
  ]);
  board.phones.set(userID, phone);
  board.counted.add(key);
  const lastUpdated = Math.max(entry.lastUpdated, at);
  write(world, show, round, userID, TwistLeaderboardEntry({ score, lastUpdated }));
  return true;
}

/** Lets the bots of a round answer until now. */
export function playBots(world: World, show: Show, round: number): void {
  const times = playTimes(show.record, round);
  if (!times) return;
  const untilMs = Math.min(tournamentTime(show.record, world.now()), times.endsAt) - times.startsAt;
  for (const [userID, play] of show.rounds[round - 1]!.bots) {
    if (!playOn(play, untilMs)) continue;
    const { score, answeredAtMs = 0 } = play.score;
    const lastUpdated = microsOf(times.startsAt + answeredAtMs);
    write(world, show, round, userID, TwistLeaderboardEntry({ score, lastUpdated }));
  }
}

/** Ranks the round as the app does, and books its prizes. */
export function closeBoard(world: World, show: Show, round: number): void {
  const board = show.rounds[round - 1]!;
  if (board.isClosed) return;
  playBots(world, show, round);
  board.isClosed = true;
  for (const { userId, place, prize } of rankBoard(board.entries, show.record.config.rounds[round - 1]!)) {
    const paise = toPaise(toRupees(prize));
    if (paise === 0) continue;
    const booking = { wallet: 'winnings', type: 'twist_tournament_reward', paise } as const;
    world.ledger.book(userId, [booking], { tournamentID: show.id, round, rank: place });
    write(
      world,
      show,
      round,
      userId,
      TwistLeaderboardEntry({ ...board.entries.get(userId)!, rewardGiven: true }),
    );
  }
}
