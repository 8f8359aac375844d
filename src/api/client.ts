import { provider } from '../container/providers.ts';
import { createExecutor, type SendOptions } from './executor.ts';
import type { Operation } from './operation.ts';
import type { StreamListener } from './streamNews.ts';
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
    listener: StreamListener<Answer>,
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
      listen(operation, given, listener) {
        const variables = operation.variables(given);
        let isWanted = true;
        let stop = () => {};
        streams ??= loadStreams();
        streams.then(
          (listen) => {
            if (isWanted) stop = listen(operation, variables, listener);
          },
          (failure) => {
            streams = undefined;
            listener({ kind: 'ended', failure });
          },
        );
        return () => {
          isWanted = false;
          stop();
        };
      },
    };
  },
  { keepAlive: true, belongsTo: 'phone' },
);
