/*
 * Holds changes sent through the control address until an answer to the named operation comes by,
 * then applies one and forgets it. Ordinary answers and each message of a subscription go through
 * the same step. A reset drops whatever still waits.
 */
import type { ExecutionResult } from 'graphql';
import type { Plugin } from 'graphql-yoga';
import type { Sandbox } from './sandbox.ts';

interface Change {
  readonly operation: string;
  readonly path: string;
  readonly value?: unknown;
}

/**
 * Changes one field of the next answer to an operation, which shows what a screen makes of an unknown text:
 * {"command":"tamper","operation":"getCashBattle","path":"getCashBattle.mode","value":"frozen"}.
 * Without a value the field is missing.
 */
export function createTampering(sandbox: Sandbox): Plugin {
  let waiting: Change[] = [];
  sandbox.command('tamper', (change) => void waiting.push(change as unknown as Change));
  sandbox.onReset(() => {
    waiting = [];
  });

  const tampered = (operation: string | undefined, result: ExecutionResult): ExecutionResult => {
    // The oldest change for an operation goes first, one per answer. An answer without data uses
    // none up.
    const change = waiting.find((one) => one.operation === operation);
    if (!change || !result.data) return result;
    // Taken off before it is applied, so a path that does not fit fails one answer and not the
    // next ones too.
    waiting = waiting.filter((one) => one !== change);
    return {
      ...result,
      data: changed(result.data, change.path.split('.'), change) as ExecutionResult['data'],
    };
  };

  return {
    onExecute: ({ args }) => ({
      onExecuteDone: ({ result, setResult }) => {
        if ('data' in result) setResult(tampered(nameOf(args), result));
      },
    }),
    onSubscribe: ({ args }) => ({
      onSubscribeResult: () => ({
        onNext: ({ result, setResult }) => {
          if ('data' in result) setResult(tampered(nameOf(args), result));
        },
      }),
    }),
  };
}

function nameOf({ document }: { document: { definitions: readonly object[] } }): string | undefined {
  // Only the first definition is looked at, so the operation must stand before any fragments.
  const [operation] = document.definitions as readonly { name?: { value: string } }[];
  return operation?.name?.value;
}

/** A copy, since what a field answers may be the world's own. */
function changed(data: unknown, [key, ...path]: string[], change: Change): unknown {
  // The path is used up, so this is the place to change.
  if (key === undefined) return change.value;
  if (typeof data !== 'object' || data === null)
    throw new Error(`There is no "${change.path}" in this answer`);
  // Only objects along the path are copied; for getCashBattle.mode that is the answer and its
  // getCashBattle. In a list the key is an index, such as 0.
  const copy = (Array.isArray(data) ? [...data] : { ...data }) as Record<string, unknown>;
  // A value of null is still a value and is set; only a change without one removes the field.
  if (path.length === 0 && !('value' in change)) delete copy[key];
  else copy[key] = changed(copy[key], path, change);
  return copy;
}
