import { type Kind, type Optional, wholeList } from './kinds.ts';
import { ReadError, wrongType } from './ReadError.ts';

const problems: ReadError[] = [];

/** The errors of all that was left out since the last call. */
export const takeReadErrors = (): readonly ReadError[] => problems.splice(0);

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
 * A list of independent items, such as contests. An item that cannot be read is left out, while `wholeList` would fail.
 */
export const readableItems = <T>(kind: Kind<T>): Kind<readonly T[]> => ({
  ...wholeList(kind),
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
