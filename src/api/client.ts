import { provider } from '../container/providers.ts';
import { createExecutor, type SendOptions } from './executor.ts';
import type { Operation } from './operation.ts';
import type { Tell } from './streamNews.ts';
import { createTokenCheck } from './tokenCheck.ts';

interface Api {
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
    tell: Tell<Answer>,
  ): () => void;
}

export const apiProvider = provider<Api>(
  'apiProvider',
  (ref) => {
    const tokens = createTokenCheck(ref);
    const loadStreams = () => import('./streams.ts').then(({ createStreams }) => createStreams(ref, tokens));
    let streams: ReturnType<typeof loadStreams> | undefined;
    return {
      send: createExecutor(ref, tokens),
      listen(operation, given, tell) {
        const variables = operation.variables(given);
        let isWanted = true;
        let leave = () => {};
        streams ??= loadStreams();
        streams.then(
          (listen) => {
            if (isWanted) leave = listen(operation, variables, tell);
          },
          (failure) => {
            streams = undefined;
            tell({ kind: 'ended', failure });
          },
        );
        return () => {
          isWanted = false;
          leave();
        };
      },
    };
  },
  { keepAlive: true, belongsTo: 'phone' },
);
