import { type Failure, saysSessionIsOver, UnauthorizedException, UnhandledException } from './failures.ts';
import type { AnyOperation } from './operation.ts';
import type { SessionCheck } from './sessionGate.ts';

interface Tries {
  readonly operation: Pick<AnyOperation, 'kind' | 'repeatable'>;
  /** How many the request may have. */
  readonly allowed: number;
  readonly failed: number;
  /** How many of them were refused for their token. */
  readonly refusals: number;
}

export type Step =
  | { readonly do: 'send again'; readonly after: number }
  | { readonly do: 'fail'; readonly failure: unknown }
  | { readonly do: 'end the session' };

const fail = (failure: unknown): Step => ({ do: 'fail', failure });
const endSession: Step = { do: 'end the session' };

/** So many tokens are tried before the server is believed that the session is over. */
const TOKENS_TRIED = 3;

/**
 * What follows a failed attempt. `check` is what the session manager said before it; none when the request
 * goes without. What was refused for its token has not been carried out, so it is sent again with another one,
 * and does not count as an attempt.
 */
export function nextStep(tries: Tries, failure: Failure, check: SessionCheck | undefined): Step {
  const { operation, allowed, failed, refusals } = tries;
  const sendAgain: Step = { do: 'send again', after: retryDelay(failed) };
  if (failure instanceof UnauthorizedException) {
    if (!check || check.kind === 'signedOut') return fail(failure);
    if (check.kind === 'outage') return fail(check.failure);
    if (check.kind === 'refused') return endSession;
    if (refusals < TOKENS_TRIED) return sendAgain;
    return saysSessionIsOver(failure) ? endSession : fail(new UnhandledException());
  }
  const mayRepeat = operation.kind === 'query' || operation.repeatable;
  const isPassing = failure instanceof UnhandledException;
  return mayRepeat && isPassing && failed - refusals < allowed ? sendAgain : fail(failure);
}

/** 400, 800, 1600 … milliseconds, up to 30 s, each a quarter more or less. */
export const retryDelay = (failed: number, random = Math.random()): number =>
  Math.min(200 * 2 ** Math.min(failed, 31) * (1 + 0.25 * (2 * random - 1)), 30_000);
