/*
 * Checks that joining a show takes one request and one fee, whatever happens to the answer. The
 * sandbox plays the server: it opens a show, fails the next join in a chosen way, and counts what
 * it has received. The first test taps twice within one run of the app, and the second closes the
 * app on an unclear join and looks it up in a new run. Fake timers make the waiting instant.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { joinShowNotifierProvider } from './joinShow.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-03-10T06:30:00Z') });
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => vi.useRealTimers();
});

const NOT_IN = 'You are not in this tournament. Please try again';

// A row holds the fault, the seconds until the outcome is known and the expected end. A join that
// never took effect needs 12 seconds, because the player's document is searched for 10 before the
// answer is no.
test.each([
  ['answered', undefined, 1, {}],
  ['lost after it took effect', { cut: true, takesEffect: true }, 1, {}],
  ['lost before it took effect', { cut: true }, 12, { reason: NOT_IN }],
  ['refused', { error: 'This tournament has begun' }, 1, { reason: 'This tournament has begun' }],
])('two taps make one request, and one that was %s ends with the truth', async (_, fault, seconds, end) => {
  const phone = new TestPhone();
  await phone.signIn();
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  const { id } = (await phone.sandbox.control('openTwist', { entryFee: 20 })) as { id: string };
  if (fault) await phone.sandbox.control('failNext', { operation: 'joinTwistTournament', ...fault });
  // The sum of the join entries in the ledger, in paise. Fees are negative there, so an entry fee
  // of 20 shows as -2000.
  const paid = async () =>
    (await phone.ledger(KABIR))
      .filter(({ type }) => type === 'twist_tournament_join')
      .reduce((sum, { paise }) => sum + paise, 0);
  const before = await paid();
  const join = joinShowNotifierProvider({ configID: id });
  const close = container.listen(join, () => {});

  // Neither tap is awaited. The first sets `isJoining` before it waits for anything, so the second
  // one turns to `lookOn`, which sends nothing.
  for (let tap = 0; tap < 2; tap++) container.notifier(join).join(undefined);
  expect(container.read(join).isJoining).toBe(true);
  await pass(seconds * 1000);
  const isIn = !('reason' in end);
  expect(container.read(join)).toEqual({ isJoining: false, ...(isIn ? { joinedId: id } : end) });
  expect((await paid()) - before).toBe(isIn ? -2000 : 0);
  expect(await phone.received('joinTwistTournament')).toHaveLength(1);
  close();
});

// In the last row another 60 seconds pass while the app is closed. The join is long ago by then,
// so it ends without a reason for the player to read.
test.each([
  ['took effect', true, 0, { joinedId: expect.any(String) }],
  ['was lost', false, 0, { reason: NOT_IN }],
  ['was lost long ago', false, 60, {}],
])(
  'a join that %s is looked up once the network is back, also after a restart of the app',
  async (_, takesEffect, secondsAway, end) => {
    const first = await new TestPhone().signIn();
    const { id } = (await first.sandbox.control('openTwist', { entryFee: 20 })) as { id: string };
    const member = joinShowNotifierProvider({ configID: id });
    const start = async (phone: TestPhone) => {
      const { container } = phone.start();
      await settle();
      await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
      return container;
    };
    // The half second of delay leaves time to take the network away while the request is under
    // way.
    await first.sandbox.control('failNext', {
      operation: 'joinTwistTournament',
      takesEffect,
      delay: 500,
      cut: true,
    });
    const container = await start(first);
    container.notifier(member).join(undefined);
    await settle();
    first.setNetwork(false);
    await pass(15_000);
    // Offline, the player's document cannot be read either, so the join ends unclear and not as a
    // failure.
    expect(container.read(member)).toEqual({ isJoining: false, isUnclear: true });
    container.dispose();
    await pass(secondsAway * 1000);

    // The new phone takes over from the first one, as the same device does after a restart, and
    // has its network.
    const next = await start(new TestPhone(first));
    next.listen(member, () => {});
    // `build` finds the join left open in the journal, so it counts as under way before anything
    // is looked up.
    expect(next.read(member)).toEqual({ isJoining: true });
    next.notifier(member).lookOn(undefined);
    await pass(20_000);
    expect(next.read(member)).toEqual({ isJoining: false, ...end });
    // One request over both runs: the lookup must not join again.
    expect(await first.received('joinTwistTournament')).toHaveLength(1);
  },
);
