import type { Json, Kind } from './kinds.ts';

const answers = new WeakMap<object, Json>();

/** The JSON from which a value was read. It tells which fields the server was asked for. */
export const answerOf = (value: object): Json | undefined => answers.get(value);

/** Lets a kind keep what `answerOf` gives. */
/* @__NO_SIDE_EFFECTS__ */
export function withAnswer<K extends Kind<object>>(kind: K): K {
  const { read } = kind;
  return Object.assign(kind, {
    read(json: unknown) {
      const value = read(json);
      answers.set(value, json as Json);
      return value;
    },
  });
}

/** The same value, as if its answer had told these fields too. */
export const withFields = <T extends object>(kind: Kind<T>, value: T, fields: Json): T =>
  kind.read({ ...(answerOf(value) ?? (kind.write(value) as Json)), ...fields });
