/*
 * Checks that an action with consequences, such as joining, paying or withdrawing, happens once
 * although answers get lost, players change or the app ends. A table of actions tells how to
 * prepare, start and judge each one; the tests combine it with faults that the sandbox is told to
 * apply to the next request. They then move a fake clock and compare the requests received, or the
 * bookings made, with the state that the app shows. The order is the same throughout: begin an
 * app, prepare, set the fault, start, let time pass, judge. The last test plays seeded random
 * sequences of all this.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ISHAAN, KABIR, MEERA } from '../../sandbox/accounts/players.ts';
import { chance } from '../../sandbox/contests/chance.ts';
import { configID } from '../../sandbox/contests/joins.ts';
import { contestID, plans } from '../../sandbox/contests/plans.ts';
import { underWayProvider } from '../api/sendOnce.ts';
import { endSession } from '../auth/session/logOut.ts';
import { sessionManagerProvider } from '../auth/session/sessionManager.ts';
import { SignInUpUser } from '../auth/session/sessionRecords.ts';
import type { Container } from '../container/container.ts';
import { contestRepositoryProvider } from '../contests/data/contestRepository.ts';
import { joinNotifierProvider } from '../contests/join/join.ts';
import { followEarlierLeave, leaveContest, leavingOf } from '../contests/join/leave.ts';
import { CustomTournamentInfo } from '../custom/customTournamentInfo.ts';
import { creatingTournamentNotifierProvider } from '../custom/data/creation.ts';
import { fetchOwnTournaments } from '../custom/data/ownTournaments.ts';
import { creationOf } from '../custom/rules/creationOf.ts';
import { limitsOf } from '../custom/rules/limits.ts';
import type { Layers } from '../navigation/layers.ts';
import { type Navigation, openRouterProvider } from '../navigation/navigation.ts';
import type { WindowsPort } from '../platform/windows.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import { createCheckout } from '../testing/checkout.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { joinShowNotifierProvider } from '../twist/data/joinShow.ts';
import { leaveShow } from '../twist/data/leaveShow.ts';
import { tournamentDataNotifierProvider } from '../twist/data/tournamentData.ts';
import { messagesProvider } from '../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { usernameNotifierProvider } from '../user/name/username.ts';
import { fromRupees } from '../value/paise.ts';
import { copy, equals } from '../value/value.ts';
import { walletRepositoryProvider } from '../wallet/balance/walletRepository.ts';
import {
  kycFormNotifierProvider,
  kycNeededNotifierProvider,
  onKycConfirmTapped,
} from '../wallet/kyc/kycForm.ts';
import { KYCInfo, kycInfoNotifierProvider } from '../wallet/kyc/kycInfo.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';
import { WithdrawalRequest, withdrawalSendingProvider } from '../wallet/withdrawal/withdrawal.ts';

vi.mock('../services/log/log.ts');

const START = Date.parse('2026-03-10T06:30:00Z');

beforeEach(() => {
  vi.useFakeTimers({ now: START });
  // Vitest runs the function returned from beforeEach as the cleanup after each test.
  return async () => {
    // A request that is still running would reach the sandbox after its clock has moved by months.
    await pass(1000);
    vi.useRealTimers();
  };
});

type App = Awaited<ReturnType<typeof begin>>;

async function begin(player = KABIR, kept: ConstructorParameters<typeof TestPhone>[0] = {}) {
  const checkout = createCheckout();
  // What the caller keeps is spread last and so wins over the new checkout. Passing just windows
  // leaves the new payment port in place.
  const platform = { paymentSdk: checkout.port, ...kept.platform };
  const phone = new TestPhone({ ...kept, platform });
  // A phone that brings its store along is not signed in again: it goes on with the session it
  // has, as after a restart.
  if (!kept.store) await phone.signIn({ phone: player });
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  return { phone, container, checkout, player };
}

/** Signs out, and somebody else or the same player in, while the app goes on. */
async function changePlayer(app: App, player: string): Promise<App> {
  const { phone, container } = app;
  await endSession(container);
  const session = await phone.sandbox.control('signIn', { phone: player });
  await container.read(sessionManagerProvider).signIn(SignInUpUser.read(session));
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  // The container stays the same, so state left over from the previous player would show. Only the
  // player in the returned app differs, and helpers such as booked rely on it.
  return { ...app, player };
}

interface Action {
  /** The request that must reach the server once. */
  readonly operation: string;
  /** The account that can do it, if not every one can. */
  readonly player?: string;
  /** The request whose answer fails, if it is another one. */
  readonly spoilt?: string;
  /** Brings the player to where the action can begin, and returns the action. */
  readonly prepare: (app: App) => Promise<() => void>;
  /**
   * Reads the state to compare with ends. It is also called just for its reading, before an action
   * is repeated in a restarted app.
   */
  readonly end: (container: Container) => unknown;
  /** The state before the start and for the next player, and after success. */
  readonly ends: readonly [none: unknown, done: unknown];
}

const contestOf = (container: Container, key: string) =>
  container.read(contestRepositoryProvider).getCashBattle(contestID(key), 1);
const OPEN = contestID('open');
const CONFIG = configID(plans.find(({ key }) => key === 'on demand')!);

const actions: Record<string, Action> = {
  'joining a contest': {
    operation: 'joinContest',
    prepare: async ({ container }) => {
      const contest = await contestOf(container, 'open');
      // Everything slow is done before this function is returned, so a test can call it twice in a
      // row with nothing in between, like a double tap.
      return () => container.notifier(joinNotifierProvider({ id: OPEN })).join(contest);
    },
    end: (container) => container.read(joinNotifierProvider({ id: OPEN })).phase,
    ends: ['idle', 'joined'],
  },
  'joining by configuration': {
    operation: 'joinContest',
    prepare: async ({ container }) => {
      const contest = await container.read(contestRepositoryProvider).getContestConfig(CONFIG);
      // The notifier is keyed by the configuration here and by the contest's id above, so the two
      // ways of joining have separate states.
      return () => container.notifier(joinNotifierProvider({ configId: CONFIG })).join(contest);
    },
    end: (container) => container.read(joinNotifierProvider({ configId: CONFIG })).phase,
    ends: ['idle', 'joined'],
  },
  'leaving a contest': {
    operation: 'leaveCashBattle',
    prepare: async ({ phone, container, player }) => {
      // Puts the current player into the contest first; the contest is fetched after that, so that
      // it is read with the player in it.
      await phone.sandbox.control('setPlayer', { contest: 'open', phone: player });
      const contest = await contestOf(container, 'open');
      return () => leaveContest(container, contest);
    },
    // False both before and after, so this shows merely that no leaving is still running. That it
    // happened once is shown by the number of requests received.
    end: (container) => container.read(underWayProvider).has(leavingOf(OPEN)),
    ends: [false, false],
  },
  'leaving a live tournament': {
    operation: 'leaveTwistTournament',
    prepare: async ({ phone, container }) => {
      // A fee that is back would be told.
      const { id } = (await phone.sandbox.control('openTwist', { entryFee: 0 })) as { id: string };
      const show = tournamentDataNotifierProvider({ id });
      // Listens without doing anything, so that the tournament's data stays in use until the
      // returned function reads the tournament from it.
      container.listen(show, () => {});
      const joined = container.notifier(joinShowNotifierProvider({ configID: id })).join(undefined);
      // The clock is moved between starting the join and awaiting it. Awaiting first could wait
      // forever for a timer that nothing moves.
      await pass(2000);
      await joined;
      return () => leaveShow(container, container.read(show).tournament!);
    },
    end: (container) => container.read(underWayProvider).size,
    ends: [0, 0],
  },
  paying: {
    operation: 'createJuspayOrderForRMG',
    spoilt: 'getDepositDetail',
    prepare: async ({ phone, container, checkout }) => {
      const payment = juspayPaymentNotifierProvider;
      // The deposit is settled on the server before the checkout reports its end, so the app finds
      // a paid deposit when it asks. The request that fails is that question, not the order, yet
      // the orders are what is counted.
      checkout.onOrder = async () => {
        await phone.sandbox.control('settleDeposit', { phone: KABIR, outcome: 'paid', seconds: 0 });
        checkout.end('charged');
      };
      return () => container.notifier(payment).createOrder({ owner: 'test', amount: fromRupees(500) });
    },
    // Before payment the kind itself is returned, 'none'; once the checkout is done its status
    // takes over, so a paid order gives 'success' and a failed one could not pass for it.
    end: (container) => {
      const { state } = container.read(juspayPaymentNotifierProvider);
      return state.kind === 'checkOutDone' ? state.status : state.kind;
    },
    ends: ['none', 'success'],
  },
  withdrawing: {
    operation: 'createWithdrawalWithUPI',
    prepare: async ({ container }) => {
      const request = WithdrawalRequest({ amount: fromRupees(300), upi: 'asha@upi', upiName: 'Asha Rao' });
      const recent = await container.read(walletRepositoryProvider).getRecentMIMOs();
      const known = { withdrawalsToday: 0, recent };
      return () => container.notifier(withdrawalSendingProvider).send(request, known);
    },
    end: (container) => container.read(withdrawalSendingProvider).phase,
    ends: ['idle', 'booked'],
  },
  'proving who one is': {
    operation: 'confirmKYCDetails',
    player: MEERA,
    prepare: async ({ container }) => {
      const info = { acceptTnC: true, gender: 'female', name: 'Asha Rao', pan: 'QWERT1234Y' } as const;
      container.notifier(kycInfoNotifierProvider).state = KYCInfo(info);
      return () => onKycConfirmTapped(container);
    },
    // The form is back at 'none' in either case, so it is the second value that tells success from
    // not having begun.
    end: (container) => [
      container.read(kycFormNotifierProvider).kind,
      container.read(kycNeededNotifierProvider),
    ],
    ends: [
      ['none', 'none'],
      ['none', 'success'],
    ],
  },
  'creating a tournament': {
    operation: 'createAndScheduleUserCreatedContest',
    prepare: async ({ container }) => {
      // Only the three members given here exist, despite the cast. The page for creating has to
      // count as being on top, and any other page does not.
      const navigation = {
        go() {},
        isOnTop: (page: string) => page === 'createCustomContest',
        coverBackKey: () => () => {},
      } as unknown as Navigation;
      container.notifier(openRouterProvider).state = { navigation, layers: {} as Layers };
      const draft = CustomTournamentInfo({
        tournamentName: 'Mohalla Cup',
        supportedTiers: ['silver', 'gold'],
      });
      const limits = limitsOf(container.read(remoteConfigServiceProvider));
      const start = Date.parse('2026-03-10T16:00:00Z');
      // The start is 16:00 UTC, nine and a half hours after the tests' clock begins, and is given
      // both in the draft and as the chosen time.
      const creation = creationOf(copy(draft, { startTime: start }), start, limits);
      const { confirm, create } = container.notifier(creatingTournamentNotifierProvider);
      return () => confirm(() => create(creation));
    },
    // The state is empty before and after, so it shows that nothing is pending, not that a
    // tournament exists. The sequences therefore look for an event as well.
    end: (container) => container.read(creatingTournamentNotifierProvider),
    ends: [{}, {}],
  },
  'choosing a name': {
    operation: 'UpdateUsername',
    prepare: async ({ container }) => {
      container.notifier(usernameNotifierProvider).setUsername('Asha7');
      return () => container.notifier(usernameNotifierProvider).updateUsername(false);
    },
    // Without a signed-in user the optional chaining gives undefined, which is also the value
    // expected before a name is chosen.
    end: (container) => container.read(currentUserStateNotifierProvider)?.username,
    ends: [undefined, 'Asha7'],
  },
};

/** What happens to the answer, the outcome, and whether the player is still signed in. */
const situations: Record<string, [fault: object, meanwhile: (app: App) => Promise<void>, isThere: boolean]> =
  {
    'its answer is lost': [{ cut: true }, () => pass(15_000), true],
    'its answer comes too late': [{ delay: 15_000 }, () => pass(30_000), true],
    'the player signs out meanwhile': [
      { delay: 4000 },
      async ({ container }) => {
        // The answer is due after 4 seconds, so the player signs out one second before it. The
        // long wait afterwards lets it arrive with nobody signed in.
        await pass(3000);
        await endSession(container);
        await pass(25_000);
      },
      false,
    ],
    'the app was in the background without a network': [
      { cut: true },
      async ({ phone }) => {
        // Lets the request leave first; with the network gone earlier it might never reach the
        // server.
        await settle();
        phone.setNetwork(false);
        phone.setForeground(false);
        await pass(7000);
        phone.setNetwork(true);
        phone.setForeground(true);
        // The app has 2.5 seconds after its return to find out what became of the request.
        await pass(2500);
      },
      true,
    ],
  };

/**
 * Nine actions in four situations give 36 cases. The two names come first because the test's title
 * takes them in that order.
 */
const cases = Object.entries(actions).flatMap(([name, action]) =>
  Object.entries(situations).map(([situation, course]) => [name, situation, action, ...course] as const),
);

test.each(cases)('%s counts once when %s', async (_, __, action, fault, meanwhile, isThere) => {
  const app = await begin(action.player);
  const { phone, container } = app;
  const start = await action.prepare(app);
  const { operation, spoilt = operation } = action;
  // Set after prepare, so that no request sent there uses up the fault. With takesEffect the
  // server does the work although the answer is lost or late, so simply sending again would do it
  // twice.
  await phone.sandbox.control('failNext', { operation: spoilt, takesEffect: true, ...fault });
  start();
  // A second tap.
  start();
  await meanwhile(app);
  expect(await phone.received(operation)).toHaveLength(1);
  expect(action.end(container)).toEqual(action.ends[isThere ? 1 : 0]);
  // No message may appear either: a lost answer is the app's to clear up, not the player's.
  expect(container.read(messagesProvider)).toEqual([]);
});

const named = (name: string) => [name, actions[name]!] as const;
const wanted = ['joining a contest', 'joining by configuration', 'withdrawing', 'creating a tournament'].map(
  named,
);
/**
 * These six are the actions repeated after a restart and in two windows; the tests with a change
 * of player use the four in wanted.
 */
const kept = [...wanted, ...['leaving a contest', 'proving who one is'].map(named)];

test.each(kept)('%s counts once when the phone ends the app and it is done again', async (_, action) => {
  const app = await begin(action.player);
  const start = await action.prepare(app);
  const { phone } = app;
  await phone.sandbox.control('failNext', { operation: action.operation, delay: 9000 });
  start();
  await pass(2000);
  // Ends the app 7 seconds before the answer is due, without signing out, so the phone's store
  // keeps the session and any note of the request.
  app.container.dispose();

  const next = await begin(action.player, phone);
  // The value is dropped. Reading it sets up the action's state in the new app before the player
  // does anything, and settle gives it time to act.
  action.end(next.container);
  await settle();
  const again = await action.prepare(next);
  again();
  await pass(25_000);
  // Counts over both runs of the app: the repeated action has to find the first request's outcome
  // instead of sending a second.
  expect(await phone.received(action.operation)).toHaveLength(1);
  expect(action.end(next.container)).toEqual(action.ends[1]);
  // The next start of the app has nothing left to look for.
  expect(phone.preferences.keysFrom('sent by ')).toEqual([]);
});

test('who joins again can leave again, whatever became of the first time', async () => {
  const app = await begin();
  const leave = await actions['leaving a contest']!.prepare(app);
  await app.phone.sandbox.control('failNext', {
    operation: 'leaveCashBattle',
    takesEffect: true,
    delay: 9000,
  });
  leave();
  // The first app ends with the leave sent and unanswered, so the next app starts without knowing
  // its outcome.
  await pass(2000);
  app.container.dispose();

  const next = await begin(KABIR, app.phone);
  const join = await actions['joining a contest']!.prepare(next);
  join();
  await pass(5000);
  // As the contest's page does.
  followEarlierLeave(next.container, OPEN);
  // Checked at once, with no time passing. The earlier leave must not be taken for one of the new
  // entry, or the contest would count as being left again.
  expect(next.container.read(underWayProvider).has(leavingOf(OPEN))).toBe(false);
});

test.each(wanted)(
  '%s counts once when the player signs out and does it again, and once for another player',
  async (_, action) => {
    const app = await begin();
    const { phone, container } = app;
    const start = await action.prepare(app);
    await phone.sandbox.control('failNext', {
      operation: action.operation,
      takesEffect: true,
      delay: 25_000,
    });
    start();
    await pass(2000);

    // Gives the second player enough for what follows, such as the withdrawal of 300 from winnings
    // of 500.
    await phone.sandbox.control('setBalances', { phone: ISHAAN, deposit: 500, winnings: 500 });
    const other = await changePlayer(app, ISHAAN);
    // The first player's request is still unanswered, yet the second player must see the action as
    // not begun.
    expect(action.end(container)).toEqual(action.ends[0]);
    const startOther = await action.prepare(other);
    startOther();
    await pass(5000);
    // One request from each player. The fault applied to the first one alone, so 5 seconds are
    // enough for the second.
    expect(await phone.received(action.operation)).toHaveLength(2);
    expect(action.end(container)).toEqual(action.ends[1]);

    const again = await action.prepare(await changePlayer(app, KABIR));
    again();
    await pass(25_000);
    // Still two: the first player is back before the 25 second answer is due, and doing it again
    // must join the earlier request, not add a third.
    expect(await phone.received(action.operation)).toHaveLength(2);
    expect(action.end(container)).toEqual(action.ends[1]);
    expect(phone.preferences.keysFrom('sent by ')).toEqual([]);
  },
);

test.each(kept)('%s counts once when two windows do it at once', async (_, action) => {
  const windows = windowsOfOnePhone();
  const app = await begin(action.player, { platform: { windows } });
  // Spreading the first phone hands over its store, so the second window shares the session. The
  // platform is replaced, which gives it a checkout of its own but the same windows port.
  const other = await begin(action.player, { ...app.phone, platform: { windows } });
  const starts = [await action.prepare(app), await action.prepare(other)];
  await app.phone.sandbox.control('failNext', { operation: action.operation, delay: 4000 });
  // Both windows start before either has an answer, so one has to wait and then take over the
  // other's result.
  for (const start of starts) start();
  await pass(25_000);
  expect(await app.phone.received(action.operation)).toHaveLength(1);
  // The window that sent nothing must show success too.
  expect([action.end(app.container), action.end(other.container)]).toEqual([action.ends[1], action.ends[1]]);
});

/**
 * A lock for each name, held in order of asking. Each caller waits for the promise of the one
 * before it. If A holds and B asks, B waits; A's release lets B go on with hadToWait true, and
 * after B's release the next caller gets false.
 */
function windowsOfOnePhone(): WindowsPort {
  const last = new Map<string, Promise<void>>();
  return {
    ownName: '',
    async hold(name) {
      const before = last.get(name);
      let release = () => {};
      const own = new Promise<void>((resolve) => {
        release = () => {
          // Forgets the name only if nobody has queued since. Otherwise the entry is a later
          // caller's, and deleting it would let a newcomer in beside them.
          if (last.get(name) === own) last.delete(name);
          resolve();
        };
      });
      // Has to come before the await: callers in the same tick would otherwise see the same
      // predecessor and hold the lock together.
      last.set(name, own);
      await before;
      return { hadToWait: before !== undefined, release };
    },
  };
}

/** What may happen to the first answer of a request. */
const faults = [
  {},
  { error: 'Busy' },
  { cut: true },
  { status: 502 },
  { delay: 9000 },
  { delay: 15_000 },
  { takesEffect: true, cut: true },
  { takesEffect: true, status: 502 },
  { takesEffect: true, delay: 4000 },
  { takesEffect: true, delay: 25_000 },
];

/** How many of the player's bookings of this type have ids of their own: several wallets may pay for one thing. */
async function booked({ phone, player }: App, type: string, id: string, isCounted = (_: object) => true) {
  const lines = (await phone.ledger(player)).filter((line) => line.type === type && isCounted(line.data));
  // Counts distinct ids, not lines: a fee taken from two wallets makes two lines with one id and
  // counts as 1. Lines without the id would together count as one.
  return new Set(lines.map(({ data }) => data[id])).size;
}
/**
 * Both ways of joining make the same type of booking, so the contest's id tells them apart.
 */
const isOpen = (data: { cashBattleID?: unknown }) => data.cashBattleID === OPEN;

interface Want {
  /** How many the server has. */
  readonly count: (app: App) => Promise<number>;
  /** Whether the player can see that it is done. Left out where the action's state says so. */
  readonly isTold?: (app: App) => boolean | Promise<boolean>;
}

const wants: Record<string, Want> = {
  'joining a contest': { count: (app) => booked(app, 'join_cash_battle', 'contestRequestID', isOpen) },
  'joining by configuration': {
    count: (app) => booked(app, 'join_cash_battle', 'contestRequestID', (data) => !isOpen(data)),
  },
  withdrawing: { count: (app) => booked(app, 'withdrawal_placed', 'withdrawalID') },
  'creating a tournament': {
    // Reads the list as the player signed in to this container, and goes by the name that the
    // action gives its tournament.
    count: async ({ container }) =>
      (await fetchOwnTournaments(container)).filter(({ name }) => name === 'Mohalla Cup').length,
    isTold: ({ phone }) => phone.events.includes('custom_contest_created'),
  },
  paying: {
    count: (app) => booked(app, 'juspay_deposit', 'depositID'),
    // Whoever has paid in the checkout looks into the wallet before they do it again.
    isTold: async ({ container }) =>
      (await container.read(walletRepositoryProvider).getRecentMIMOs()).some(
        ({ type, createdAt }) => type === 'deposit' && createdAt.epochMilliseconds >= START,
      ),
  },
};

/** `SEQUENCES=160 npx vitest run countsOnce -t sequence` plays more of them. */
const sequences = Array.from({ length: Number(process.env.SEQUENCES ?? 12) }, (_, number) => number);

test.each(sequences)(
  'each thing that a player wants happens once, and is told, in sequence %i',
  async (number) => {
    let draws = 0;
    // The sequence's number and a running count seed each draw, so a sequence replays exactly. A
    // chance of 0.5 makes upTo(5) floor(2.5), which is 2. One draw more or less changes all the
    // later ones.
    const upTo = (end: number) => Math.floor(chance(`${number} ${draws++}`) * end);
    let app = await begin();
    const { sandbox } = app.phone;
    for (const phone of [KABIR, ISHAAN]) {
      await sandbox.control('setAccount', { phone, primeStatus: 'prime' });
      await sandbox.control('setBalances', { phone, deposit: 1000, winnings: 2000 });
    }
    const log: string[] = [];
    // Shuffles the wants by giving each a drawn number and sorting by it; equal numbers keep the
    // order of the table.
    const order = Object.keys(wants)
      .map((name) => [upTo(1000), name] as const)
      .sort(([a], [b]) => a - b);
    for (const [, name] of order) {
      const action = actions[name]!;
      const want = wants[name]!;
      // Looks at app when called, not when defined, since app is replaced whenever the player
      // changes or the app restarts.
      const isTold = async () =>
        want.isTold ? want.isTold(app) : equals(action.end(app.container), action.ends[1]);
      // Earlier bookings of the same type may exist, so what is judged is the increase.
      const before = await want.count(app);
      const fault = faults[upTo(faults.length)]!;
      await sandbox.control('failNext', { operation: action.operation, ...fault });
      log.push(`${name} ${JSON.stringify(fault)}`);

      // The first attempt always runs; more follow while the player has not been told, up to eight
      // in all.
      for (let attempt = 1; attempt === 1 || (!(await isTold()) && attempt < 9); attempt += 1) {
        const start = await action.prepare(app);
        start();
        await pass(upTo(12) * 1000);
        if (await isTold()) break;
        // The first three attempts draw: 0 signs the same player in again, 1 lets another in
        // between, 2 restarts the app, 3 and 4 wait. From the fourth on it just waits, so that the
        // sequence comes to rest.
        const happening = attempt > 3 ? 4 : upTo(5);
        log.push(`${attempt}: ${happening}`);
        if (happening === 0) {
          app = await changePlayer(app, KABIR);
        } else if (happening === 1) {
          app = await changePlayer(app, ISHAAN);
          expect(action.end(app.container), log.join('\n')).toEqual(action.ends[0]);
          await pass(upTo(20) * 1000);
          app = await changePlayer(app, KABIR);
        } else if (happening === 2) {
          app.container.dispose();
          app = await begin(KABIR, app.phone);
        } else {
          await pass(40_000);
          // What is told and what the server has must agree once things are quiet. From 2 bookings
          // before, told means 3 and not told still 2; a booking the player knows nothing of fails
          // here.
          expect(await want.count(app), log.join('\n')).toBe(before + ((await isTold()) ? 1 : 0));
        }
      }
      // Longer than the longest delay among the faults, 25 seconds, so a second booking that comes
      // late is still caught.
      await pass(40_000);
      expect([await isTold(), (await want.count(app)) - before], log.join('\n')).toEqual([true, 1]);
    }
  },
);
