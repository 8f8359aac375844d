/*
 * Performs the same report twice at once against the sandbox, and checks that a single request
 * goes out and that both callers get the same outcome. The rows differ in what befalls the
 * request. Afterwards the own reports and the mark in the preferences must both agree with the
 * outcome.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR, MEERA } from '../../sandbox/accounts/players.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { perform } from '../user/actions/action.ts';
import { ownReportsNotifierProvider } from './ownReports.ts';
import { reportPlayer } from './reportPlayer.ts';

vi.mock('../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-01T10:00:00Z') });
  // Vitest runs a function that beforeEach returns after the test, so the real clock is back each
  // time.
  return () => vi.useRealTimers();
});

/**
 * Without an answer the phone cannot know whether the report took effect. The two rows that use
 * this differ in just that, and hasHappened tells them apart by reading the own reports from the
 * server.
 */
const LOST = { cut: true };

test.each([
  ['arrives', {}, { kind: 'done' }, true],
  ['is refused', { error: 'Not allowed' }, { kind: 'refused', reason: 'Not allowed' }, false],
  ['takes effect, but its answer is lost', { ...LOST, takesEffect: true }, { kind: 'done' }, true],
  ['is lost', LOST, { kind: 'refused' }, false],
])(
  'a report that %s, and the same from its page opened anew, are one',
  async (_, fault, outcome, isMarked) => {
    const phone = (await new TestPhone().signIn()).start();
    await settle();
    const { container, sandbox, preferences } = phone;
    const entry = { contest: 'in review', points: 10 };
    const { id: contestId } = (await sandbox.control('setPlayer', { ...entry, phone: MEERA })) as {
      id: string;
    };
    await sandbox.control('setPlayer', { ...entry, phone: KABIR });
    const { userID: userId } = (await sandbox.control('signIn', { phone: MEERA })) as { userID: string };
    // The first row has an empty fault, and the sandbox then answers as usual.
    if (Object.keys(fault).length > 0)
      await sandbox.control('failNext', { operation: 'reportCashBattleUser', ...fault });

    const report = () => perform(container, reportPlayer, { contestId, userId, reason: 'headStart' });
    // Both are started before the clock is moved and awaited only after it. Awaited first, they
    // could wait for fake timers that nothing moves on.
    const ended = Promise.all([report(), report()]);
    await pass(30_000);
    expect(await ended).toMatchObject([outcome, outcome]);
    expect(userId in container.read(ownReportsNotifierProvider({ contestId }))).toBe(isMarked);
    expect(preferences.getString(`reportedUser-${userId}`)).toBe(isMarked ? contestId : undefined);
    // Holds for a lost answer too: the outcome is then looked up, not had by sending the report
    // again.
    expect(await phone.received('reportCashBattleUser')).toHaveLength(1);
  },
);
