/*
 * Turns a moment into text by replacing each run of one repeated letter in a pattern with a field
 * of the local time. Names of months and days come from the given texts, the numbers and AM or PM
 * from the `Date`.
 */
import type { TextKey, Texts } from '../../services/language/localization.ts';
import { epochOf, type Moment } from '../../value/moment.ts';

/**
 * One text holds a whole list of names with single spaces between them, in the order of `getMonth`
 * and `getDay`: January and Sunday come first.
 */
const name = (say: Texts, key: TextKey, place: number) => say(key).split(' ')[place]!;

const two = (value: number) => String(value).padStart(2, '0');
/**
 * 15 → 3, while 0 and 12 both leave 0 and become 12.
 */
const hour = (date: Date) => date.getHours() % 12 || 12;

const FIELDS: Record<string, (date: Date, say: Texts) => string | number> = {
  yyyy: (date) => date.getFullYear(),
  yy: (date) => two(date.getFullYear() % 100),
  MMMM: (date, say) => name(say, 'date.months', date.getMonth()),
  MMM: (date, say) => name(say, 'date.shortMonths', date.getMonth()),
  MM: (date) => two(date.getMonth() + 1),
  M: (date) => date.getMonth() + 1,
  dd: (date) => two(date.getDate()),
  d: (date) => date.getDate(),
  EEEE: (date, say) => name(say, 'date.days', date.getDay()),
  EEE: (date, say) => name(say, 'date.shortDays', date.getDay()),
  EE: (date, say) => name(say, 'date.shortDays', date.getDay()),
  HH: (date) => two(date.getHours()),
  H: (date) => date.getHours(),
  hh: (date) => two(hour(date)),
  h: hour,
  mm: (date) => two(date.getMinutes()),
  ss: (date) => two(date.getSeconds()),
  a: (date) => (date.getHours() < 12 ? 'AM' : 'PM'),
};

/** A moment in the phone's own time: `formatDate(startsAt, 'dd MMM, hh:mm a', say.plain)` → "09 Mar, 08:30 PM". */
export function formatDate(time: Moment, pattern: string, say: Texts): string {
  const date = new Date(epochOf(time));
  // A run that is no field stays as it is. Plain words in a pattern are not protected: "at" would
  // become "PMt" in the evening.
  return pattern.replace(/([A-Za-z])\1*/g, (field) => String(FIELDS[field]?.(date, say) ?? field));
}
