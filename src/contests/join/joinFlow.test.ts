/*
 * Plays timed events through next, beginning with NO_JOIN, and compares the last phase and the
 * whole run of effects with one line of text. The tables count in seconds and next in
 * milliseconds, so times are multiplied by 1000 on the way in and divided on the way out. Nothing
 * answers a read by itself: it only shows up as an effect, and a later row has to bring its
 * answer.
 */
import { expect, it } from 'vitest';
import { type JoinEvent, NO_JOIN, next, type RequestNews } from './joinFlow.ts';

type Happening = readonly [second: number, event: JoinEvent];

const tapped: JoinEvent = { kind: 'tapped' };
const tick: JoinEvent = { kind: 'timePassed' };
const unanswered: JoinEvent = { kind: 'unanswered' };
const inQueue: RequestNews = { state: 'inQueue', contestId: null, reason: null };
const assigned: RequestNews = { state: 'assigned', contestId: 'c', reason: null };
const full: RequestNews = { state: 'errored', contestId: null, reason: 'Contest is full' };
const answered = (news: RequestNews): JoinEvent => ({ kind: 'answered', requestId: 'r', ...news });
/**
 * The flow takes an answer only if asked equals the start of its open read. For the phone that
 * slept, the tick at 90 opens a new read, so the answer to 10 is dropped and the one to 90 counts.
 */
const requestRead = (asked: number, news: RequestNews): JoinEvent => ({
  kind: 'requestRead',
  asked: asked * 1000,
  ...news,
});
const searched = (asked: number, contestId: string | null): JoinEvent => ({
  kind: 'searched',
  asked: asked * 1000,
  contestId,
});
const unread = (asked: number): JoinEvent => ({ kind: 'unread', asked: asked * 1000, reason: 'No network' });
const ticks = (...seconds: number[]): Happening[] => seconds.map((second) => [second, tick]);

/**
 * The loss at 10 begins a read at once and sets until to 30.
 */
const lost: Happening[] = [
  [0, tapped],
  [10, unanswered],
];
const queued: Happening[] = [
  [0, tapped],
  [0, answered(inQueue)],
];
/**
 * The first null leaves until at 30, so the search goes on. The tick at 30 clears until and reads
 * a last time, and the second null ends in idle with isInDoubt set. A tap at 40 therefore reads
 * before it sends.
 */
const notFound: Happening[] = [...lost, [10, searched(10, null)], [30, tick], [30, searched(30, null)]];

const cases: Record<string, [happenings: Happening[], end: string, done: string]> = {
  'is sent once, however often Join is tapped': [
    [
      [0, tapped],
      [0, tapped],
    ],
    'sending',
    'send',
  ],
  'is followed in the queue until there is a place': [
    [...queued, [1, requestRead(0, inQueue)], [2, tick], [4, tick], [5, requestRead(2, assigned)], [6, tick]],
    'joined',
    'send, startTiming, read 0, read 2, stopTiming, enter c, refreshMoney',
  ],
  'gives the reason when the queue ends in a refusal': [
    [...queued, [1, requestRead(0, full)]],
    'idle',
    'send, startTiming, read 0, stopTiming Contest is full, tell Contest is full, refreshMoney',
  ],
  'goes on after 20 seconds in the queue, and asks again only when asked': [
    [
      ...queued,
      [1, requestRead(0, inQueue)],
      [20, tick],
      [20, requestRead(20, inQueue)],
      ...ticks(22, 24),
      [60, { kind: 'askedAgain' }],
    ],
    'queued',
    'send, startTiming, read 0, stopTiming Contest request timed out, read 20, read 60',
  ],
  'is searched for and not sent again when its answer got lost': [
    [...lost, [11, searched(10, null)], [12, tick], [13, searched(12, 'c')]],
    'joined',
    'send, read 10, read 12, enter c, refreshMoney',
  ],
  'is looked for once more by a phone that slept through the time': [
    [...lost, [90, tick], [91, searched(10, null)], [91, searched(90, 'c')]],
    'joined',
    'send, read 10, read 90, enter c, refreshMoney',
  ],
  'counts as not done when it cannot be found': [
    notFound,
    'idle',
    'send, read 10, read 30, tellLost not in, refreshMoney',
  ],
  'stays open when nobody could look': [
    [...lost, [12, unread(10)], [30, tick], [31, unread(30)]],
    'idle',
    'send, read 10, read 30, tellLost unclear, refreshMoney',
  ],
  'is looked for before another one is sent': [
    [...notFound, [40, tapped], [40, searched(40, 'c')]],
    'joined',
    'send, read 10, read 30, tellLost not in, refreshMoney, read 40, enter c, refreshMoney',
  ],
  'is sent anew when the one before has come to nothing': [
    [...notFound, [40, tapped], [40, searched(40, null)]],
    'sending',
    'send, read 10, read 30, tellLost not in, refreshMoney, read 40, send',
  ],
  'that is refused frees the button': [
    [
      [0, tapped],
      [1, { kind: 'refused', reason: 'You are late' }],
    ],
    'idle',
    'send, tell You are late, refreshMoney',
  ],
};

it.each(Object.entries(cases))('a join %s', (_, [happenings, end, done]) => {
  let flow = NO_JOIN;
  // Rows must stay in order, as each one is applied to the flow the row before it left behind.
  const effects = happenings.flatMap(([second, event]) => {
    const [after, wanted] = next(flow, event, second * 1000);
    flow = after;
    return wanted;
  });
  // Details are printed in the order of their properties. An error that is undefined but present
  // would leave a space behind stopTiming, so the key has to be absent.
  const told = effects.map(({ kind, ...details }) =>
    [
      kind,
      ...Object.values(details).map((detail) => (typeof detail === 'number' ? detail / 1000 : detail)),
    ].join(' '),
  );
  expect(flow.phase).toBe(end);
  expect(told.join(', ')).toBe(done);
});
