import { fromRupees, type Paise, toRupees } from '../../value/paise.ts';
import { ReadError, wrongType } from './ReadError.ts';

/** How one kind of value is read from JSON, written to JSON and printed. */
export interface Kind<T> {
  read(json: unknown): T;
  write(value: T): unknown;
  /** Absent: as `textOf` prints it. */
  print?(value: T): string;
  /** What the field holds when its key is absent or null. Without it the key is required. */
  missing?(): T;
  /** The key in the JSON object, where it is not the field's name. */
  readonly key?: string;
  readonly secret?: boolean;
  readonly type?: { readonly name: string };
  readonly isConstant?: boolean;
}

export type Optional<T> = Kind<T> & { missing(): T };

export type Json = Readonly<Record<string, unknown>>;

const same = <T>(value: T): T => value;

const plain = <T>(expected: string, is: (json: unknown) => json is T): Kind<T> => ({
  read(json) {
    if (is(json)) return json;
    throw wrongType(expected, json);
  },
  write: same,
});

const isNumber = (json: unknown) => typeof json === 'number';

export const text: Kind<string> = plain('a text', (json) => typeof json === 'string');
export const flag: Kind<boolean> = plain('true or false', (json) => typeof json === 'boolean');
const number = plain('a number', isNumber);

/** 90.7 is read as 90. */
export const whole: Kind<number> = { read: (json) => Math.trunc(number.read(json)), write: same };

const printReal = (value: number) => (Number.isInteger(value) ? value.toFixed(1) : String(value));

/** 5 prints as "5.0". */
export const real: Kind<number> = { ...number, print: printReal };

/** Money, written in rupees in JSON and texts. */
export const rupees: Kind<Paise> = {
  read: (json) => fromRupees(number.read(json)),
  write: toRupees,
  print: (amount) => printReal(toRupees(amount)),
};

/** A free JSON object, kept as it came. */
export const json: Kind<Json> = {
  read(given) {
    if (typeof given !== 'object' || given === null || Array.isArray(given)) {
      throw wrongType('an object', given);
    }
    return Object.freeze(given as Json);
  },
  write: same,
};

/** A list that must be there, and of which every item can be read. */
export function wholeList<T>(kind: Kind<T>): Kind<readonly T[]> {
  return {
    read(given) {
      if (!Array.isArray(given)) throw wrongType('a list', given);
      let index = 0;
      try {
        const read: T[] = [];
        for (; index < given.length; index++) read.push(kind.read(given[index]));
        return Object.freeze(read);
      } catch (error) {
        throw error instanceof ReadError ? error.within(`[${index}]`) : error;
      }
    },
    write: (values) => values.map(kind.write),
    print: kind.print && ((values) => `[${values.map(kind.print!).join(', ')}]`),
  };
}

/** A field with a fixed value that cannot be overridden. */
export const constant = <T, const V extends T | null>(kind: Kind<T>, value: V): Optional<V> =>
  ({ ...kind, isConstant: true, missing: () => value }) as unknown as Optional<V>;

/** A list that is empty when its key is absent. */
export const list = <T>(kind: Kind<T>): Optional<readonly T[]> => or(wholeList(kind), []);

export const maybe = <T>(kind: Kind<T>): Optional<T | null> =>
  ({ ...kind, missing: () => null }) as Optional<T | null>;

/** The default is given as JSON, so that `{}` gives a nested record with all of its own defaults. */
export function or<T>(kind: Kind<T>, fallback: unknown): Optional<T> {
  let read: { value: T } | undefined;
  return {
    ...kind,
    missing() {
      read ??= { value: kind.read(fallback) };
      return read.value;
    },
  };
}

/** Reads one key of an object instead of the object. */
export const inside = <T>(key: string, kind: Kind<T>): Kind<T> => ({
  read(given) {
    const object = json.read(given);
    try {
      return readWith(kind, object[key]);
    } catch (error) {
      throw error instanceof ReadError ? error.within(key) : error;
    }
  },
  write: (value) => ({ [key]: kind.write(value) }),
});

/** Any value, unchecked. Its user reads it. */
export const anything: Kind<unknown> = { read: same, write: same };

/** Reads a value; an absent one takes the default, if there is one. */
export const readWith = <T>(kind: Kind<T>, given: unknown): T =>
  given == null && kind.missing ? kind.missing() : kind.read(given);

/** A field that prints "***". */
export const secret = <K extends Kind<unknown>>(kind: K): K => ({ ...kind, secret: true });

/** A field with another name than its JSON key. */
export const keyed = <K extends Kind<unknown>>(key: string, kind: K): K => ({ ...kind, key });
