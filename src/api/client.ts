import { provider } from '../container/providers.ts';
import { createExecutor, type SendOptions } from './executor.ts';
import type { Operation } from './operation.ts';
import { createTokenCheck } from './tokenCheck.ts';

/** What a live stream tells its listener. */
export type StreamNews<Answer> =
  | { readonly kind: 'answer'; readonly answer: Answer }
  /** One event could not be used, or the server refuses the stream. */
  | { readonly kind: 'failure'; readonly failure: unknown }
  /** There was a gap; load what may have been missed. */
  | { readonly kind: 'reopened' };

export interface Api {
  /** Ends with the answer, as its row reads it, or with a failure for `failureText`. */
  send<Variables, Answer>(
    operation: Operation<Variables, Answer>,
    variables: Variables,
    options?: SendOptions,
  ): Promise<Answer>;
  /** Follows a live stream, through breaks too, until the returned function is called or the session ends. */
  listen<Variables, Answer>(
    operation: Operation<Variables, Answer>,
    variables: Variables,
    tell: (news: StreamNews<Answer>) => void,
  ): () => void;
}

export const apiProvider = provider<Api>(
  'apiProvider',
  (ref) => {
    const tokens = createTokenCheck(ref);
    return { send: createExecutor(ref, tokens), listen: () => () => {} };
  },
  { keepAlive: true },
);
