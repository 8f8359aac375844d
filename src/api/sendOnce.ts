import type { Ref } from '../container/ref.ts';
import { reportFailure } from '../services/errorReporter.ts';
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
  /** Looks where the server would show it. Asked only when the answer got lost. */
  readonly hasHappened: () => Promise<boolean>;
  /** What the player reads when nothing has happened and the server does not say why. */
  readonly notDone?: string;
  readonly unclear?: string;
}

/** For what must count once and needs no queue: it is sent once, and never again because its answer got lost. */
export async function sendOnce(
  ref: Reader,
  { action, send, hasHappened, notDone, unclear }: OnceOptions,
): Promise<Outcome> {
  try {
    if ((await send()) !== false) return { kind: 'done' };
    return { kind: 'refused', reason: notDone ?? failureText(undefined, ref) };
  } catch (error) {
    reportFailure(ref, action, error);
    const reason = failureText(error, ref);
    if (!isOutcomeUnknown(error)) return { kind: 'refused', reason, error };
    try {
      return (await hasHappened()) ? { kind: 'done' } : { kind: 'refused', reason: notDone ?? reason, error };
    } catch (problem) {
      reportFailure(ref, `finding out about ${action}`, problem);
      return { kind: 'unclear', reason: unclear ?? reason, error };
    }
  }
}

/** What a failed request means to a machine that has sent it. */
export const refusedOrLost = (error: unknown, ref: Reader) =>
  isOutcomeUnknown(error)
    ? ({ kind: 'lost' } as const)
    : ({ kind: 'refused', reason: failureText(error, ref) } as const);
