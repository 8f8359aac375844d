/*
 * Drives the draft of a player's tournament, its prizes and its creation through their providers,
 * against a sandbox server and on a fake clock. Each test starts with `begin`, which gives a
 * phone, its container and the draft's notifier. The test then works the notifiers and moves time
 * on with `pass`, because delays such as the one before a draft is stored end only when the clock
 * moves. Failures are ordered from the sandbox before the step they are meant to hit, and the
 * requests it has received show what really left the app.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR, MEERA } from '../../../sandbox/accounts/players.ts';
import type { Received } from '../../../sandbox/faults.ts';
import { endSession } from '../../auth/session/logOut.ts';
import type { Container } from '../../container/container.ts';
import { contestStateNotifierProvider } from '../../contests/data/contestState.ts';
import type { Layers } from '../../navigation/layers.ts';
import { type Navigation, openRouterProvider } from '../../navigation/navigation.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { CustomTournamentInfo } from '../customTournamentInfo.ts';
import { creationOf } from '../rules/creationOf.ts';
import { creatingTournamentNotifierProvider } from './creation.ts';
import { customTournamentInfoNotifierProvider, typedLinkProvider } from './draft.ts';
import { limitsProvider } from './draftFields.ts';
import { customPrizePoolNotifierProvider } from './prizes.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest calls the returned function after the test. The extra second lets short timers run out
  // on the fake clock, such as the 250 ms before a draft is stored, so that they do not reach into
  // the next test.
  return async () => {
    await pass(1000);
    vi.useRealTimers();
  };
});

/**
 * `kept` can be an earlier phone, whose storage is then used further. If that store holds
 * anything, nobody is signed in here and `player` has no effect. With a missing or empty store,
 * `player` signs in first.
 */
async function begin(player = KABIR, kept: ConstructorParameters<typeof TestPhone>[0] = {}) {
  const phone = new TestPhone(kept);
  if (!kept.store?.size) await phone.signIn({ phone: player });
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  const opened: unknown[] = [];
  const go = (...place: unknown[]) => opened.push(place);
  const isOnTop = (page: string) => page === 'createCustomContest';
  // Has just the two methods that are needed here, hence the cast. `isOnTop` answers as if the
  // form were the open page, and `opened` collects the arguments of each `go`, so one opened
  // tournament reads `[['tournament', { id }]]`.
  const navigation = { go, isOnTop } as unknown as Navigation;
  container.notifier(openRouterProvider).state = { navigation, layers: {} as Layers };
  return { phone, container, opened, draft: container.notifier(customTournamentInfoNotifierProvider) };
}

/** Keeps the providers alive, as the open page does. */
function look(container: Container): void {
  container.subscribe(customPrizePoolNotifierProvider, () => {});
  container.read(customPrizePoolNotifierProvider);
}
const ASKED = 'getCashBattlePrizePoolBreakup';

test('the server is asked about the first fee and the last, and a late answer to the first shows nowhere', async () => {
  const { phone, container, draft } = await begin();
  look(container);
  // The terms at the start are asked about too, and are followed by a rest of 500 ms. Once that is
  // over, the fee of 20 counts as a first change and is asked about at once.
  await pass(1000);
  await phone.sandbox.control('forgetRequests');
  // The answer for 20 takes 2000 ms. The last change comes at 200 ms and is asked about 500 ms
  // later, at about 700 ms, so the answer for 40 overtakes it.
  await phone.sandbox.control('failNext', { operation: ASKED, takesEffect: true, delay: 2000 });
  const seen = new Set<number | null>();
  container.listen(customTournamentInfoNotifierProvider, ({ prizePoolBreakUp }) =>
    seen.add(prizePoolBreakUp && toRupees(prizePoolBreakUp.totalPrizePool)),
  );
  for (const fee of [20, 30, 40]) {
    draft.change({ entryFee: fromRupees(fee) });
    await pass(100);
  }
  await pass(4000);
  // The arrays must also be of equal length, so this proves that 30 was not asked about. The rate
  // of 0.15 is the draft's 15 percent, divided by 100.
  expect(await phone.received(ASKED)).toMatchObject([
    { variables: { entryFee: 20 } },
    { variables: { entryFee: 40, currPlayerCount: 25, maxPlayer: 25, takeRate: 0.15, mode: 'user_created' } },
  ]);
  // Null stands for the time without figures after a change of terms. Any third amount would mean
  // that figures for 20 or 30 had reached the draft.
  expect(seen).toEqual(new Set([null, 1000]));
});

test('prizes that could not be loaded come with the next try', async () => {
  const { phone, container } = await begin();
  // Ordered before `look`, because reading the prizes is what sends the first request.
  await phone.sandbox.control('failNext', { operation: ASKED, error: 'No', times: 1 });
  look(container);
  await pass(1000);
  expect(container.read(customPrizePoolNotifierProvider)).toMatchObject({
    kind: 'error',
    errorEnum: 'unknown',
  });
  container.notifier(customPrizePoolNotifierProvider).retry();
  await pass(1000);
  expect(container.read(customPrizePoolNotifierProvider).kind).toBe('finalized');
});

test('dealt out anew, the prizes go with the request, until the terms change', async () => {
  const { phone, container, draft } = await begin();
  look(container);
  await pass(1000);
  const prizes = container.notifier(customPrizePoolNotifierProvider);
  const first = draft.state.prizePoolBreakUp!.breakup[0]!;
  // A row is opened, closed with its last rank and its new reward, and then saved. Saving has the
  // server check the prizes before they are put into the draft.
  prizes.openRow(1);
  prizes.closeRow(1, fromRupees(toRupees(first.cashReward) - 5));
  prizes.save();
  await pass(500);
  expect(await phone.received('validateCustomPPD')).toHaveLength(1);
  expect(container.read(customPrizePoolNotifierProvider).kind).toBe('finalized');
  // Works out the creation request anew at each call, so it shows what would be sent at that
  // moment.
  const sent = () =>
    creationOf(draft.state, Date.now(), container.read(limitsProvider)).customRewardsSplit[0];
  expect(toRupees(sent()!.cashReward)).toBe(toRupees(first.cashReward) - 5);
  draft.change({ entryFee: fromRupees(11) });
  await pass(1000);
  // `toBe` compares identity: the first row is the server's own for the new fee, and the saved
  // change is gone.
  expect(sent()).toBe(draft.state.prizePoolBreakUp?.breakup[0]);
});

test('the draft outlives the app, and is nobody else’s', async () => {
  const { phone, container, draft } = await begin();
  draft.change({ tournamentName: 'Mohalla Cup' });
  // Longer than the 250 ms after which the draft is stored. Without it, the container would be
  // disposed before the name is written.
  await pass(500);
  container.dispose();
  const next = await begin(undefined, phone);
  expect(next.draft.state.tournamentName).toBe('Mohalla Cup');
  // This change would be stored after 250 ms, but the session ends first. The write must not
  // happen later, or the next player would find the name.
  next.draft.change({ tournamentName: 'Last words' });
  await endSession(next.container);
  await pass(1000);
  expect(next.container.read(customTournamentInfoNotifierProvider)).toEqual(CustomTournamentInfo({}));
  next.container.dispose();
  expect((await begin(MEERA, phone)).draft.state.tournamentName).toBe('');
});

test('a link that was pasted is still saved after its section was folded', async () => {
  const { container, draft } = await begin();
  // The subscription stands for the unfolded section, and ending it folds the section. The text
  // then has to outlast five seconds with nobody listening.
  const fold = container.subscribe(typedLinkProvider, () => {});
  container.notifier(typedLinkProvider).state = { text: 'https://t.me/mohalla' };
  fold();
  await pass(5000);
  expect(draft.saveLink()).toBe(true);
  // `saveLink` also returns true for a blank field, so only the stored link proves that the text
  // was still there.
  expect(draft.state.groupLinks).toEqual(['https://t.me/mohalla']);
});

const SENT = 'createAndScheduleUserCreatedContest';

test('a request that got lost on its way is looked for, and sent anew by the next Confirm', async () => {
  const { phone, container, opened, draft } = await begin();
  draft.change({ tournamentName: 'Mohalla Cup', supportedTiers: ['silver', 'gold'] });
  const creation = creationOf(draft.state, Date.now(), container.read(limitsProvider));
  const creating = container.notifier(creatingTournamentNotifierProvider);
  // Without `takesEffect` the request is cut before the server acts on it, so there is no
  // tournament to be found later.
  await phone.sandbox.control('failNext', { operation: SENT, cut: true });
  creating.create(creation);
  await pass(12_500);
  expect(container.read(messagesProvider)).toMatchObject([{ text: expect.stringContaining('Tap Confirm') }]);
  expect(draft.state.tournamentName).toBe('Mohalla Cup');
  // Leaves only the requests that the next Confirm causes, so that their order can be checked:
  // first the search for the tournament, then the new request.
  await phone.sandbox.control('forgetRequests');
  creating.confirm(() => creating.create(creation));
  await pass(1000);
  const operations = ((await phone.sandbox.control('requests')) as Received[]).map((one) => one.operation);
  expect(operations.slice(0, 2)).toEqual(['getCustomContests', SENT]);
  expect(opened).toEqual([['tournament', { id: expect.any(String) }]]);
  expect(draft.state).toEqual(CustomTournamentInfo({}));
});

test('a tournament whose answer was lost is found, though looks have failed and the form has changed', async () => {
  const { phone, container, opened, draft } = await begin();
  draft.change({ tournamentName: 'Mohalla Cup', supportedTiers: ['silver', 'gold'] });
  const creating = container.notifier(creatingTournamentNotifierProvider);
  const create = () => creating.create(creationOf(draft.state, Date.now(), container.read(limitsProvider)));
  // Here the server does create the tournament, and only its answer is lost. Sending the request
  // again would create a second one.
  await phone.sandbox.control('failNext', { operation: SENT, takesEffect: true, cut: true });
  await phone.sandbox.control('failNext', { operation: 'getCustomContests', cut: true, times: 100 });
  creating.confirm(create);
  await pass(15_000);
  // The sent tournament keeps its old name, so it has to be found although the draft no longer
  // matches it.
  draft.change({ tournamentName: 'Gali Cup' });
  creating.confirm(create);
  await pass(5000);
  expect(opened).toEqual([]);
  await phone.sandbox.control('stopFailing');
  creating.confirm(create);
  await pass(2000);
  expect(opened).toEqual([['tournament', { id: expect.any(String) }]]);
  // Three Confirms, but one request: as long as the search fails, nothing is sent anew. The
  // preferences must then hold no leftover key that starts with `sent by `.
  expect(await phone.received(SENT)).toHaveLength(1);
  expect(phone.preferences.keysFrom('sent by ')).toEqual([]);
});

test('a new tournament that the server has not copied everywhere is waited for, and not called gone', async () => {
  const { phone, container, opened, draft } = await begin();
  draft.change({ tournamentName: 'Mohalla Cup', supportedTiers: ['silver', 'gold'] });
  // The tournament is created, but the first six requests for it fail as if it did not exist.
  await phone.sandbox.control('failNext', { operation: 'getCashBattle', error: 'no rows', times: 6 });
  container
    .notifier(creatingTournamentNotifierProvider)
    .create(creationOf(draft.state, Date.now(), container.read(limitsProvider)));
  await pass(2500);
  const [[, { id }]] = opened as [[string, { id: string }]];
  const page = contestStateNotifierProvider({ id });
  container.subscribe(page, () => {});
  // The failures so far must show as loading and not as an error. The name arrives within the next
  // 1.5 seconds.
  expect(container.read(page).status).toBe('loading');
  await pass(1500);
  expect(container.read(page).data?.name).toBe('Mohalla Cup');
});

test('a form that is still to be cleared creates no second tournament', async () => {
  const { phone, container, draft } = await begin();
  draft.change({ tournamentName: 'Mohalla Cup', supportedTiers: ['silver', 'gold'] });
  const confirm = () =>
    container
      .notifier(creatingTournamentNotifierProvider)
      .create(creationOf(draft.state, Date.now(), container.read(limitsProvider)));
  // Taps Confirm every 100 ms until the creation has cleared the draft, so some taps may fall
  // between the request and the clearing.
  while (draft.state.tournamentName) {
    confirm();
    await pass(100);
  }
  await pass(1000);
  expect(await phone.received(SENT)).toHaveLength(1);
});

test('a refusal is told in the server’s words, and the draft stays', async () => {
  const { container, opened, draft } = await begin();
  // `Cup` has three letters. The server refuses it with a text that contains `5 to 15`, while
  // `Mohalla Cup`, with eleven, is accepted in the other tests.
  draft.change({ tournamentName: 'Cup', supportedTiers: ['silver', 'gold'] });
  const creating = container.notifier(creatingTournamentNotifierProvider);
  creating.create(creationOf(draft.state, Date.now(), container.read(limitsProvider)));
  await pass(1000);
  expect(container.read(messagesProvider)).toMatchObject([{ text: expect.stringContaining('5 to 15') }]);
  expect([opened, draft.state.tournamentName]).toEqual([[], 'Cup']);
});
