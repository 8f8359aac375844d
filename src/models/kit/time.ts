import type { Kind } from './kinds.ts';
import { ReadError, wrongType } from './ReadError.ts';

const DATE_TIME =
  /^([+-]?\d{4,6})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)?( ?[zZ]| ?([+-])(\d\d)(?::?(\d\d))?)?)?$/;

// The Gregorian calendar repeats after 400 years; without the detour `Date.UTC` takes year 1 for 1901.
const FOUR_CENTURIES = 146_097 * 86_400_000;

function parse(given: string): Temporal.ZonedDateTime {
  const parts = DATE_TIME.exec(given);
  if (!parts) throw new ReadError('Not a date and time');
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = parts
    .slice(1, 7)
    .map((part) => Number(part ?? 0));
  const micros = Number((parts[7] ?? '').slice(0, 6).padEnd(6, '0'));
  const utc = Date.UTC(year + 400, month - 1, day, hours, minutes, seconds) - FOUR_CENTURIES;
  const offset =
    (Number(parts[10] ?? 0) * 60 + Number(parts[11] ?? 0)) * (parts[9] === '-' ? -60_000 : 60_000);
  const at = new Temporal.ZonedDateTime(BigInt(utc - offset) * 1_000_000n + BigInt(micros) * 1000n, 'UTC');
  return parts[8] ? at : at.toPlainDateTime().toZonedDateTime(Temporal.Now.timeZoneId());
}

function print(value: Temporal.ZonedDateTime): string {
  const digits = value.microsecond ? 6 : 3;
  const zone = value.timeZoneId === 'UTC' ? 'Z' : '';
  return value.toPlainDateTime().toString({ fractionalSecondDigits: digits }) + zone;
}

// Creating a time costs more than reading the rest of a small record, and answers repeat the same times.
const recent = new Map<string, Temporal.ZonedDateTime>();

function remembered(given: string): Temporal.ZonedDateTime {
  let value = recent.get(given);
  if (!value) {
    value = parse(given);
    if (value.timeZoneId !== 'UTC') return value;
    if (recent.size >= 500) recent.clear();
    recent.set(given, value);
  }
  return value;
}

/** In UTC when its text names a zone, else in the zone of the device. Microseconds survive. */
export const time: Kind<Temporal.ZonedDateTime> = {
  read(json) {
    if (typeof json !== 'string') throw wrongType('a date and time', json);
    return remembered(json);
  },
  write: print,
};

/** Always written in UTC. */
export const universalTime: Kind<Temporal.ZonedDateTime> = {
  ...time,
  write: (value) => print(value.withTimeZone('UTC')),
};
