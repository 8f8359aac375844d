import {
  CashBattleDuration,
  CashBattleFormat,
  CashBattleSize,
  ContestGameModeMapData,
  ContestMode,
} from '../../models/contestConfig.ts';
import { lenient } from '../../models/kit/enumeration.ts';
import { flag, list, maybe, or, real, text, whole } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { time } from '../../models/kit/time.ts';

const ContestRepeatInterval = record('ContestRepeatInterval', () => ({
  count: or(whole, 0),
  unit: or(text, ''),
  until: maybe(time),
  weekdays: list(text),
}));

const TemplateFinanceStats = record('TemplateFinanceStats', () => ({
  gst: maybe(real),
  takeRate: maybe(real),
  basePrizePool: maybe(real),
  winnersPercentage: maybe(real),
  prizePoolDistributionVersion: maybe(whole),
  prizePoolStatsVersion: maybe(whole),
}));

const ContestForecastStats = record('ContestForecastStats', () => ({
  maxPrizePool: or(real, 0),
  maxPPD: list(real),
}));

const ConfigTemplatesConfig = record('ConfigTemplatesConfig', () => ({
  format: or(lenient(CashBattleFormat, 'timedRace'), 'timed_race'),
  entryFee: real,
  size: or(CashBattleSize, {}),
  duration: or(CashBattleDuration, {}),
  contestRepeatIntervalObj: maybe(ContestRepeatInterval),
  guaranteed: flag,
  winnerTakesAll: flag,
  overrideBonusPercentage: maybe(real),
  supportedGameModeMaps: list(ContestGameModeMapData),
}));

/** A template from which the company's contests are created. */
export type ConfigTemplates = RecordOf<typeof ConfigTemplates>;
export const ConfigTemplates = record('ConfigTemplates', () => ({
  id: text,
  contestMode: or(lenient(ContestMode, 'instant'), 'default'),
  releaseState: text,
  liveFrom: maybe(time),
  liveUntil: maybe(time),
  config: ConfigTemplatesConfig,
  recurrencePattern: maybe(ContestRepeatInterval),
  financeStats: TemplateFinanceStats,
  forecastStats: ContestForecastStats,
  recurring: or(flag, false),
  practice: or(flag, false),
}));
