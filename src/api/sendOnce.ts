import type { Ref } from '../container/ref.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { sessionEpochProvider } from '../services/sessionEpoch.ts';
import { wait } from '../value/wait.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';

type Reader = Pick<Ref, 'read'>;

export type Outcome =
  | { readonly kind: 'done' }
  /** "refused": nothing has happened; "unclear": the answer got lost, and nobody could find out. */
  | {
      readonly kind: 'refused' | 'unclear';
      /** A sentence for the player. */
      readonly reason: string;
      readonly error?: unknown;
    };

interface OnceOptions {
  /** What is being done, for reports: "leaving a contest". */
  readonly action: string;
  /** Resolves to false when the server says no without a reason. */
  readonly send: () => Promise<unknown>;
  /** Looks where the server would show it, and fails when it cannot. Asked only when the answer got lost. */
  readonly hasHappened: () => Promise<boolean>;
  /** How long it is looked for while nobody can tell. */
  readonly lookForMs?: number;
  /** What the player reads when nothing has happened and the server does not say why. */
  readonly notDone?: string;
  readonly unclear?: string;
}

const LOOK_EVERY_MS = 2_000;
const LOOK_FOR_MS = 20_000;

/** For what must count once and needs no queue: it is sent once, and never again because its answer got lost. */
export async function sendOnce(
  ref: Reader,
  { action, send, hasHappened, lookForMs = LOOK_FOR_MS, notDone, unclear }: OnceOptions,
): Promise<Outcome> {
  const session = ref.read(sessionEpochProvider);
  let error: unknown;
  try {
    if ((await send()) !== false) return { kind: 'done' };
    return { kind: 'refused', reason: notDone ?? failureText(undefined, ref) };
  } catch (failure) {
    reportFailure(ref, action, failure);
    error = failure;
  }
  const reason = failureText(error, ref);
  if (!isOutcomeUnknown(error)) return { kind: 'refused', reason, error };
  const until = performance.now() + lookForMs;
  // What another player has done says nothing.
  while (session === ref.read(sessionEpochProvider)) {
    try {
      return (await hasHappened()) ? { kind: 'done' } : { kind: 'refused', reason: notDone ?? reason, error };
    } catch (failure) {
      reportFailure(ref, `finding out about ${action}`, failure);
    }
    if (performance.now() >= until) break;
    await wait(LOOK_EVERY_MS);
  }
  return { kind: 'unclear', reason: unclear ?? reason, error };
}

/** What a failed request means to a machine that has sent it. */
export const refusedOrLost = (error: unknown, ref: Reader) =>
  isOutcomeUnknown(error)
    ? ({ kind: 'lost' } as const)
    : ({ kind: 'refused', reason: failureText(error, ref) } as const);
