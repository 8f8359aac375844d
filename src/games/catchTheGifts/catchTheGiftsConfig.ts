/*
 * Reads the game's levels from a JSON text and makes sure that the rules can work with them.
 * `readCatchTheGiftsConfig` is the way in: it passes the text to `read`, which parses, then
 * checks, and throws on failure. An unusable text is logged and the default takes its place.
 */
import { or, real, whole, wholeList } from '../../models/kit/kinds.ts';
import { ReadError } from '../../models/kit/ReadError.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { configDefaults } from '../../services/config/configDefaults.ts';
import { appLogger } from '../../services/log/log.ts';
import { STEPS_PER_SECOND } from '../rules/toy.ts';

/** Lengths are a third of the field's. */
export type CatchTheGameLvlConfig = RecordOf<typeof CatchTheGameLvlConfig>;
export const CatchTheGameLvlConfig = record('CatchTheGameLvlConfig', () => ({
  difficulty: whole,
  /** How long a thing falls from the upper to the lower edge. */
  bombYSeconds: real,
  giftYSeconds: real,
  /** How far beside the middle a thing may begin to fall. */
  bombXOffset: real,
  giftXOffset: real,
  bombWidth: real,
  giftWidth: real,
  /** From one to the next. */
  bombPeriodSeconds: real,
  giftPeriodSeconds: real,
}));

const DEFAULT = configDefaults.catch_the_gifts_game_cfg;

export type CatchTheGiftsConfig = RecordOf<typeof CatchTheGiftsConfig>;
export const CatchTheGiftsConfig = record('CatchTheGiftsConfig', () => ({
  lvls: or(wholeList(CatchTheGameLvlConfig), JSON.parse(DEFAULT).lvls),
}));

const TIMES = ['bombYSeconds', 'giftYSeconds', 'bombPeriodSeconds', 'giftPeriodSeconds'] as const;

function read(text: string): CatchTheGiftsConfig {
  const config = CatchTheGiftsConfig.read(JSON.parse(text));
  // The rules fall back to the first level when none has the wanted difficulty, so there must be
  // one.
  if (config.lvls.length === 0) throw new ReadError('There is no level');
  // At least one step each. With a gift period of 0 the next gift would be due at once again and
  // again, and the loop that begins the falls would not end.
  if (config.lvls.some((level) => TIMES.some((time) => level[time] * STEPS_PER_SECOND < 1)))
    throw new ReadError('A time is too short to be seen');
  return config;
}

export function readCatchTheGiftsConfig(text: string): CatchTheGiftsConfig {
  // An empty text is not an error, so nothing is logged.
  if (!text) return read(DEFAULT);
  try {
    return read(text);
  } catch (error) {
    appLogger.error(`Failed to parse catch the gifts config (using default): ${error}`);
    return read(DEFAULT);
  }
}
