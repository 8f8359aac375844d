/*
 * Tests how answers are read when they hold something this version of the app does not know. Each
 * test starts a signed-in phone, prepares the server's next answer and sends a real operation
 * through the API client. The expectation is that the smallest possible part is lost, a record, a
 * tag or a single field, and that the crash reporter hears of a problem once. The makers below put
 * their oddities at fixed numbers, which the tests then look for.
 */
import { expect, test, vi } from 'vitest';
import { getTimeSlottedContestGroup, homeScreenUserContest } from '../contests/operations.ts';
import { GetTimeSlottedContestGroupOpts, ReferralContactOptsList } from '../models/inputs.ts';
import { checkContactsForReferral } from '../referral/operations.ts';
import { dailyLoginsQuestProgress } from '../rewards/operations.ts';
import { settle, TestPhone } from '../testing/phone.ts';
import { CurrentUser } from '../user/operations.ts';
import { recentMIMOs } from '../wallet/operations.ts';
import { apiProvider } from './client.ts';
import type { Operation } from './operation.ts';

vi.mock('../services/log/log.ts');

/**
 * Numbers run from 0 to 19, so number 4 is the fifth record.
 */
const twenty = (make: (number: number) => object) => Array.from({ length: 20 }, (_, number) => make(number));

/**
 * Three oddities of different weight: an unknown mode (4) costs the whole contest, while an
 * unknown state (7) or tier (3) leaves it in the list and is not reported.
 */
const contest = (number: number) => ({
  id: `${number}`,
  state: number === 7 ? 'melting' : 'open',
  config: { supportedBGMITiers: [number === 3 ? 'mythic' : 'gold'] },
  mode: number === 4 ? 'tug_of_war' : 'mega',
});

/**
 * Holds the contest of the same number, so group 7 has the one in an unknown state and group 4 the
 * one that cannot be read.
 */
const group = (number: number) => ({
  metadata: {
    theme: 'default',
    slotGroupDescription: {
      id: `${number}`,
      name: '',
      caption: '',
      slotType: number === 5 ? 'full_moon' : 'high_noon',
      span: { startTime: '2026-01-01T10:00:00Z', endTime: '2026-01-01T11:00:00Z' },
    },
  },
  joinableContests: [{ cashBattle: contest(number) }],
});

const payment = (number: number) => ({
  id: `${number}`,
  createdAt: '2026-01-01T10:00:00Z',
  rmgRupees: 5,
  type: 'deposit',
  status: number === 6 ? 'frozen' : 'success',
});

/**
 * A new phone for each test, as the set of problems already reported belongs to the phone; a
 * shared one would keep later tests from seeing their reports.
 */
async function open() {
  const record = vi.fn(async (_error: Error) => {});
  const crashReporter = { collect: async () => {}, record, setUserIdentifier: async () => {} };
  const phone = (await new TestPhone({ platform: { crashReporter } }).signIn()).start();
  await settle();
  const ask = async <V, A>(operation: Operation<V, A>, variables: V, data: object): Promise<A> => {
    // Used here to prepare a successful answer. It counts for the next request of that name, so
    // ask sets it before each send.
    await phone.sandbox.control('failNext', { operation: operation.name, body: { data } });
    return phone.container.read(apiProvider).send(operation, variables);
  };
  return { ask, record };
}

test('of twenty records the one with an unknown word is left out, with one report', async () => {
  const { ask, record } = await open();
  const own = { upcomingCashBattles: twenty(contest), liveCashBattles: [], hasCancelledContests: false };
  // Asks twice for the same answer: the contest is left out both times, but the second report is
  // held back because operation, path and message are the same.
  for (const _ of [1, 2]) {
    const { upcoming } = await ask(homeScreenUserContest, {}, { me: { ...own, contestsFinished: 0 } });
    expect(upcoming.map(({ id }) => id)).toEqual(
      twenty(contest).flatMap((_, id) => (id === 4 ? [] : [`${id}`])),
    );
  }
  expect(record).toHaveBeenCalledTimes(1);

  // Another operation makes another problem, so the count goes from one to two although the phone
  // is the same.
  const payments = await ask(recentMIMOs, {}, { me: { recentMIMOs: twenty(payment) } });
  expect(payments.recentMIMOs).toHaveLength(19);
  expect(record).toHaveBeenCalledTimes(2);
  expect(record.mock.lastCall?.[0].message).toContain('`frozen` is not one of');
});

test('one bad tag, game, contact or day is left out alone, with one report', async () => {
  const { ask, record } = await open();
  const me = { id: '1', username: 'Kabir', tags: ['vip', null], gameTitle: null };
  const { user } = await ask(CurrentUser, {}, { me });
  expect(user).toMatchObject({ username: 'Kabir', tags: ['vip'] });
  const game = { id: '2', name: 'bgmi', preference: 1, assetName: 'bgmi' };
  // The tags are emptied here so that the game is the only thing to report. It becomes null and
  // the user stays.
  const withGame = await ask(CurrentUser, {}, { me: { ...me, tags: [], gameTitle: game } });
  expect(withGame.user).toMatchObject({ username: 'Kabir', gameTitle: null });
  expect(record).toHaveBeenCalledTimes(2);

  // The first contact has no name and is dropped. The counts in this test add up, one for each
  // kind of problem.
  const contacts = [{ phoneNumber: '9876500001' }, { name: 'Asha', phoneNumber: '9876500002' }];
  const known = await ask(
    checkContactsForReferral,
    { contacts: ReferralContactOptsList({ contacts: [] }) },
    { checkContactsForReferral: contacts },
  );
  expect(known.map(({ name }) => name)).toEqual(['Asha']);
  expect(record).toHaveBeenCalledTimes(3);

  // Only day 3 has no description, which leaves 19 of 20.
  const rewards = twenty((day) => (day === 3 ? { desc: null } : { desc: { day, type: 'rmg_rupees' } }));
  const progress = { dailyLoginsQuestProgress: { progress: 0, rewards } };
  const calendar = await ask(dailyLoginsQuestProgress, { userID: '1' }, progress);
  expect(calendar.rewards).toHaveLength(19);
  expect(record).toHaveBeenCalledTimes(4);
});

test('a new kind of slot keeps its contests, and none in a new state is on offer', async () => {
  const { ask } = await open();
  const opts = GetTimeSlottedContestGroupOpts({ groupPeriods: ['today'] });
  const variables = { opts, includeTomorrow: false, includeLater: false };
  const { today } = await ask(getTimeSlottedContestGroup, variables, {
    getTimeSlottedContestGroup: { today: twenty(group) },
  });
  // All groups stay, even number 4, whose only contest cannot be read: the loss ends at the inner
  // list.
  expect(today).toHaveLength(20);
  // The unknown slot type falls back to defaultSlot. The empty object matches whatever contest is
  // there, but the list must hold exactly one.
  expect(today[5]).toMatchObject({
    metadata: { timeSlot: { slotType: 'defaultSlot' } },
    joinableContests: [{}],
  });
  // This contest can be read, yet its unknown state keeps it from being offered for joining.
  expect(today[7]?.joinableContests).toEqual([]);
});

// An unknown volume falls back to "low" and spares the flag beside it; a flag that is no boolean
// costs the whole state, which becomes null. The user is read in both cases.
test.each([
  [
    { backgroundVolumeState: 'deafening', hasTappedPlay: true },
    { backgroundVolumeState: 'low', hasTappedPlay: true },
  ],
  [{ hasTappedPlay: 'twice' }, null],
])('the first-use flags %o keep nobody out', async (ftueStateV2, read) => {
  const { ask } = await open();
  const { user } = await ask(CurrentUser, {}, { me: { id: '1', ftueStateV2 } });
  if (read) expect(user.ftueStateV2).toMatchObject(read);
  else expect(user.ftueStateV2).toBeNull();
});
