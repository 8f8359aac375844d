import { blankValue, createValue, type ValueType } from '../../value/value.ts';
import { type Json, type Kind, readWith } from './kinds.ts';
import { fromRequest, untold } from './partial.ts';
import { ReadError, wrongType } from './ReadError.ts';

export type Shape = Readonly<Record<string, Kind<unknown>>>;

type ValueOf<K> = K extends Kind<infer T> ? T : never;
type Fields<S> = { readonly [Name in keyof S]: ValueOf<S[Name]> };
/** The fields of a part of a declaration, for records that contain themselves. */
export type FieldsOf<Shape extends () => object> = Fields<ReturnType<Shape>>;
type Required<S> = { [Name in keyof S]: S[Name] extends { missing(): unknown } ? never : Name }[keyof S];

/** What has to be given, and may be given, to fill such fields. */
export type Given<S> = Pick<Fields<S>, Required<S>> & Partial<Fields<S>>;

export interface RecordKind<T, Needed extends keyof T = never> extends Kind<T> {
  /** Makes a record in the app. What is left out takes the value that a missing key would give. */
  (fields: Pick<T, Needed> & Partial<T>): T;
  read(json: unknown): T;
  write(value: T): Json;
  readonly type: ValueType;
}

interface PartialOptions<Field> {
  /** These may be read without having been asked for. */
  readonly defaultIsMeant: readonly Field[];
  /** Brings an answer into the form of the record. */
  readonly unfold?: (answer: Json) => Json;
}

export type RecordOf<R> = R extends { read(json: unknown): infer T } ? T : never;

/**
 * Everything about a record in one declaration: the order, names and kinds of its fields.
 *
 *   export const CashBattleSize = record('CashBattleSize', () => ({
 *     minimumSize: or(whole, 1),
 *     totalSize: or(whole, 1),
 *   }));
 *   export type CashBattleSize = RecordOf<typeof CashBattleSize>;
 *
 * With `partial`, a record that is read holds only the fields for which its request has asked.
 */
/* @__NO_SIDE_EFFECTS__ */
export function record<S extends Shape>(
  name: string,
  shape: () => S,
  partial?: PartialOptions<keyof S & string>,
): RecordKind<Fields<S>, Required<S>> {
  type T = Fields<S>;
  let kinds: S;
  let table:
    | readonly { readonly field: string; readonly key: string; readonly kind: Kind<unknown> }[]
    | undefined;

  // Built at first use: records may refer to each other in a circle, and most screens need few of them.
  function fields() {
    if (!table) {
      kinds = shape();
      table = Object.entries(kinds).map(([field, kind]) => ({ field, key: kind.key ?? field, kind }));
    }
    return table;
  }

  const type: ValueType = {
    name,
    ...(partial && { defaults }),
    print(field, value) {
      fields();
      const kind = kinds[field];
      if (kind?.secret) return '***';
      return value == null ? undefined : kind?.print?.(value);
    },
  };

  function defaults(): object {
    const optional = fields().filter(({ kind }) => kind.missing);
    const values = optional.map(({ field, kind }) => [field, kind.missing!()]);
    return untold(name, Object.fromEntries(values), partial!.defaultIsMeant);
  }

  function make(given: Partial<T>): T {
    const value: Record<string, unknown> = {};
    for (const { field, kind } of fields()) {
      const held = given[field];
      value[field] = held === undefined ? (kind.missing ?? kind.read)(undefined) : held;
    }
    return createValue(type, value as T);
  }

  // Performance matters here: a list of contests has tens of thousands of fields.
  function read(json: unknown): T {
    if (typeof json !== 'object' || json === null || Array.isArray(json)) throw wrongType('an object', json);
    const answer = partial?.unfold?.(json as Json) ?? (json as Json);
    const table = fields();
    const value = blankValue(type);
    let index = 0;
    try {
      for (; index < table.length; index++) {
        const { field, key, kind } = table[index]!;
        const given = answer[key];
        if (!partial || given !== undefined || !kind.missing) value[field] = readWith(kind, given);
      }
    } catch (error) {
      throw error instanceof ReadError ? error.within(table[index]!.key) : error;
    }
    return Object.freeze(partial ? Object.assign(value, fromRequest()) : value) as T;
  }

  function write(value: T): Json {
    const json: Record<string, unknown> = {};
    for (const { field, key, kind } of fields()) {
      const held = value[field];
      json[key] = held == null ? null : kind.write(held);
    }
    return json;
  }

  return Object.assign(make, { read, write, type }) as RecordKind<T, Required<S>>;
}
