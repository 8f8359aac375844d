/*
 * Tests the reward calendar against the sandbox server on fake time. Each test opens a signed-in
 * phone through open, breaks or delays an answer with failNext, and moves the clock on with pass.
 * They check that a claim is sent once and paid at most once, that a new day appears by itself,
 * and that a late answer does not undo a claim.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import '../../testing/loadTexts.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { conditionOf, todaysReward } from '../rules/calendar.ts';
import { rewardCalendarProvider } from './rewardCalendar.ts';

vi.mock('../../services/log/log.ts');

// 18:29:30 UTC is 23:59:30 in India, five and a half hours ahead. The returned function runs after
// each test and brings the real clock back.
beforeEach(() => {
  // Half a minute before midnight in India.
  vi.useFakeTimers({ now: new Date('2026-01-01T18:29:30Z') });
  return () => vi.useRealTimers();
});

async function open() {
  const phone = (await new TestPhone().signIn()).start();
  const { container, sandbox } = phone;
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  container.listen(rewardCalendarProvider, () => {});
  // Keeps every text that was ever shown, even if its message is gone by the time a test looks. A
  // text that is shown twice counts once.
  const said = new Set<string>();
  container.listen(messagesProvider, (messages) => {
    for (const { text } of messages) said.add(text);
  });
  await pass(100);
  const calendar = container.notifier(rewardCalendarProvider);
  const rewards = () => container.read(rewardCalendarProvider).data?.rewards ?? [];
  return {
    phone,
    sandbox,
    rewards,
    // Looks up today's reward at each call, so a claim after a change of day takes the new one.
    claim: () => calendar.claim(todaysReward(rewards())!),
    // Days count from 1 and the list from 0: day 10 is rewards()[9].
    conditionOn: (day: number) => conditionOf(rewards()[day - 1]!),
    said,
    lines: async () =>
      (await phone.ledger(KABIR)).filter(({ type, data }) => type === 'claim_loot_box_reward' && data.day),
  };
}

/**
 * wasPaid speaks of the ledger on the server, isCollected of what the phone believes. The rows
 * below change how the answer comes back, and the two have to agree in all of them.
 */
const claimed = { error: undefined, wasPaid: true, isCollected: true, says: [] };

test.each([
  ['is answered', {}, claimed],
  ['is answered too late', { takesEffect: true, silent: true }, claimed],
  ['is lost after it took effect', { takesEffect: true, cut: true }, claimed],
  [
    'is lost before',
    { cut: true },
    { wasPaid: false, isCollected: false, says: ['Something went wrong claiming Day 10 reward'] },
  ],
  [
    'finds the reward collected',
    { takesEffect: true, body: { errors: [{ message: 'No' }, { message: 'reward already claimed' }] } },
    { ...claimed, says: ['Already claimed Day 10 reward'] },
  ],
])('a claim that %s is sent once', async (_, fault, { wasPaid, isCollected, says }) => {
  const { phone, sandbox, claim, conditionOn, said, lines } = await open();
  await sandbox.control('failNext', { operation: 'claimReward', ...fault });
  // Two taps at once. The second finds a claim under way and gets false, whatever becomes of the
  // first.
  const taps = Promise.all([claim(), claim()]);
  // Long enough to look for a lost claim in the calendar, yet short of midnight, so day 10 is
  // still today.
  await pass(20_000);
  expect(await taps).toEqual([isCollected, false]);
  expect(conditionOn(10)).toBe(isCollected ? 'collected' : 'waiting');
  expect([...said]).toEqual(says);
  expect(await phone.received('claimReward')).toHaveLength(1);
  expect(await lines()).toHaveLength(wasPaid ? 1 : 0);
});

test('a new day in India is read by itself, also once the network is back', async () => {
  const { phone, claim, conditionOn } = await open();
  await claim();
  await pass(100);
  expect(conditionOn(11)).toBe('locked');
  phone.setNetwork(false);
  // Crosses midnight, with about ten seconds to spare for the random delay of up to five. The read
  // fails offline, and day 11 stays locked until the network returns.
  await pass(40_000);
  expect(conditionOn(11)).toBe('locked');
  phone.setNetwork(true);
  await pass(2_000);
  expect(conditionOn(11)).toBe('waiting');
});

test('an older answer does not take a collected day back', async () => {
  const { sandbox, phone, claim, conditionOn } = await open();
  await sandbox.control('setDailyRewards', { phone: KABIR, day: 28 });
  await phone.container.notifier(rewardCalendarProvider).refresh();
  const old = { operation: 'dailyLoginsQuestProgress', takesEffect: true, delay: 3_000 };
  await sandbox.control('failNext', old);
  // Not awaited, since this answer has to be still on its way while the claim runs.
  phone.container.notifier(rewardCalendarProvider).refresh();
  await pass(100);
  await claim();
  // Outlasts the delay of three seconds, so the old answer has arrived before the check.
  await pass(5_000);
  expect(conditionOn(28)).toBe('collected');
});
