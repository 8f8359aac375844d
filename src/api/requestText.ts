/*
 * Prints an operation and its variables as text, in the order in which the operation declares
 * them.
 */
import { textOf } from '../value/value.ts';
import type { Operation } from './operation.ts';

/** A request as tools show it. Secrets stay hidden. */
export function requestText<Variables extends object>(
  { name, declared = {} }: Operation<Variables, unknown>,
  given: Variables,
): string {
  const held = new Map(Object.entries(given));
  const variables = Object.entries(declared).flatMap(([variable, kind]) => {
    const value = held.get(variable) ?? kind.missing?.();
    // Leaves out null and undefined only; 0, false and an empty text are still printed. A default
    // from missing counts as a value.
    if (value == null) return [];
    return [`    ${variable}=${kind.secret ? '***' : (kind.print?.(value) ?? textOf(value))},`];
  });
  return [
    `G${name}Req {`,
    `  vars=G${name}Vars {`,
    ...variables,
    '  },',
    `  operation=${name},`,
    '  executeOnListen=true,',
    '}',
  ].join('\n');
}
