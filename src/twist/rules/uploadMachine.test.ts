/*
 * Plays timed events through the upload machine and checks which uploads it sends and what score a
 * page would show from its state. The helpers build events, and `sentIn` gives back both the final
 * state and the sendings of that one play. A later step of a test starts from an earlier state by
 * passing it as `from`. Two clocks run side by side: the first number of each entry is when the
 * event happens, in seconds, and `at` is the time by which an upload is known and its answer is
 * matched to it.
 */
import { expect, test } from 'vitest';
import { playMachine, type TimedEvent } from '../../testing/playMachine.ts';
import {
  isPlayedElsewhere,
  ownScore,
  pointsTooLate,
  StoredUploads,
  type UploadEvent,
  uploadMachine,
} from './uploadMachine.ts';

/**
 * `timePassed` comes from the runner, not from the caller, so it is added to the machine's own
 * events here.
 */
type Play = readonly TimedEvent<UploadEvent | { readonly kind: 'timePassed' }>[];

/**
 * The default row is an empty board entry at time 1. The first change of a round takes it over as
 * 0 points counted at 1, so it adds nothing to a score, and any later counted time outranks it.
 */
const scored = (points: number, at: number, round = 1, row = { points: 0, updatedAt: 1 }): UploadEvent => ({
  kind: 'scored',
  change: { round, points, at },
  puzzles: 1,
  row,
});
/**
 * An answer finds its upload by `at` alone. One that matches nothing under way changes nothing,
 * which is why a repeated answer is harmless.
 */
const counted = (at: number): UploadEvent => ({ kind: 'counted', at });
const refused = (at: number): UploadEvent => ({ kind: 'refused', at });
const playedElsewhere = (at: number): UploadEvent => ({ kind: 'playedElsewhere', at });

/** Each upload as round, points and time. */
const sentIn = (play: Play, from = uploadMachine.initial) => {
  // Only the sendings of this play are listed, not those that led to `from`.
  const { state, effects } = playMachine(uploadMachine, play, from);
  return {
    state,
    sent: effects.flatMap((effect) =>
      effect.kind === 'send' ? `${effect.upload.round}: ${effect.upload.points} at ${effect.upload.at}` : [],
    ),
  };
};

/**
 * Each key completes the sentence "points ...". Only one upload goes out at first; what is scored
 * meanwhile waits and is added up, so 2, 4 and 7 leave as 13 with the last time, 40. A silence of
 * 3 s brings the next sending: after one at 1, nothing happens at 3.9, but at 4 it goes again. An
 * answer resends only what was last sent before the answered upload, so two uploads resent
 * together at 8 do not trigger each other. A change at 9 after one at 10 becomes 11.
 */
const cases: Record<string, [play: Play, sent: string[]]> = {
  'go out one by one while each is answered': [
    [
      [1, scored(1, 10)],
      [1, counted(10)],
      [2, scored(2, 20)],
      [2, counted(20)],
      [3, scored(-1, 30)],
    ],
    ['1: 1 at 10', '1: 2 at 20', '1: -1 at 30'],
  ],
  'go out together after the one under way': [
    [
      [1, scored(1, 10)],
      [1, scored(2, 20)],
      [2, scored(4, 30)],
      [2, scored(7, 40)],
      [3, counted(10)],
    ],
    ['1: 1 at 10', '1: 13 at 40'],
  ],
  'are sent again as they were when there is no answer': [
    [
      [1, scored(1, 10)],
      [3.9, { kind: 'timePassed' }],
      [4, { kind: 'waited' }],
      [5, { kind: 'waited' }],
      [7, { kind: 'timePassed' }],
    ],
    ['1: 1 at 10', '1: 1 at 10', '1: 1 at 10'],
  ],
  'go out beside those without an answer, which are sent again once a later one has arrived': [
    [
      [1, scored(1, 10)],
      [2, scored(2, 20)],
      [4, { kind: 'waited' }],
      [5, scored(4, 30)],
      [7, { kind: 'waited' }],
      [8, counted(30)],
      [8, counted(10)],
      [8, counted(20)],
    ],
    ['1: 1 at 10', '1: 2 at 20', '1: 4 at 30', '1: 1 at 10', '1: 2 at 20'],
  ],
  'that were lost go again once, however the answers to them are mixed': [
    [
      [1, scored(1, 10)],
      [2, scored(2, 20)],
      [4, { kind: 'waited' }],
      [5, scored(4, 30)],
      [7, { kind: 'waited' }],
      [8, counted(30)],
      [9, counted(20)],
      [9, counted(10)],
    ],
    ['1: 1 at 10', '1: 2 at 20', '1: 4 at 30', '1: 1 at 10', '1: 2 at 20'],
  ],
  'are sent again as soon as there is a network': [
    [
      [1, { kind: 'online' }],
      [1, scored(1, 10)],
      [2, { kind: 'online' }],
    ],
    ['1: 1 at 10', '1: 1 at 10'],
  ],
  'count by the answer to any of their sendings, and once': [
    [
      [1, scored(1, 10)],
      [4, { kind: 'waited' }],
      [4, scored(2, 20)],
      [5, counted(10)],
      [5, counted(10)],
    ],
    ['1: 1 at 10', '1: 1 at 10', '1: 2 at 20'],
  ],
  'of two rounds stay apart': [
    [
      [1, scored(1, 10)],
      [2, scored(2, 20)],
      [9, scored(1, 90, 2)],
      [9, scored(2, 95, 2)],
      [9, refused(10)],
      [9, refused(20)],
    ],
    ['1: 1 at 10', '1: 2 at 20', '2: 3 at 95'],
  ],
  'never share a time': [
    [
      [1, scored(1, 10)],
      [1, counted(10)],
      [1, scored(2, 9)],
    ],
    ['1: 1 at 10', '1: 2 at 11'],
  ],
};

test.each(Object.entries(cases))('points %s', (_, [play, sent]) => expect(sentIn(play).sent).toEqual(sent));

// The board holds 17 at 100, and 4 more points are under way when the page is left.
test('a reload keeps the score on screen and sends what was missing', () => {
  const row = { points: 17, updatedAt: 100 };
  const before = sentIn([[1, scored(4, 120, 1, row)]]).state;
  // Goes through the written form and back, as a reload does. The upload has to keep its time 120,
  // or the server could count it a second time.
  const stored = StoredUploads.read(StoredUploads.write(StoredUploads(before)));
  const { state, sent } = sentIn([[0, { kind: 'restored' }]], stored);
  expect([ownScore(state, 1, row), sent]).toEqual([21, ['1: 4 at 120']]);
  // Once counted, the phone knows 21 at 120. A row from 100 is older and is ignored, one from 120
  // is no newer, and only the row from 130 replaces the phone's sum with 24.
  const after = sentIn([[1, counted(120)]], state).state;
  expect(ownScore(after, 1, row)).toBe(21);
  expect(ownScore(after, 1, { points: 21, updatedAt: 120 })).toBe(21);
  expect(ownScore(after, 1, { points: 24, updatedAt: 130 })).toBe(24);
});

test('an upload that an earlier version has stored is sent', () => {
  const change = { round: 1, points: 4, at: 120 };
  // `upload` is a single object here instead of a list. Reading wraps it into one, and the fields
  // that are absent get their empty values.
  const stored = StoredUploads.read({ upload: change, counted: [{ ...change, points: 17, at: 100 }] });
  const { state, sent } = sentIn([[0, { kind: 'restored' }]], stored);
  expect([ownScore(state, 1, { points: 17, updatedAt: 100 }), sent]).toEqual([21, ['1: 4 at 120']]);
});

// The uploads are worth 1, 2 and 4 points, so each sum of points tells exactly which of them the
// board has: 6 can only be the last two.
test.each([
  ['none of them', 0, 1],
  ['the first', 1, 10],
  ['the second alone', 2, 20],
  ['the last two', 6, 30],
  ['all', 7, 30],
])('with three uploads under way, of which the board shows %s, each counts once', (_, points, updatedAt) => {
  const row = { points, updatedAt };
  const sent = sentIn([
    [1, scored(1, 10)],
    [2, scored(2, 20)],
    [4, { kind: 'waited' }],
    [5, scored(4, 30)],
    [7, { kind: 'waited' }],
  ]).state;
  // The answer to the last upload sends the first two again, so they are still under way and their
  // points still show.
  const answered = sentIn([[8, counted(30)]], sent).state;
  // While anything of the round is under way the row is not taken over, since it may already hold
  // some of those points. The score is then 7 from the phone's own changes alone: first 0 + 7,
  // then 4 counted and 3 under way.
  expect([ownScore(sent, 1, row), ownScore(answered, 1, row)]).toEqual([7, 7]);
  const closed = sentIn([[12, { kind: 'closed', round: 1 }]], answered).state;
  // Closing moves the first two uploads to those too late. The loss is all points less those of
  // the board, so with 6 on the board it is 4 + 1 + 2 - 6 = 1.
  expect(pointsTooLate(closed, 1, row)).toBe(7 - points);
});

// `shown` is the score and then the points that are lost.
test.each([
  ['that came too late are named and leave the score', { points: 17, updatedAt: 100 }, [17, 4]],
  ['whose answer got lost count when the board holds them', { points: 21, updatedAt: 120 }, [21, 0]],
])('points %s', (_, row, shown) => {
  const { state } = sentIn([
    [1, scored(4, 120, 1, { points: 17, updatedAt: 100 })],
    [9, refused(120)],
  ]);
  // With the row from 100 the refused 4 stay lost: 17 + 4 - 17. The row from 120 is newer than
  // what the phone has counted, so it replaces that and drops each late change up to its own time,
  // which leaves 21 and 0.
  expect([ownScore(state, 1, row), pointsTooLate(state, 1, row)]).toEqual(shown);
});

test('while another phone of the player counts, points are not shown, until some of this one count', () => {
  const { state } = sentIn([
    [1, scored(1, 10)],
    [1, playedElsewhere(10)],
    [9, scored(1, 90, 2)],
    [9, counted(90)],
  ]);
  // The mark belongs to a round: points counted in round 2 do not lift it from round 1.
  expect([isPlayedElsewhere(state, 1), isPlayedElsewhere(state, 2)]).toEqual([true, false]);
  const sent = sentIn([[10, scored(2, 95)]], state).state;
  // The 2 new points are under way but hidden, because they may be refused like those before them.
  expect(ownScore(sent, 1)).toBe(0);
  const after = sentIn([[10, counted(95)]], sent).state;
  // The first points that count lift the mark, and the score becomes 0 + 2. The refused point
  // stays out of it.
  expect([isPlayedElsewhere(after, 1), ownScore(after, 1)]).toEqual([false, 2]);
});
