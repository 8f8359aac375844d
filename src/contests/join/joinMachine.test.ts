/*
 * Plays timed events through joinMachine and compares the last phase and the effects, written as
 * one line of text. Most plays build on a shared beginning, such as a lost answer or a place in
 * the queue, and add the rows that decide the outcome. The last test begins instead with a state
 * restored from the journal.
 */
import { expect, it } from 'vitest';
import { playMachine, type TimedEvent } from '../../testing/playMachine.ts';
import { fromRupees } from '../../value/paise.ts';
import { type JoinEvent, joinMachine, type RequestNews } from './join.ts';

/**
 * A row holds the second, the event and, for an answer, the second in which its question was
 * asked: [10, lost, 0] answers the effect printed as "send 0".
 */
type Play = readonly TimedEvent<JoinEvent>[];

const target = { hasId: true, fee: fromRupees(25), map: 'livik' };
const started: JoinEvent = { kind: 'started', target };
/**
 * Without an id the start leads to "prepare 0", and the send follows only after the prepared
 * event, as "send 1".
 */
const startedWithoutId: JoinEvent = { kind: 'started', target: { ...target, hasId: false } };
const lost: JoinEvent = { kind: 'lost' };
const inQueue: RequestNews = { state: 'inQueue', contestId: null, reason: null };
const assigned: RequestNews = { state: 'assigned', contestId: 'c', reason: null };
const full: RequestNews = { state: 'errored', contestId: null, reason: 'Contest is full' };
const accepted = (news: RequestNews): JoinEvent => ({ kind: 'accepted', requestId: 'r', ...news });
const requestRead = (news: RequestNews): JoinEvent => ({ kind: 'requestRead', ...news });
/**
 * Leaves requestId out. The play in which the search finds the join in the queue writes its event
 * in full, because that id turns the next look from search into readRequest.
 */
const searched = (contestId: string | null): JoinEvent => ({ kind: 'searched', contestId });
/**
 * The reason appears in none of the expected texts: a failed look either passes silently or ends
 * in "showLost unclear".
 */
const unread: JoinEvent = { kind: 'unread', reason: 'No network' };
/**
 * A tick need not cause a look. In the long queue play those at 22, 24 and 32 yield nothing, while
 * 20, 30 and 40 each yield a readRequest.
 */
const ticks = (...seconds: number[]): Play => seconds.map((second) => [second, { kind: 'timePassed' }]);

const unanswered: Play = [
  [0, started],
  [10, lost, 0],
];
const queued: Play = [
  [0, started],
  [0, accepted(inQueue), 0],
];
/**
 * Has the same timing as notFound, but both looks fail instead of finding nothing. That ends in
 * the phase unclear, where another start has no effect and only lookAgain searches.
 */
const unclear: Play = [...unanswered, [12, unread, 10], ...ticks(30), [31, unread, 30]];
const lookAgain: JoinEvent = { kind: 'askedAgain' };
/**
 * Ends in idle, yet the doubt remains: a start at 40 first yields "search 40", and "send 41" comes
 * only after that search has found nothing.
 */
const notFound: Play = [...unanswered, [10, searched(null), 10], ...ticks(30), [30, searched(null), 30]];

/**
 * The key completes the name "a join ...". The effects must match in full and in order, so an
 * extra look fails a play as surely as a missing one.
 */
const cases: Record<string, [happenings: Play, end: string, effects: string]> = {
  'is sent once, however often Join is tapped': [
    [
      [0, started],
      [0, started],
    ],
    'sending',
    'send 0',
  ],
  'is followed in the queue until there is a place': [
    [...queued, [1, requestRead(inQueue), 0], ...ticks(2, 4), [5, requestRead(assigned), 2], ...ticks(6)],
    'joined',
    'send 0, readRequest 0, readRequest 2, enter c, moneyHasMoved',
  ],
  'gives the reason when the queue ends in a refusal': [
    [...queued, [1, requestRead(full), 0]],
    'idle',
    'send 0, readRequest 0, showReason Contest is full, moneyHasMoved',
  ],
  'goes on after 20 seconds in the queue, and asks seldom from then on': [
    [
      ...queued,
      [1, requestRead(inQueue), 0],
      ...ticks(20),
      [20, requestRead(inQueue), 20],
      ...ticks(22, 24, 30),
      [31, { kind: 'unread', reason: 'No network' }, 30],
      ...ticks(32, 40),
      [41, requestRead(assigned), 40],
    ],
    'joined',
    'send 0, readRequest 0, tookTooLong, readRequest 20, readRequest 30, readRequest 40, enter c, moneyHasMoved',
  ],
  'is searched for and not sent again when its answer got lost': [
    [...unanswered, [11, searched(null), 10], ...ticks(12), [13, searched('c'), 12]],
    'joined',
    'send 0, search 10, search 12, enter c, moneyHasMoved',
  ],
  'is followed in the queue when the search finds it there': [
    [
      ...unanswered,
      [11, { kind: 'searched', contestId: null, requestId: 'r' }, 10],
      [12, requestRead(assigned), 11],
    ],
    'joined',
    'send 0, search 10, readRequest 11, enter c, moneyHasMoved',
  ],
  'is looked for once more by a phone that slept through the time': [
    [...unanswered, ...ticks(90), [91, searched(null), 10], [91, searched('c'), 90]],
    'joined',
    'send 0, search 10, tookTooLong, search 90, enter c, moneyHasMoved',
  ],
  'counts as not done when it cannot be found': [
    notFound,
    'idle',
    'send 0, search 10, tookTooLong, search 30, showLost not in, moneyHasMoved',
  ],
  'stays open when nobody could look, and is not sent again': [
    [...unclear, [32, started], [33, lookAgain], [34, unread, 33]],
    'unclear',
    'send 0, search 10, tookTooLong, search 30, showLost unclear, moneyHasMoved, search 33',
  ],
  'that was unclear is told of as soon as somebody finds it, however often "Retry" is tapped': [
    [...unclear, [33, lookAgain], [34, lookAgain], [35, searched('c'), 33]],
    'joined',
    'send 0, search 10, tookTooLong, search 30, showLost unclear, moneyHasMoved, search 33, enter c, moneyHasMoved',
  ],
  'that was unclear and cannot be found frees the button': [
    [...unclear, [33, lookAgain], [34, searched(null), 33]],
    'idle',
    'send 0, search 10, tookTooLong, search 30, showLost unclear, moneyHasMoved, search 33, showLost not in, moneyHasMoved',
  ],
  'is looked for before another one is sent': [
    [...notFound, [40, started], [40, searched('c'), 40]],
    'joined',
    'send 0, search 10, tookTooLong, search 30, showLost not in, moneyHasMoved, search 40, enter c, moneyHasMoved',
  ],
  'is sent anew when the one before has come to nothing': [
    [...notFound, [40, started], [41, searched(null), 40]],
    'sending',
    'send 0, search 10, tookTooLong, search 30, showLost not in, moneyHasMoved, search 40, send 41',
  ],
  'by configuration is sent only once it is known which contests the player has': [
    [
      [0, startedWithoutId],
      [1, { kind: 'prepared', before: ['a'] }, 0],
    ],
    'sending',
    'prepare 0, send 1',
  ],
  'that is refused frees the button': [
    [
      [0, started],
      [1, { kind: 'refused', reason: 'You are late' }, 0],
    ],
    'idle',
    'send 0, showReason You are late, moneyHasMoved',
  ],
};

it.each(Object.entries(cases))('a join %s', (_, [happenings, end, expected]) => {
  const { state, effects } = playMachine(joinMachine, happenings);
  // Takes asked out of the effect and puts it last, in seconds, wherever it stood in the object.
  // Effects without it, such as "enter c", end with their own values.
  const texts = effects.map(({ asked, ...effect }) =>
    [...Object.values(effect), ...(asked === undefined ? [] : [asked / 1000])].join(' '),
  );
  expect(state.phase).toBe(end);
  expect(texts.join(', ')).toBe(expected);
});

// The age of the join shortens the search: two empty looks, at 10 and 12, are enough for idle,
// whereas notFound keeps looking until 30.
it('a join that an earlier run of the app has sent long ago is given up as soon as nobody finds it', () => {
  const journal = joinMachine.journal!;
  const known = journal.write({ phase: 'sending', target })!;
  // Two clocks meet here: since is real time, one hour back, while 10_000 is the play's own time
  // in milliseconds. The first answer in looks therefore names 10 as its question.
  const [left] = journal.resume({ known, since: Date.now() - 3_600_000 }, 10_000);
  const looks: Play = [[11, searched(null), 10], ...ticks(12), [13, searched(null), 12]];
  // The restored state goes in as the third argument, so the play needs no started event.
  expect(playMachine(joinMachine, looks, left).state.phase).toBe('idle');
});
