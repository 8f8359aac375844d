import { items, type Kind, type Optional } from './kinds.ts';
import { ReadError, wrongType } from './ReadError.ts';

const problems: ReadError[] = [];

/** What had to be left out since the last call, for whoever reports it. */
export const takeLeftOut = (): readonly ReadError[] => problems.splice(0);

function attempt<T>(kind: Kind<T>, json: unknown, step = ''): { readonly value: T } | undefined {
  try {
    return { value: kind.read(json) };
  } catch (error) {
    if (!(error instanceof ReadError)) throw error;
    problems.push(step ? error.within(step) : error);
    return undefined;
  }
}

/**
 * A list of things that stand for themselves, such as contests. One that this version of the app cannot read is left
 * out, where `items` would refuse them all.
 */
export const rows = <T>(kind: Kind<T>): Kind<readonly T[]> => ({
  ...items(kind),
  read(given) {
    if (!Array.isArray(given)) throw wrongType('a list', given);
    return Object.freeze(given.flatMap((json, index) => attempt(kind, json, `[${index}]`)?.value ?? []));
  },
});

/** An unimportant field. When it cannot be read, it takes its default. */
export const dispensable = <T>(kind: Optional<T>): Optional<T> => ({
  ...kind,
  read: (json) => (attempt(kind, json) ?? { value: kind.missing() }).value,
});
