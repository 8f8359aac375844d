/**
 * How one parameter stands in an address. `Given` is what a caller hands over, `Read` what the screen gets;
 * a `Given` that may be undefined makes the parameter optional.
 */
export interface Kind<Given, Read> {
  /** Fails for a text that the screen could not use. */
  readonly read: (text: string | undefined) => Read;
  /** Only for the compiler. */
  readonly types?: { readonly given: Given; readonly read: Read };
}

const kind = <Given, Read = Given>(read: (text: string | undefined) => Read): Kind<Given, Read> => ({ read });

class UnusableParameter extends Error {}

export const needed = kind<string>((text) => {
  if (text === undefined) throw new UnusableParameter('A parameter is missing');
  return text;
});

export const optional = kind<string | undefined>((text) => text);

export const text = (fallback: string) => kind<string | undefined, string>((given) => given ?? fallback);

/** True exactly when the address says "true". */
export const flag = kind<boolean | undefined, boolean>((given) => given === 'true');

export const wholeNumber = kind<number | undefined>((given) =>
  given !== undefined && /^[+-]?\d+$/.test(given) ? Number(given) : undefined,
);

function memberOf<Name extends string>(names: readonly Name[], given: string): Name {
  const name = names.find((candidate) => candidate === given);
  if (name === undefined) throw new UnusableParameter(`There is no "${given}"`);
  return name;
}

export const oneOf = <const Name extends string>(names: readonly Name[]) =>
  kind<Name>((given) => memberOf(names, needed.read(given)));

/** Absent or empty means the fallback. */
export const oneOfOr = <const Name extends string, Fallback extends Name | undefined>(
  names: readonly Name[],
  fallback: Fallback,
) => kind<Name | undefined, Name | Fallback>((given) => (given ? memberOf(names, given) : fallback));
