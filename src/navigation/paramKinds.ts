/**
 * How one parameter is read from an address. `Given` is what a caller passes, `Read` what the screen gets. A `Given`
 * that may be undefined makes the parameter optional.
 */
export interface ParamKind<Given, Read> {
  /** Throws when the screen could not use the text. */
  readonly read: (text: string | undefined) => Read;
  /** Only for the compiler. */
  readonly types?: { readonly given: Given; readonly read: Read };
}

const kind = <Given, Read = Given>(read: (text: string | undefined) => Read): ParamKind<Given, Read> => ({
  read,
});

class UnusableParameter extends Error {}

export const neededText = kind<string>((text) => {
  if (text === undefined) throw new UnusableParameter('A parameter is missing');
  return text;
});

export const optionalText = kind<string | undefined>((text) => text);

/** True exactly when the address says "true". */
export const isTrue = kind<boolean | undefined, boolean>((text) => text === 'true');

export const wholeNumber = kind<number | undefined>((text) =>
  text !== undefined && /^[+-]?\d+$/.test(text) ? Number(text) : undefined,
);

function memberOf<Name extends string>(names: readonly Name[], text: string): Name {
  const name = names.find((candidate) => candidate === text);
  if (name === undefined) throw new UnusableParameter(`There is no "${text}"`);
  return name;
}

export const oneOf = <const Name extends string>(names: readonly Name[]) =>
  kind<Name>((text) => memberOf(names, neededText.read(text)));

/** Absent or empty means the fallback. */
export const oneOfOr = <const Name extends string, Fallback extends Name | undefined>(
  names: readonly Name[],
  fallback: Fallback,
) => kind<Name | undefined, Name | Fallback>((text) => (text ? memberOf(names, text) : fallback));
