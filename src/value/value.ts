/**
 * Values that compare by what they hold: records, union states, lists, maps, sets and times.
 * Equality, the hash text and the printed text all come from here; no class has its own.
 */

/** Describes a record or a variant. Two types with the same fields stay two types. */
export interface ValueType {
  /** As it is printed: "AppConfigState", "ContestState.loading". */
  readonly name: string;
  /** Fields that print "***". */
  readonly secret?: ReadonlySet<string>;
  /** Fields that are not printed, such as the `kind` of a state, which its name already tells. */
  readonly hidden?: ReadonlySet<string>;
  /** Prints one field in a way of its own, for instance a real number as "5.0". */
  readonly print?: (field: string, value: unknown) => string | undefined;
  /** What the fields read as that a value does not hold. Absent: every value holds all fields. */
  readonly defaults?: () => object;
}

const TYPE = Symbol('value type');
const prototypes = new WeakMap<ValueType, object>();

function prototypeOf(type: ValueType): object {
  let prototype = prototypes.get(type);
  if (!prototype) {
    prototype = Object.create(type.defaults?.() ?? Object.prototype, {
      [TYPE]: { value: type },
      toString: { value: toText },
    }) as object;
    prototypes.set(type, prototype);
  }
  return prototype;
}

function toText(this: unknown): string {
  return textOf(this);
}

/** An empty value for performance-critical code, which fills and freezes it itself. Otherwise call `createValue`. */
export const blankValue = (type: ValueType) => Object.create(prototypeOf(type)) as Record<string, unknown>;

/**
 * Makes an immutable value of a type. Lists are copied, so that the caller cannot change them later. What stands under a
 * symbol is kept, but neither compared nor printed.
 */
export function createValue<T extends object>(type: ValueType, fields: T): Readonly<T> {
  const value: Record<string, unknown> = { __proto__: prototypeOf(type), ...fields };
  for (const name of Object.keys(value)) {
    const field = value[name];
    if (Array.isArray(field) && !Object.isFrozen(field)) value[name] = Object.freeze([...field]);
  }
  return Object.freeze(value) as Readonly<T>;
}

function typeOf(value: unknown): ValueType | undefined {
  return typeof value === 'object' && value !== null ? (value as { [TYPE]?: ValueType })[TYPE] : undefined;
}

/** A copy with some fields replaced; the type stays. */
export function copy<T extends object>(value: T, changes: Partial<T>): T {
  const type = typeOf(value);
  if (!type) throw new TypeError('Only records and states can be copied with changes');
  return createValue(type, { ...value, ...changes });
}

/** Equal by value, in every field. */
export function equals(a: unknown, b: unknown): boolean {
  if (Object.is(a, b) || a === b) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  if (Object.getPrototypeOf(a) !== Object.getPrototypeOf(b)) return false;
  if (Array.isArray(a)) {
    const other = b as unknown[];
    return a.length === other.length && a.every((item, index) => equals(item, other[index]));
  }
  if (a instanceof Map) return sameEntries(a, b as Map<unknown, unknown>);
  if (a instanceof Set) return sameEntries(entriesOf(a), entriesOf(b as Set<unknown>));
  if (a instanceof Date) return a.getTime() === (b as Date).getTime();
  if (isTemporal(a)) return timeText(a) === timeText(b as Temporal.ZonedDateTime);

  const type = typeOf(a);
  if (!type && Object.getPrototypeOf(a) !== Object.prototype) return false;
  const x = a as Record<string, unknown>;
  const y = b as Record<string, unknown>;
  const isWhole = type && !type.defaults;
  const fields = Object.keys(x);
  if (!isWhole && fields.length !== Object.keys(y).length) return false;
  return fields.every((field) => (isWhole || Object.hasOwn(y, field)) && equals(x[field], y[field]));
}

const entriesOf = (set: Set<unknown>) => new Map([...set].map((item) => [item, true]));

function sameEntries(a: Map<unknown, unknown>, b: Map<unknown, unknown>): boolean {
  if (a.size !== b.size) return false;
  const rest = new Map([...b].map(([key, value]) => [hashOf(key), value]));
  for (const [key, value] of a) {
    const hash = hashOf(key);
    if (!rest.has(hash) || !equals(value, rest.get(hash))) return false;
    rest.delete(hash);
  }
  return true;
}

const typeNumbers = new WeakMap<ValueType, number>();
let lastTypeNumber = 0;

function numberOf(type: ValueType): number {
  const known = typeNumbers.get(type);
  if (known) return known;
  typeNumbers.set(type, ++lastTypeNumber);
  return lastTypeNumber;
}

/** A text that is the same for equal values, whatever the order in which a map was filled. */
export function hashOf(value: unknown): string {
  if (typeof value === 'string') return JSON.stringify(value);
  if (typeof value === 'bigint') return `${value}n`;
  if (typeof value !== 'object' || value === null) return String(value);
  if (Array.isArray(value)) return `[${value.map(hashOf).join()}]`;
  if (value instanceof Map) {
    return `Map{${[...value].map(([key, item]) => `${hashOf(key)}:${hashOf(item)}`).sort()}}`;
  }
  if (value instanceof Set) return `Set{${[...value].map(hashOf).sort()}}`;
  if (value instanceof Date) return `Date(${value.getTime()})`;
  if (isTemporal(value)) return `Time(${timeText(value)})`;
  const type = typeOf(value);
  const record = value as Record<string, unknown>;
  const fields = Object.keys(record).sort();
  return `${type ? numberOf(type) : ''}{${fields.map((field) => `${field}:${hashOf(record[field])}`)}}`;
}

/** As it is printed in logs: "AppConfigState(sfxVolume: 0.1, …)", "ContestState.loading()". */
export function textOf(value: unknown): string {
  if (value === undefined) return 'null';
  if (typeof value !== 'object' || value === null) return String(value);
  if (Array.isArray(value)) return `[${value.map(textOf).join(', ')}]`;
  if (value instanceof Set) return `{${[...value].map(textOf).join(', ')}}`;
  if (value instanceof Map) {
    return `{${[...value].map(([key, item]) => `${textOf(key)}: ${textOf(item)}`).join(', ')}}`;
  }
  const type = typeOf(value);
  if (!type && Object.getPrototypeOf(value) !== Object.prototype) return String(value);
  const printed = Object.entries(value).filter(([field]) => !type?.hidden?.has(field));
  const fields = printed.map(([field, item]) => {
    const text = type?.secret?.has(field) ? '***' : (type?.print?.(field, item) ?? textOf(item));
    return `${field}: ${text}`;
  });
  return type ? `${type.name}(${fields.join(', ')})` : `{${fields.join(', ')}}`;
}

function isTemporal(value: object): value is Temporal.ZonedDateTime {
  return Object.prototype.toString.call(value).startsWith('[object Temporal.');
}

/** A length of time is one value however it is written: 60 minutes is an hour. */
function timeText(value: Temporal.ZonedDateTime | Temporal.Duration): string {
  return 'total' in value ? String(value.total('nanoseconds')) : value.toString();
}
