/*
 * Tests the prize editor through its events: lists of them run through prizeEditor with
 * playMachine, and the state they end in is mostly compared as one line of text written by told.
 * The helpers build a proposal from ranks and rupees, and the events that open and close a row.
 * The tables cover editing, the server's check, unsaved changes and the row blamed for an excess.
 */
import { expect, test } from 'vitest';
import { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { playMachine, type TimedEvent } from '../../testing/playMachine.ts';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { CustomTournamentInfo, termsOf } from '../customTournamentInfo.ts';
import {
  type CustomPrizePoolState,
  excessOf,
  isSettled,
  nextRank,
  type PrizeEvent,
  prizeEditor,
} from './prizeEditor.ts';

type Ranges = readonly (readonly [minRank: number, maxRank: number, rupees: number])[];

/** A fee of ₹10, 25 players and a share of 15 % leave ₹212.50 for prizes. */
const proposalOf = (ranges: Ranges, playersCount = 25) => {
  // 25 fees of ₹10 make 250, and 15 % of that is 37.5, which the creator and the service share as
  // 18.75 each.
  const prizePool = CashBattleRewardBreakup.read({
    creatorTakeAmount: 18.75,
    serviceTakeAmount: 18.75,
    totalPrizePool: 250,
    actualNetPrizePool: 212.5,
    breakup: ranges.map(([minRank, maxRank, cashReward]) => ({ minRank, maxRank, cashReward })),
  });
  return { terms: termsOf(CustomTournamentInfo({ playersCount })), prizePool };
};
const loaded = (ranges: Ranges, playersCount?: number): PrizeEvent => {
  const proposal = proposalOf(ranges, playersCount);
  // The saved prizes are the proposal's own rows, so a discard ends in the same rows as the load.
  return { kind: 'loaded', proposal, prizes: proposal.prizePool.breakup };
};
const open = (rank: number): PrizeEvent => ({ kind: 'openRow', rank });
const close = (maxRank: number, rupees: number): PrizeEvent => ({
  kind: 'closeRow',
  maxRank,
  cashReward: fromRupees(rupees),
});
const [edit, save, addRank, removeRow, discard]: readonly PrizeEvent[] = [
  { kind: 'edit' },
  { kind: 'save' },
  { kind: 'addRank' },
  { kind: 'removeRow' },
  { kind: 'discard' },
];

const told = (state: CustomPrizePoolState) => {
  // Only some kinds of state have these fields, so undefined ones are put under the state to make
  // them readable for all kinds.
  const {
    prizes = [],
    errorMes,
    errorEnum,
    editingRank,
  } = {
    prizes: undefined,
    errorMes: undefined,
    errorEnum: undefined,
    editingRank: undefined,
    ...state,
  };
  const ranges = prizes.map(
    ({ minRank, maxRank, cashReward }) => `${minRank}-${maxRank}:${toRupees(cashReward)}`,
  );
  // Of a sentence only the key is shown, without its values; a server's text is shown whole.
  const words = errorEnum ?? (errorMes && (typeof errorMes === 'string' ? errorMes : errorMes[0]));
  return [
    state.kind,
    ranges.join(' '),
    ...(editingRank ? [`open ${editingRank}`] : []),
    ...(words ? [words] : []),
  ].join(' | ');
};

/**
 * 100 + 4 × 20 + 5 × 6 = 210, which is ₹2 under the whole rupees of the pool.
 */
const three: Ranges = [
  [1, 1, 100],
  [2, 5, 20],
  [6, 10, 6],
];
const one: Ranges = [[1, 1, 212]];

// A row can be opened with or without edit first. While rows change, only a sum above all the fees
// (250) is reported; 213 passes until the save compares it with the 212 of the pool.
test.each<[string, Ranges, readonly PrizeEvent[], string]>([
  ['another end drops the rows below', three, [edit!, open(2), close(4, 20)], 'editMode | 1-1:100 2-4:20'],
  ['another prize keeps them', three, [edit!, open(2), close(5, 19)], 'editMode | 1-1:100 2-5:19 6-10:6'],
  [
    'a prize of nothing changes nothing',
    three,
    [open(2), close(5, 0)],
    'editMode | 1-1:100 2-5:20 6-10:6 | open 2 | custom.prizeZero',
  ],
  [
    'an end before the start changes nothing',
    three,
    [open(2), close(1, 9)],
    'editMode | 1-1:100 2-5:20 6-10:6 | open 2 | custom.endBeforeStart',
  ],
  [
    'more than the fees is told at once',
    one,
    [open(1), close(1, 251)],
    'editMode | 1-1:251 | custom.exceeds',
  ],
  [
    'a rank is added after the last',
    three.slice(0, 2),
    [edit!, addRank!, close(6, 5)],
    'editMode | 1-1:100 2-5:20 6-6:5',
  ],
  ['a row goes with those below', three, [open(2), removeRow!], 'editMode | 1-1:100'],
  ['the first rank stays', three, [open(1), removeRow!], 'editMode | 1-1:100 2-5:20 6-10:6 | open 1'],
  ['₹1 too much', one, [open(1), close(1, 213), save!], 'error | 1-1:213 | prizePoolExceeded'],
  ['₹1 too little', one, [open(1), close(1, 201), save!], 'error | 1-1:201 | prizePoolLower'],
  [
    'going on after a refusal',
    one,
    [open(1), close(1, 201), save!, edit!],
    'editMode | 1-1:201 | custom.fixIssues',
  ],
  ['giving up the changes', one, [open(1), close(1, 201), save!, discard!], 'finalized | 1-1:212'],
  ['new terms end the changes', three, [open(1), { kind: 'loading' }, loaded(one)], 'finalized | 1-1:212'],
  ['nothing to change after a failure', three, [{ kind: 'failed' }, edit!, open(1)], 'error |  | unknown'],
])('%s', (_, ranges, events, expected) => {
  const happenings: TimedEvent<PrizeEvent>[] = [loaded(ranges), ...events].map((event) => [0, event]);
  expect(told(playMachine(prizeEditor, happenings).state)).toBe(expected);
});

// Both ends of what is accepted: the whole 212, and 212 less one fee of ₹10. The second save comes
// while the first is being checked and must not cause another check.
test.each([202, 212])('₹%d are sent once, and kept when the server agrees', (rupees) => {
  const saving: TimedEvent<PrizeEvent>[] = [loaded(one), open(1), close(1, rupees), save!, save!].map(
    (event) => [1, event],
  );
  const after = (...answer: TimedEvent<PrizeEvent>[]) => playMachine(prizeEditor, [...saving, ...answer]);
  const right: PrizeEvent = { kind: 'checked', isRight: true };
  expect(after([2, right, 1]).effects.map(({ kind }) => kind)).toEqual(['check', 'keep']);
  expect(told(after([2, right, 1]).state)).toBe(`finalized | 1-1:${rupees}`);
  expect(told(after([2, { kind: 'notChecked', reason: 'No' }, 1]).state)).toBe(
    `editMode | 1-1:${rupees} | No`,
  );
  // An answer that comes after new prizes have loaded must leave them as they are.
  expect(told(after([2, loaded(three)], [3, right, 1]).state)).toBe('finalized | 1-1:100 2-5:20 6-10:6');
});

// An open row counts as unsettled even before its values change, and rows are compared by value,
// so closing the row with the old prize again settles them.
test.each<[string, readonly PrizeEvent[], boolean]>([
  ['looking into the editor', [edit!], true],
  ['an open row', [open(1)], false],
  ['a changed row', [open(1), close(1, 211)], false],
  ['a row that is as it was again', [open(1), close(1, 211), open(1), close(1, 212)], true],
])('after %s the prizes are settled: %s', (_, events, settled) => {
  const first = loaded(one);
  const { state } = playMachine(
    prizeEditor,
    [first, ...events].map((event) => [0, event]),
  );
  expect(isSettled(state, 'prizes' in first ? first.prizes : [])).toBe(settled);
});

test('there is no rank beyond the players', () => {
  // Rank 6 would be next, but there are only 5 players, so addRank does nothing.
  const { state } = playMachine(
    prizeEditor,
    [loaded(three.slice(0, 2), 5), edit!, addRank!].map((event) => [0, event]),
  );
  expect(told(state)).toBe('editMode | 1-1:100 2-5:20');
  expect(nextRank(proposalOf(three).prizePool.breakup)).toBe(11);
  expect(nextRank([])).toBe(1);
});

// The saved rows come to 210 of 212. Raising ranks 2 to 5 to 30 gives 100 + 120 + 30 = 250, which
// is 38 too much; a new row of 20 gives 230, which is 18 too much and counts as raised from
// nothing.
test.each<[string, readonly PrizeEvent[], number | undefined, number]>([
  ['all that there is', [open(1), close(1, 102)], undefined, 0],
  ['one row raised', [open(2), close(5, 30)], 2, 38],
  ['another row touched after it', [open(2), close(5, 30), open(6), close(10, 6)], 2, 38],
  ['a new row', [edit!, addRank!, close(11, 20)], 11, 18],
])('too much is blamed on the row that was raised: %s', (_, events, rank, rupees) => {
  const before = loaded(three);
  const { state } = playMachine(
    prizeEditor,
    [before, ...events].map((event) => [0, event]),
  );
  const excess = state.kind === 'editMode' ? excessOf(state, proposalOf(three).prizePool.breakup) : undefined;
  expect([excess?.rank, excess ? toRupees(excess.by) : 0]).toEqual([rank, rupees]);
});
