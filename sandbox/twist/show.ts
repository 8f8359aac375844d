import type { TwistLeaderboardEntry, TwistTournament } from '../../src/twist/records.ts';
import type { Account } from '../accounts/account.ts';
import type { BotPlay } from './bots.ts';

/** One round's board. */
export interface Round {
  readonly entries: Map<string, TwistLeaderboardEntry>;
  /** The times of the changes that have counted, by player. */
  readonly counted: Set<string>;
  /** The phone on which each player plays: the one that has sent the first points. */
  readonly phones: Map<string, string>;
  readonly bots: Map<string, BotPlay>;
  isClosed: boolean;
}

/** A live tournament. */
export interface Show {
  readonly id: string;
  /** The tournament's document. */
  record: TwistTournament;
  readonly players: Map<string, Account>;
  /** None before the start. */
  rounds: readonly Round[];
  /** Prizes that a command has named stay as they are; others follow the number of players. */
  readonly hasOwnPrizes: boolean;
  /** Games that a command has named stay as they are; others are drawn at the start. */
  readonly hasOwnGames: boolean;
  /** How many bots are still to come by themselves. */
  botsExpected: number;
  /** Goes up with each start and pause. Events that were planned for an earlier version do nothing. */
  scheduleVersion: number;
}

export const isPerson = ({ phoneNumber }: Account): boolean => phoneNumber !== null;

export const isWaiting = ({ record }: Show): boolean => record.startsAt === null;
