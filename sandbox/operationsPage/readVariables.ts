import type { AnyOperation } from '../../src/api/operation.ts';
import type { Kind } from '../../src/models/kit/kinds.ts';

/** What was typed, as the row wants it. An empty field is a variable that is not given. */
export function readVariables({ declared = {} }: AnyOperation, typed: FormData): never {
  const given = Object.entries(declared).flatMap(([name, kind]) => {
    const text = String(typed.get(name) ?? '');
    return text === '' ? [] : [[name, readTyped(kind, text)]];
  });
  return Object.fromEntries(given) as never;
}

/** Texts go without quotes, everything else as JSON. */
function readTyped(kind: Kind<unknown>, text: string): unknown {
  try {
    return kind.read(text);
  } catch (error) {
    if (/^[\d[{tf-]/.test(text)) return kind.read(JSON.parse(text));
    throw error;
  }
}
