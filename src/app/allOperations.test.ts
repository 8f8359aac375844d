import { beforeAll, expect, test, vi } from 'vitest';
import { KABIR, NEWCOMER, ZOYA } from '../../sandbox/accounts/players.ts';
import { createSandbox } from '../../sandbox/createSandbox.ts';
import { seededCode } from '../../sandbox/custom/seed.ts';
import { schema } from '../../sandbox/query.ts';
import type { AnyOperation } from '../api/operation.ts';
import type { Json } from '../models/kit/kinds.ts';
import { operations } from './allOperations.ts';

// The samples hold moments that have to lie ahead.
vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z'), toFake: ['Date'] });

/** Has every role. */
const phone = ZOYA;
const device = { deviceIdentifier: 'test' };
const number = { phoneNumber: NEWCOMER, ...device };
const split = [{ minRank: 1, maxRank: 2, cashReward: 45 }];

interface Ids {
  readonly userID: string;
  readonly contestID: string;
  readonly configID: string;
  readonly refreshToken: string;
  readonly orderID: string;
  readonly showID: string;
  readonly friendID: string;
  readonly runningShowID: string;
  /** It has two players with points. */
  readonly reviewedID: string;
  readonly rivalID: string;
}

/** The variables of each operation, as JSON. Operations without an entry need none. */
const samples = ({
  userID,
  contestID,
  configID,
  refreshToken,
  orderID,
  showID,
  friendID,
  runningShowID,
  reviewedID,
  rivalID,
}: Ids): Record<string, object> => ({
  getContestConfig: { id: configID },
  getContest: { id: contestID },
  getCashBattle: { id: contestID },
  getCashBattleUsers: { id: contestID },
  getDQUsers: { id: contestID },
  getContestUserGameSessions: { cashbattleID: contestID, userID },
  findConflictingContestAndRecommendAlternative: { contest: { cashBattleID: contestID } },
  joinContest: { cashBattleID: contestID },
  getContestRequest: { id: '1001' },
  leaveCashBattle: { cashBattleID: contestID },
  modeBasedContests: { opts: { mega: true } },
  getTimeSlottedContestGroup: {
    opts: { groupPeriods: ['today', 'tomorrow', 'post_tomorrow'] },
    includeTomorrow: true,
    includeLater: true,
  },

  getCustomContests: { page: { first: 10 }, opts: { searchQuery: '' } },
  getCashBattleByPrivateCode: { privateCode: seededCode(7) },
  getCashBattlePrizePoolBreakup: { entryFee: 10, currPlayerCount: 4, maxPlayer: 10, takeRate: 0.1 },
  validateCustomPPD: { validatePPDOpts: { size: 10, entryFee: 10, takeRate: 0.1, rewardsSplit: split } },
  createAndScheduleUserCreatedContest: {
    createAndScheduleContesOpts: {
      name: 'Mohalla Cup',
      startsAt: '2026-03-10T10:00:00Z',
      duration: { totalRunningTimeInMins: 60 },
      size: { totalSize: 10, minimumSize: 2 },
      entryFee: 10,
      financeOpts: { takeRate: 0.1 },
      supportedGameModeMaps: [{ map: 'erangel' }],
      supportedBGMITiers: ['silver', 'gold'],
      privateGroupLinks: [],
      isPublicContest: true,
      customRewardsSplit: split,
    },
  },

  reportCashBattleUser: { cashBattleID: reviewedID, userID: rivalID, reason: 'friends_lobby' },
  getUserReportsWithReviewCase: { cashBattleId: contestID },
  endCashBattle: { id: contestID },
  joinBotsToBattle: {
    opts: { cashBattleID: contestID, botIDRangeStart: '20000', botIDRangeEnd: '20099' },
  },
  getContestTemplates: { page: { first: 10 }, options: {} },
  scheduleContests: {
    options: { slots: [{ templateID: 'template-1', kickOffTime: '2026-03-10T10:00:00Z' }] },
  },
  veroRodurGenerateBoardSequence: {
    seed: 1_767_225_600_000,
    gridSize: 4,
    minNumObstacles: 3,
    maxNumObstacles: 5,
    minNumPieces: 4,
    maxNumPieces: 8,
  },

  refreshToken: { opts: { refreshToken, ...device } },
  requestOTPForSignInUp: { opts: number },
  signInUpUser: { opts: { ...number, verificationCode: '123456' } },
  UserByReferralCode: { code: 'ABC123' },
  UpdateDeviceToken: { token: 'push' },
  updateFingerprint: { fingerprint: 'phone' },
  updateFTUEState: { opts: {} },
  updateUserGameTitle: { gameTitleID: '2' },
  UpdateUsername: { username: 'zoya', validateOnly: false },
  getBasicUser: { id: userID },
  GetContestsFinished: { id: userID },
  GetTotalEarnings: { id: userID },
  updateUserProperties: { userID, rmgWinnings: 300 },
  DeleteUser: { userID },

  dailyLoginsQuestProgress: { userID },
  claimReward: { rewardID: `${userID}-1-1` },
  AwardCreditToUser: { userID, credits: 5 },
  userReferralv2Stats: { id: userID },
  myReferredV2Users: { page: { first: 10 }, opts: {} },
  nudgeReferredUserv2: { referredUserID: friendID, referrerUserID: userID },
  checkContactsForReferral: { contacts: { contacts: [{ name: 'Asha', phoneNumber: '98765' }] } },

  getDepositDetail: { id: orderID },
  startPollingJuspayOrderStatus: { depositID: orderID },
  createJuspayOrderForRMG: { opts: { amount: 100 } },
  getTDSForAmount: { amount: 400 },
  confirmKYCDetails: { gender: '', name: 'Zoya', panNumber: 'QWERT1234Y' },
  rmgWalletTransactions: { page: { first: 15 } },
  rmgDepositTransactions: { page: { first: 10 } },
  clearUserKYC: { userID },
  createWithdrawalWithUPI: { amount: 200, upi: 'abcd@upi', walletType: 'winnings' },

  updateTournamentScore: {
    opts: { tournamentID: showID, increment: -2, updatedAt: '2026-03-10T10:00:00.123456Z', round: 1 },
  },
  getTwistTournamentEntryFeeBreakup: { tournamentID: showID },
  joinTwistTournament: { tournamentID: showID },
  leaveTwistTournament: { tournamentID: showID },
  addBotsToTwistTournament: { tournamentID: showID },
  resumeTwistTournament: { tournamentID: runningShowID },
  pauseTwistTournament: { tournamentID: runningShowID },
  recalculateTwistTournamentConfigPrizePool: { configID: '1' },
});

const before: Readonly<Record<string, readonly string[]>> = {
  signInUpUser: ['requestOTPForSignInUp'],
  getContestRequest: ['joinContest'],
  leaveCashBattle: ['joinContest'],
  leaveTwistTournament: ['joinTwistTournament'],
  updateTournamentScore: ['joinTwistTournament'],
};

const sandbox = createSandbox();

const openShow = async (config: object) =>
  ((await sandbox.control('openTwist', { ...config })) as { id: string }).id;

async function ask(operation: AnyOperation, sample: object, accessToken: string) {
  const declared = Object.entries(operation.declared ?? {});
  const given = declared.flatMap(([name, kind]) =>
    name in sample ? [[name, kind.read(sample[name as keyof object])]] : [],
  );
  const answer = await sandbox.handle(
    new Request('http://sandbox/query', {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        accept: operation.kind === 'subscription' ? 'text/event-stream' : '*/*',
        authorization: `Bearer ${accessToken}`,
      },
      body: JSON.stringify({
        operationName: operation.name,
        query: operation.document,
        variables: operation.variables(Object.fromEntries(given) as never),
      }),
    }),
  );
  expect(answer.status).toBe(200);
  if (operation.kind !== 'subscription') return answer.json();
  const reader = answer.body?.getReader();
  for (let text = ''; reader; ) {
    text += new TextDecoder().decode((await reader.read()).value);
    const [, data] = /^data: (.+)$/m.exec(text) ?? [];
    if (!data) continue;
    await reader.cancel();
    return JSON.parse(data);
  }
}

/** Begins a new world. Returns how to ask in it. */
async function begin() {
  await sandbox.control('reset');
  await sandbox.control('setBalances', { phone, winnings: 800 });
  const { userID, accessToken, refreshToken } = (await sandbox.control('signIn', { phone })) as Ids & {
    accessToken: string;
  };
  const send = (name: string, variables: object) =>
    ask(operations.find((one) => one.name === name)!, variables, accessToken);
  const order = await send('createJuspayOrderForRMG', { opts: { amount: 100 } });
  const reviewed = { contest: 'in review', points: 10 };
  const { id: reviewedID } = (await sandbox.control('setPlayer', { ...reviewed, phone })) as { id: string };
  await sandbox.control('setPlayer', { ...reviewed, phone: KABIR });
  const variables = samples({
    reviewedID,
    rivalID: ((await sandbox.control('signIn', { phone: KABIR })) as Ids).userID,
    userID,
    refreshToken,
    orderID: order.data.createJuspayOrder.depositID,
    contestID: '1001',
    configID: '3001',
    showID: await openShow({}),
    friendID: String(await sandbox.control('setFriend', { phone, username: 'anil' })),
    runningShowID: await openShow({ bots: 5, kickOffWaitTimeInSeconds: 1 }),
  });
  return (name: string) => send(name, variables[name] ?? {});
}

const answers: (readonly [AnyOperation, { data: Json; errors?: readonly Error[] }])[] = [];

beforeAll(async () => {
  let world: Awaited<ReturnType<typeof begin>> | undefined;
  for (const operation of operations) {
    const { name, kind } = operation;
    const first = before[name] ?? [];
    const isChange = kind === 'mutation' || first.length > 0;
    if (isChange) world = undefined;
    if (!world) {
      world = await begin();
      for (const earlier of first) await world(earlier);
      // A join waits in the queue for three seconds.
      await sandbox.control('moveClock', { seconds: 4 });
    }
    answers.push([operation, await world(name)]);
    if (isChange) world = undefined;
  }
  // Each change begins a world of its own.
}, 120_000);

const read = ({ root, read }: AnyOperation, data: Json) => read(root ? data[root] : data);

test('the schema takes every operation of the app, and every answer reads into its record', () => {
  const failures: string[] = [];
  for (const [operation, { data, errors }] of answers) {
    try {
      if (errors) throw errors[0];
      read(operation, data);
    } catch (error) {
      failures.push(`${operation.name}: ${(error as Error).message}`);
    }
  }
  expect(failures).toEqual([]);
});

/** `type` is as the schema writes it: "Float", "[CashBattle!]!". */
type Change = (value: unknown, place: string, type: string) => unknown;

/** A copy of an answer with what `change` makes of each field. The items of a list share their places. */
function changed(answer: unknown, type: string, change: Change, place = ''): unknown {
  if (Array.isArray(answer)) return answer.map((item) => changed(item, type, change, place));
  const object = schema.getType(type.replace(/\W/g, ''));
  if (answer === null || !object || !('getFields' in object)) return answer;
  const fields = object.getFields();
  return Object.fromEntries(
    Object.entries(answer as Json).map(([name, value]) => {
      const at = `${place}${name}`;
      const type = String(fields[name]!.type);
      return [name, changed(change(value, at, type), type, change, `${at}.`)];
    }),
  );
}

/** All numbers that the app has read, by their places. An item with an id keeps its place when others are left out. */
function numbersIn(value: unknown, place = '', found = new Map<string, number>()): typeof found {
  if (typeof value === 'number') found.set(place, value);
  else if (typeof value === 'object' && value !== null) {
    for (const [name, held] of Object.entries(value)) {
      const { id, configId } = Object(held) as Json;
      const step = (Array.isArray(value) && (id || configId)) || name;
      numbersIn(held, place ? `${place}.${step}` : `${step}`, found);
    }
  }
  return found;
}

test('a field that the server leaves empty changes no sum, unless the sum stands in it', () => {
  const failures: string[] = [];
  const tellOfMoney: string[] = [];
  for (const [operation, { data }] of answers) {
    const root = operation.kind[0]!.toUpperCase() + operation.kind.slice(1);
    let added = 0;
    const raiseSums = (answer: unknown, field = '') =>
      changed(answer, root, (value, place, type) =>
        typeof value === 'number' && type.startsWith('Float') && `${place}.`.startsWith(field)
          ? value + ++added
          : value,
      );
    // Now none is zero.
    const answer = raiseSums(data);
    const known = numbersIn(read(operation, answer as Json));
    const placesChangedBy = (other: unknown): readonly string[] => {
      let numbers: typeof known | undefined;
      try {
        numbers = numbersIn(read(operation, other as Json));
      } catch {
        // Then it tells nothing.
      }
      return [...known.keys()].filter((place) => numbers?.get(place) !== known.get(place));
    };
    const sums = new Set(placesChangedBy(raiseSums(answer)));
    if (sums.size > 0) tellOfMoney.push(operation.name);

    const mayBeEmpty = new Set<string>();
    changed(answer, root, (value, place, type) => {
      if (value !== null && !type.endsWith('!')) mayBeEmpty.add(place);
      return value;
    });
    for (const field of mayBeEmpty) {
      const emptied = changed(answer, root, (value, place) => (place === field ? null : value));
      const others = placesChangedBy(emptied).filter((place) => sums.has(place));
      if (others.length === 0) continue;
      const held = placesChangedBy(raiseSums(answer, `${field}.`));
      const lost = others.find((place) => !held.includes(place));
      if (lost) failures.push(`${operation.name} without ${field}: ${lost}`);
    }
  }
  expect(failures).toEqual([]);
  expect(tellOfMoney).toEqual(
    expect.arrayContaining([
      'getTimeSlottedContestGroup',
      'modeBasedContests',
      'getCustomContests',
      'homeScreenUserContest',
      'getCashBattleByPrivateCode',
      'getCashBattle',
      'getContestConfig',
      'GetRMGWallet',
      'rmgWalletTransactions',
      'getTwistTournamentEntryFeeBreakup',
    ]),
  );
});
