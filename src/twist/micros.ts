import type { Kind } from '../models/kit/kinds.ts';
import { ReadError, wrongType } from '../models/kit/ReadError.ts';

const FORM = /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d)(?:\.(\d+))?Z$/;

/**
 * A time as whole microseconds since 1970. The times of scores are compared by the hundred, several times a second, and
 * two answers may lie less than a millisecond apart.
 */
export const micros: Kind<number> = {
  read(json) {
    if (typeof json !== 'string') throw wrongType('a time', json);
    const [, seconds, fraction = ''] = FORM.exec(json) ?? [];
    if (!seconds) throw new ReadError('Not a time in UTC');
    return Date.parse(`${seconds}Z`) * 1000 + Number(fraction.slice(0, 6).padEnd(6, '0'));
  },
  write(value) {
    const seconds = new Date(Math.floor(value / 1_000_000) * 1000).toISOString().slice(0, 19);
    const fraction = ((value % 1_000_000) + 1_000_000) % 1_000_000;
    return `${seconds}.${String(fraction).padStart(6, '0')}Z`;
  },
};

export const microsOf = (epochMs: number): number => Math.round(epochMs * 1000);
