import type { Texts } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import type { ConfigTemplates } from './configTemplate.ts';

const SCHEDULED_MODES: readonly ConfigTemplates['contestMode'][] = [
  'mega',
  'dailyBattle',
  'timed',
  'multiplier',
  'userCreated',
];

export const canBeScheduled = ({ releaseState, contestMode }: ConfigTemplates): boolean =>
  releaseState === 'live' && SCHEDULED_MODES.includes(contestMode);

/** "2000.0": shows that the number can have decimals. */
const realText = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : `${value}`);

/** The time in which the template is offered. If it begins and ends on one day, the date is shown once. */
function liveText({ liveFrom, liveUntil }: ConfigTemplates, say: Texts): string {
  const isOneDate = liveFrom && liveUntil && liveFrom.toPlainDate().equals(liveUntil.toPlainDate());
  const from = liveFrom ? formatDate(liveFrom, 'dd/MM/yyyy HH:mm:ss', say) : 'null';
  const until = liveUntil
    ? formatDate(liveUntil, isOneDate ? 'HH:mm:ss' : 'dd/MM/yyyy HH:mm:ss', say)
    : 'null';
  return `${from} - ${until}`;
}

export const linesOf = (template: ConfigTemplates, say: Texts): readonly (readonly [string, string])[] => [
  ['Mode', template.contestMode],
  ['Live', liveText(template, say)],
  ['MaxPrizePool', realText(template.forecastStats.maxPrizePool)],
  ['Recurrence', `${template.recurrencePattern !== null}`],
  ['EntryFee', realText(template.config.entryFee)],
  ['Map', template.config.supportedGameModeMaps.map(({ name }) => name).join(', ')],
];

/** Reads "18:30" as a time of today on this phone. Undefined when that has passed. */
export function kickOffAt(typed: string, now: number): number | undefined {
  const [hours = 0, minutes = 0] = typed.split(':').map(Number);
  const at = new Date(now).setHours(hours, minutes, 0, 0);
  return at > now ? at : undefined;
}
