import type { Ref } from '../container/ref.ts';
import type { Json } from '../models/kit/kinds.ts';
import { onCatchUp } from '../services/phone/onCatchUp.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { hashOf } from '../value/value.ts';
import { createEventStream, type EventStream } from './eventStream.ts';
import { lostSession } from './lostSession.ts';
import type { Operation } from './operation.ts';
import { readAnswer } from './readAnswer.ts';
import { sessionGateProvider } from './sessionGate.ts';
import type { StreamListener } from './streamNews.ts';
import type { TokenCheck } from './tokenCheck.ts';

/** Streams open at the same time. A browser allows six connections to a host, and requests need some of them. */
const MAX_OPEN = 3;

/** All live streams. Equal ones share a connection, and the oldest ones rest while too many are wanted. */
export function createStreams(ref: Ref, tokens: TokenCheck) {
  const streams = new Map<string, EventStream>();
  const all = () => [...streams.values()];

  const arrange = () => {
    const resting = all().slice(0, -MAX_OPEN);
    for (const stream of resting) stream.rest();
    for (const stream of all().slice(-MAX_OPEN)) stream.run();
  };
  const reopenAll = () => {
    for (const stream of all()) stream.reopen();
  };

  ref.listen(sessionEpochProvider, () => {
    for (const stream of all()) stream.rest();
    streams.clear();
  });
  const stopCatchingUp = onCatchUp(ref, reopenAll);
  ref.onDispose(() => {
    stopCatchingUp();
    for (const stream of all()) stream.rest();
  });

  return <Variables, Answer>(
    operation: Operation<Variables, Answer>,
    variables: Json,
    listener: StreamListener<Answer>,
  ): (() => void) => {
    const key = hashOf([operation.name, variables]);
    const end = () => {
      streams.delete(key);
      arrange();
    };
    const stream =
      streams.get(key) ??
      createEventStream(ref, tokens, operation, variables, {
        sessionIsLost: () => void ref.read(sessionGateProvider).end(lostSession(operation.name, false)),
        // Removed, so that another one can run, and a later listener opens it anew.
        refused: end,
      });
    const onNews: StreamListener<Json> = (news) => {
      if (news.kind !== 'answer') return listener(news);
      let answer: Answer;
      try {
        answer = readAnswer(ref, operation, news.answer);
      } catch (failure) {
        return listener({ kind: 'failure', failure });
      }
      listener({ kind: 'answer', answer });
    };
    stream.listeners.add(onNews);
    streams.set(key, stream);
    arrange();
    return () => {
      stream.listeners.delete(onNews);
      if (stream.listeners.size > 0 || streams.get(key) !== stream) return;
      stream.rest();
      end();
    };
  };
}
