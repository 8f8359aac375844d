import { epochOf, type Moment } from '../../value/moment.ts';

const MONTHS = 'January February March April May June July August September October November December'.split(
  ' ',
);
const DAYS = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');

const two = (value: number) => String(value).padStart(2, '0');
const hour = (date: Date) => date.getHours() % 12 || 12;

const FIELDS: Record<string, (date: Date) => string | number> = {
  yyyy: (date) => date.getFullYear(),
  yy: (date) => two(date.getFullYear() % 100),
  MMMM: (date) => MONTHS[date.getMonth()]!,
  MMM: (date) => MONTHS[date.getMonth()]!.slice(0, 3),
  MM: (date) => two(date.getMonth() + 1),
  M: (date) => date.getMonth() + 1,
  dd: (date) => two(date.getDate()),
  d: (date) => date.getDate(),
  EEEE: (date) => DAYS[date.getDay()]!,
  EEE: (date) => DAYS[date.getDay()]!.slice(0, 3),
  EE: (date) => DAYS[date.getDay()]!.slice(0, 3),
  HH: (date) => two(date.getHours()),
  H: (date) => date.getHours(),
  hh: (date) => two(hour(date)),
  h: hour,
  mm: (date) => two(date.getMinutes()),
  ss: (date) => two(date.getSeconds()),
  a: (date) => (date.getHours() < 12 ? 'AM' : 'PM'),
};

/** A moment in the phone's own time: `formatDate(startsAt, 'dd MMM, hh:mm a')` → "09 Mar, 08:30 PM". */
export function formatDate(time: Moment, pattern: string): string {
  const date = new Date(epochOf(time));
  return pattern.replace(/([A-Za-z])\1*/g, (field) => String(FIELDS[field]?.(date) ?? field));
}
