import type { ContestRequestState } from '../../models/cashBattle.ts';

/** How often the server is asked what became of a join. */
export const PERIOD = 2_000;
const LIMIT = 20_000;

/** What the server says of a request to join. */
export interface RequestNews {
  readonly state: ContestRequestState;
  /** The contest in which there is a place for the player. */
  readonly contestId: string | null;
  readonly reason: string | null;
}

export interface JoinFlow {
  /**
   * sending: there is no answer yet; searching: the answer got lost, and the player may be in all the same; queued:
   * the server looks for a place; checking: the join before this one may have taken effect after all.
   */
  readonly phase: 'idle' | 'checking' | 'sending' | 'searching' | 'queued' | 'joined';
  readonly requestId?: string;
  readonly contestId?: string;
  /** Nobody knows what came of the last request. */
  readonly isInDoubt?: boolean;
  /** After this time there is one last look. */
  readonly until?: number | undefined;
  /** When the read was begun whose answer counts. There is one at a time. */
  readonly asked?: number | undefined;
}

export const NO_JOIN: JoinFlow = { phase: 'idle' };

type Answer<E> = E & { readonly asked: number };

export type JoinEvent =
  | { readonly kind: 'tapped' }
  | ({ readonly kind: 'answered'; readonly requestId: string } & RequestNews)
  | { readonly kind: 'refused'; readonly reason: string }
  | { readonly kind: 'unanswered' }
  | Answer<{ readonly kind: 'requestRead' } & RequestNews>
  /** Whether the player has a place, and where. */
  | Answer<{ readonly kind: 'searched'; readonly contestId: string | null }>
  | Answer<{ readonly kind: 'unread'; readonly reason: string }>
  | { readonly kind: 'timePassed' }
  /** The app came back, or the player pulled the page down. */
  | { readonly kind: 'askedAgain' };

export type JoinEffect =
  | { readonly kind: 'send' | 'refreshMoney' }
  /** The request while it is queued, else the player's contests. */
  | { readonly kind: 'read'; readonly asked: number }
  | { readonly kind: 'enter'; readonly contestId: string }
  /** Null when the server gave no reason. */
  | { readonly kind: 'tell'; readonly reason: string | null }
  /** "not in": the player has not joined; "unclear": nobody could find out. */
  | { readonly kind: 'tellLost'; readonly how: 'not in' | 'unclear' }
  | { readonly kind: 'startTiming' }
  | { readonly kind: 'stopTiming'; readonly error?: string };

type Step = readonly [flow: JoinFlow, effects: readonly JoinEffect[]];

export const isJoining = ({ phase }: JoinFlow): boolean => phase !== 'idle' && phase !== 'joined';

/** All rules of joining: what an event, heard at a certain time, makes of a join, and what is to be done. */
export function next(flow: JoinFlow, event: JoinEvent, at: number): Step {
  if ('asked' in event) {
    if (event.asked !== flow.asked) return [flow, []];
    flow = { ...flow, asked: undefined };
  }
  const { phase, until } = flow;
  switch (event.kind) {
    case 'tapped':
      if (isJoining(flow)) return [flow, []];
      return flow.isInDoubt ? read({ phase: 'checking', isInDoubt: true }, at) : send;
    case 'answered':
      return hear({ ...flow, requestId: event.requestId }, event, at);
    case 'refused':
      return [NO_JOIN, [{ kind: 'tell', reason: event.reason }, { kind: 'refreshMoney' }]];
    case 'unanswered':
      return follow({ phase: 'searching', isInDoubt: true }, at);
    case 'requestRead':
      return hear(flow, event, at);
    case 'searched':
      if (event.contestId !== null) return enter(flow, event.contestId);
      if (phase === 'checking') return send;
      return until === undefined ? giveUp('not in') : [flow, []];
    case 'unread':
      if (phase === 'checking') {
        return [{ ...NO_JOIN, isInDoubt: true }, [{ kind: 'tell', reason: event.reason }]];
      }
      return phase === 'searching' && until === undefined ? giveUp('unclear') : [flow, []];
    case 'timePassed':
      if (until === undefined) return [flow, []];
      if (at >= until) return expire(flow, at);
      return flow.asked === undefined ? read(flow, at) : [flow, []];
    case 'askedAgain':
      if (phase === 'queued') return follow(flow, at);
      return phase === 'searching' ? read(flow, at) : [flow, []];
  }
}

const send: Step = [{ phase: 'sending' }, [{ kind: 'send' }]];

const read = (flow: JoinFlow, at: number): Step => [{ ...flow, asked: at }, [{ kind: 'read', asked: at }]];

const follow = (flow: JoinFlow, at: number): Step => read({ ...flow, until: at + LIMIT }, at);

function hear(flow: JoinFlow, { state, contestId, reason }: RequestNews, at: number): Step {
  if (state === 'errored' || state === 'timedOut') {
    const told: JoinEffect[] = [{ kind: 'tell', reason }, { kind: 'refreshMoney' }];
    return [NO_JOIN, [...timingOf(flow, reason ?? 'errored'), ...told]];
  }
  if (state === 'assigned' && contestId !== null) return enter(flow, contestId);
  if (flow.phase === 'queued') return [flow, []];
  const [queued, effects] = follow({ ...flow, phase: 'queued' }, at);
  return [queued, [{ kind: 'startTiming' }, ...effects]];
}

const enter = (flow: JoinFlow, contestId: string): Step => [
  { phase: 'joined', contestId, ...(flow.requestId !== undefined && { requestId: flow.requestId }) },
  [...timingOf(flow), { kind: 'enter', contestId }, { kind: 'refreshMoney' }],
];

const giveUp = (how: 'not in' | 'unclear'): Step => [
  { ...NO_JOIN, isInDoubt: true },
  [{ kind: 'tellLost', how }, { kind: 'refreshMoney' }],
];

/** A phone that slept has asked nobody for long, so a last look decides and not the clock. */
function expire(flow: JoinFlow, at: number): Step {
  const [last, effects] = read({ ...flow, until: undefined }, at);
  return [last, [...timingOf(flow, 'Contest request timed out'), ...effects]];
}

/** What is measured is the time in the queue, until its end or the end of our patience. */
const timingOf = ({ phase, until }: JoinFlow, error?: string): readonly JoinEffect[] =>
  phase === 'queued' && until !== undefined
    ? [{ kind: 'stopTiming', ...(error !== undefined && { error }) }]
    : [];
