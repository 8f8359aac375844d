import type { Ref } from '../container/ref.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';

/** `reason`: the server's words, if it has said any. */
export type Outcome =
  | { readonly kind: 'done' }
  /** Nothing has happened. */
  | { readonly kind: 'refused'; readonly reason?: string }
  /** The answer got lost, and nobody could find out what became of it. */
  | { readonly kind: 'unclear' };

interface OnceOptions {
  /** What is being done, for reports: "leaving a contest". */
  readonly action: string;
  /** Resolves to false when the server says no without a reason. */
  readonly send: () => Promise<unknown>;
  /** Looks where the server would show it. Asked only when the answer got lost. */
  readonly hasHappened: () => Promise<boolean>;
}

/** For what must count once and needs no queue: it is sent once, and never again because its answer got lost. */
export async function sendOnce(
  ref: Pick<Ref, 'read'>,
  { action, send, hasHappened }: OnceOptions,
): Promise<Outcome> {
  try {
    return (await send()) === false ? { kind: 'refused' } : { kind: 'done' };
  } catch (error) {
    reportFailure(ref, action, error);
    const failed = refusedOrLost(error);
    if (failed.kind === 'refused') return failed;
  }
  try {
    return (await hasHappened()) ? { kind: 'done' } : { kind: 'refused' };
  } catch (error) {
    reportFailure(ref, `finding out about ${action}`, error);
    return { kind: 'unclear' };
  }
}

/** What a failed request means to a machine that has sent it. */
export const refusedOrLost = (error: unknown) =>
  isOutcomeUnknown(error)
    ? ({ kind: 'lost' } as const)
    : ({ kind: 'refused', reason: failureText(error) } as const);
