import type { Account } from '../accounts/account.ts';
import type { PlayedGame } from './games.ts';
import type { Plan } from './plans.ts';

export type ContestState =
  | 'unknown'
  | 'open'
  | 'full'
  | 'live'
  | 'in_review'
  | 'done'
  | 'cancelled'
  | 'paused'
  | 'bo_x_live_waiting_for_p_max'
  | 'bo_x_live_waiting_extra_for_p_max'
  | 'bo_x_live_counting_down_to_end';

export const isWaiting = (state: ContestState) => state === 'open' || state === 'full';
export const isRunning = (state: ContestState) => state === 'live' || state.startsWith('bo_x');
export const isOver = (state: ContestState) => state === 'done' || state === 'cancelled';

export interface Player {
  readonly account: Account;
  readonly joinedAt: number;
  /** The join request that has paid the fee. Null for bots and for players whom a command has added. */
  readonly requestID: string | null;
  /** From 0 to 1: how well the player does. */
  skill: number;
  /** Given by a command, in place of those that the player would have played. */
  games?: readonly PlayedGame[];
  /** Given by a command, beside them. */
  extraGame?: PlayedGame;
  disqualification?: {
    readonly banned: boolean;
    readonly longReason: string;
    readonly reasons: readonly string[];
  };
  /** Paise won, once the contest is done. */
  reward?: number;
}

export interface Contest {
  readonly id: string;
  readonly plan: Plan;
  state: ContestState;
  startsAt: number;
  endsAt: number;
  reviewEndsAt: number;
  cancellationReason: string | null;
  readonly players: Map<string, Player>;
  /** The ids of requests that have paid and wait for their place. It is kept free for them. */
  readonly queue: Set<string>;
  /** Fields of the answer that a command has set, for contests that cannot arise by themselves. */
  shown: Readonly<Record<string, unknown>>;
  /** Goes up with each change of state. Events that were planned for an earlier version do nothing. */
  scheduleVersion: number;
}

/** Null as long as it depends on how many players come. */
export const knownStart = ({ state, plan, startsAt }: Contest): number | null =>
  plan.startsWithEnough && isWaiting(state) ? null : startsAt;

export const placesLeft = ({ plan, players, queue }: Contest) => plan.maxPlayers - players.size - queue.size;
