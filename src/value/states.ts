import { createValue, type ValueType } from './value.ts';

/**
 * A state with one form:
 *
 *   const AuthState = state('AuthState', { phoneNumberText: '', buttonText: 'Continue' });
 *   type AuthState = StateOf<typeof AuthState>;
 *   AuthState({ phoneNumberText: '98' })
 *
 * The fields named in `secret` never print.
 */
export function state<T extends object>(
  name: string,
  defaults: T,
  secret: readonly (keyof T & string)[] = [],
) {
  const type: ValueType = { name, secret: new Set(secret) };
  return (fields: Partial<T> = {}): Readonly<T> => createValue(type, { ...defaults, ...fields });
}

export type StateOf<Make extends (...args: never[]) => unknown> = ReturnType<Make>;

type Variants = Record<string, (fields: never) => object>;

/** What a variant holds: `failed: holds<{ reason: string }>()`. */
export const holds =
  <T extends object>() =>
  (fields: T): T =>
    fields;

/** A variant without fields is one constant. */
export const nothing = () => ({});

type Union<V extends Variants> = {
  readonly [Kind in keyof V & string]: V[Kind] extends typeof nothing
    ? { readonly kind: Kind }
    : (fields: Parameters<V[Kind]>[0]) => Readonly<{ kind: Kind } & ReturnType<V[Kind]>>;
};

export type UnionOf<U> = {
  [Kind in keyof U]: U[Kind] extends (...args: never[]) => infer State ? State : U[Kind];
}[keyof U];

const KIND: ReadonlySet<string> = new Set(['kind']);

/**
 * A state with several forms, told apart by `kind`:
 *
 *   const UpdateState = union('UpdateState', {
 *     idle: nothing,
 *     failed: holds<{ reason: string }>(),
 *   });
 *   type UpdateState = UnionOf<typeof UpdateState>;
 *   UpdateState.idle            UpdateState.failed({ reason })
 */
export function union<V extends Variants>(name: string, variants: V): Union<V> {
  const made = Object.entries(variants).map(([kind, fields]) => {
    const type: ValueType = { name: `${name}.${kind}`, hidden: KIND };
    const make = (given: object) => createValue(type, { kind, ...fields(given as never) });
    return [kind, fields === nothing ? make({}) : make];
  });
  return Object.freeze(Object.fromEntries(made)) as Union<V>;
}
