/*
 * Gathers the limits of custom tournaments: limitsOf reads four of them from the remote
 * configuration on each call, so its result is a snapshot that does not follow later changes,
 * while the others are constants fixed in the app.
 */
import type { RemoteConfig } from '../../services/config/config.ts';

/** The limits from the configuration. */
export interface Limits {
  readonly minMinutes: number;
  readonly maxMinutes: number;
  /** The time between now and the start. */
  readonly leadMinutes: number;
  readonly minPlayers: number;
}

export const limitsOf = (config: RemoteConfig): Limits => ({
  minMinutes: config.getInt('minimum_contest_duration'),
  maxMinutes: config.getInt('maximum_contest_duration'),
  leadMinutes: config.getInt('minimum_duration_before_contest_start_time'),
  minPlayers: config.getInt('minimum_players_to_start_custom_contest'),
});

export const MIN_FEE = 5;
export const MAX_FEE = 200;
export const MIN_PLACES = 3;
export const MAX_PLACES = 200;
export const MIN_CUT = 10;
export const MAX_CUT = 30;
export const NAME_LENGTH = 15;
export const MAX_LINKS = 3;
