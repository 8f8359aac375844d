import { beforeEach, expect, test, vi } from 'vitest';
import { configID } from '../../sandbox/contests/joins.ts';
import { contestID, plans } from '../../sandbox/contests/plans.ts';
import { endSession } from '../auth/logOut.ts';
import type { Container } from '../container/container.ts';
import { contestRepositoryProvider } from '../contests/data/contestRepository.ts';
import { joinNotifierProvider } from '../contests/join/join.ts';
import { leaveNotifierProvider } from '../contests/join/leave.ts';
import { isLeaving } from '../contests/join/leaveMachine.ts';
import { createCheckout } from '../testing/checkout.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { messagesProvider } from '../ui/layers/messages.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { usernameNotifierProvider } from '../user/username.ts';
import { fromRupees } from '../value/paise.ts';
import {
  kycFormNotifierProvider,
  kycNeededNotifierProvider,
  onKycConfirmTapped,
} from '../wallet/kyc/kycForm.ts';
import { KYCInfo, kycInfoNotifierProvider } from '../wallet/kyc/kycInfo.ts';
import { juspayPaymentNotifierProvider } from '../wallet/payment/juspayPayment.ts';
import { WithdrawalRequest } from '../wallet/withdrawal/withdrawalMachine.ts';
import { withdrawalSendingProvider } from '../wallet/withdrawal/withdrawalSending.ts';

vi.mock('../services/log.ts');

const PHONE = '+919000000001';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return async () => {
    // A request that were still under way would meet a sandbox that is months older.
    await pass(1000);
    vi.useRealTimers();
  };
});

type App = Awaited<ReturnType<typeof begin>>;

async function begin() {
  const checkout = createCheckout();
  const phone = await new TestPhone({ platform: { paymentSdk: checkout.port } }).signIn({ phone: PHONE });
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  return { phone, container, checkout };
}

interface Action {
  /** The request that must reach the server once. */
  readonly operation: string;
  /** The one whose answer suffers, when it is another. */
  readonly spoilt?: string;
  /** Puts the player where the action can begin, and returns how it does. */
  readonly prepare: (app: App) => Promise<() => void>;
  readonly end: (container: Container) => unknown;
  /** How it stands before the start and for the next player, and after a good end. */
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
      return () => container.notifier(joinNotifierProvider({ id: OPEN })).join(contest);
    },
    end: (container) => container.read(joinNotifierProvider({ id: OPEN })).phase,
    ends: ['idle', 'joined'],
  },
  'joining by configuration': {
    operation: 'joinContest',
    prepare: async ({ container }) => {
      const contest = await container.read(contestRepositoryProvider).getContestConfig(CONFIG);
      return () => container.notifier(joinNotifierProvider({ configId: CONFIG })).join(contest);
    },
    end: (container) => container.read(joinNotifierProvider({ configId: CONFIG })).phase,
    ends: ['idle', 'joined'],
  },
  'leaving a contest': {
    operation: 'leaveCashBattle',
    prepare: async ({ phone, container }) => {
      await phone.sandbox.control('setPlayer', { contest: 'open', phone: PHONE });
      const contest = await contestOf(container, 'open');
      return () => container.notifier(leaveNotifierProvider({ id: OPEN })).leave(contest);
    },
    end: (container) => isLeaving(container.read(leaveNotifierProvider({ id: OPEN }))),
    ends: [false, false],
  },
  paying: {
    operation: 'createJuspayOrderForRMG',
    spoilt: 'getDepositDetail',
    prepare: async ({ phone, container, checkout }) => {
      const payment = juspayPaymentNotifierProvider;
      const payInCheckout = async (phase: string) => {
        if (phase !== 'checkout') return;
        await phone.sandbox.control('settleDeposit', { phone: PHONE, outcome: 'paid', seconds: 0 });
        checkout.end('charged');
      };
      container.listen(payment, payInCheckout, ({ phase }) => phase);
      return () => container.notifier(payment).createOrder({ owner: 'test', amount: fromRupees(500) });
    },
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
      const known = { withdrawalsToday: 0, recent: [] };
      return () => container.notifier(withdrawalSendingProvider).send(request, known);
    },
    end: (container) => container.read(withdrawalSendingProvider).phase,
    ends: ['idle', 'booked'],
  },
  'proving who one is': {
    operation: 'confirmKYCDetails',
    prepare: async ({ container }) => {
      const info = { acceptTnC: true, gender: 'female', name: 'Asha Rao', pan: 'QWERT1234Y' } as const;
      container.notifier(kycInfoNotifierProvider).state = KYCInfo(info);
      return () => onKycConfirmTapped(container);
    },
    end: (container) => [
      container.read(kycFormNotifierProvider).kind,
      container.read(kycNeededNotifierProvider),
    ],
    ends: [
      ['none', 'none'],
      ['none', 'success'],
    ],
  },
  'choosing a name': {
    operation: 'UpdateUsername',
    prepare: async ({ container }) => {
      container.notifier(usernameNotifierProvider).setUsername('Asha7');
      return () => container.notifier(usernameNotifierProvider).updateUsername(false);
    },
    end: (container) => container.read(currentUserStateNotifierProvider)?.username,
    ends: [undefined, 'Asha7'],
  },
};

/** What happens to an answer, how it goes on, and whether the player is still there to see the end. */
const situations: Record<string, [fault: object, meanwhile: (app: App) => Promise<void>, isThere: boolean]> =
  {
    'its answer is lost': [{ cut: true }, () => pass(15_000), true],
    'its answer comes too late': [{ delay: 15_000 }, () => pass(30_000), true],
    'the player signs out meanwhile': [
      { delay: 4000 },
      async ({ container }) => {
        await pass(3000);
        await endSession(container);
        await pass(25_000);
      },
      false,
    ],
    'the app was in the background without a network': [
      { cut: true },
      async ({ phone }) => {
        await settle();
        phone.setNetwork(false);
        phone.setForeground(false);
        await pass(7000);
        phone.setNetwork(true);
        phone.setForeground(true);
        await pass(2500);
      },
      true,
    ],
  };

const cases = Object.entries(actions).flatMap(([name, action]) =>
  Object.entries(situations).map(([situation, course]) => [name, situation, action, ...course] as const),
);

test.each(cases)('%s counts once when %s', async (_, __, action, fault, meanwhile, isThere) => {
  const app = await begin();
  const { phone, container } = app;
  const start = await action.prepare(app);
  const { operation, spoilt = operation } = action;
  await phone.sandbox.control('failNext', { operation: spoilt, takesEffect: true, ...fault });
  start();
  // A second tap.
  start();
  await meanwhile(app);
  expect(await phone.received(operation)).toHaveLength(1);
  expect(action.end(container)).toEqual(action.ends[isThere ? 1 : 0]);
  expect(container.read(messagesProvider)).toEqual([]);
});
