import { type Place, rowOf } from './addresses.ts';

/** The parameters as the screen gets them. Fails for what it could not use. */
export const readParams = ({ name, params }: Place): Readonly<Record<string, unknown>> =>
  Object.fromEntries(
    Object.entries(rowOf(name).params ?? {}).map(([key, kind]) => [key, kind.read(params[key])]),
  );
