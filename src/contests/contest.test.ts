/*
 * Checks how contests are read, copied and compared, above all how a field that was never told
 * differs from one that holds its default. The first test takes a contest from the repository; the
 * others feed small answers straight to `Contest.read` and `JoinableContest.read`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../testing/openContests.ts';
import { copy, equals } from '../value/value.ts';
import { Contest, JoinableContest } from './contest.ts';
import { contestRepositoryProvider } from './data/contestRepository.ts';

// Vitest lifts this call above the imports, so the modules loaded there already get the mock.
vi.mock('../services/log/log.ts');

// Vitest runs the returned function after each test, which gives the real timers back.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a test that reads what a list never asks for fails; comparing and copying are free', async () => {
  const { container } = await openContests();
  const { live } = await container.read(contestRepositoryProvider).getUserContests();
  const [listed] = live as [Contest];
  const request = '"homeScreenUserContest", which never asks for it';
  expect(() => listed.mayLeave).toThrow(`"mayLeave" of a Contest from ${request}`);
  expect(() => listed.entry?.gameSessionsv3).toThrow(`"gameSessionsv3" of a CashBattleUser from ${request}`);
  // The copy still knows which fields were asked for, so it fails in the same way and equals the
  // original once its state is put back.
  const paused = copy(listed, { state: 'paused' });
  expect(() => paused.mayLeave).toThrow(request);
  expect(equals(copy(paused, { state: listed.state }), listed)).toBe(true);
  // Was not asked for either, yet reads as false, because `defaultIsMeant` lists it.
  expect(listed.isWeeklyMega).toBe(false);
});

test.each([
  ['an unknown mode', { mode: 'frozen' }, 'mode'],
  ['no state', { state: null }, 'state'],
  ['a text for a number', { config: { size: { totalSize: '50' } } }, 'size.totalSize'],
])('refuses %s and names the field', (_, changes, path) => {
  // The expected path is `size.totalSize` without `config`, since `unfold` lifts the fields out of
  // it before they are read.
  expect(() => Contest.read({ id: '7', state: 'open', ...changes })).toThrow(
    expect.objectContaining({ path }),
  );
});

// For an offer, a missing answer and null both mean yes; an explicit false is kept.
test.each([
  [undefined, true],
  [null, true],
  [false, false],
])('a live contest on offer that answers %s to who comes late', (liveCashBattleJoiningAllowed, admits) => {
  const cashBattle = { id: '7', state: 'live', liveCashBattleJoiningAllowed };
  expect(JoinableContest.read({ cashBattle }).admitsWhileLive).toBe(admits);
});

// `mayLeave` is false by default too, so the values agree and only what was told sets them apart.
test('a contest that tells more is not equal to one that tells less', () => {
  const told = { id: '7', state: 'open' };
  const [less, more] = [Contest.read(told), Contest.read({ ...told, leaveCashBattleEnabled: false })];
  expect([equals(less, more), equals(more, less)]).toEqual([false, false]);
});
