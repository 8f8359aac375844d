/*
 * Checks what rows of several features post for given variables, and how a request looks when
 * printed. The rows are the app's own, so these cases cover the row builder and the input records
 * together: defaults, renamed values, constants and fields that are left out. Nothing is sent;
 * `variables` and `requestText` are called directly.
 */
import { expect, test } from 'vitest';
import { signInUpUser } from '../auth/operations.ts';
import {
  getCashBattle,
  getContestUserGameSessions,
  getTimeSlottedContestGroup,
  joinContest,
} from '../contests/operations.ts';
import { GetContestConfigTemplateOpts, GetTimeSlottedContestGroupOpts } from '../models/inputs.ts';
import { SignInUpUserOpts } from '../models/signInInputs.ts';
import { FTUEState } from '../models/user.ts';
import { AwardCreditToUser } from '../notifications/operations.ts';
import { getContestTemplates, updateUserProperties } from '../staff/operations.ts';
import { addBotsToTwistTournament } from '../twist/operations.ts';
import { CurrentUser, updateFTUEState } from '../user/operations.ts';
import { NO_MONEY } from '../value/paise.ts';
import { getTDSForAmount, rmgWalletTransactions } from '../wallet/operations.ts';
import { PageArgs } from './pagedList.ts';
import { requestText } from './requestText.ts';

const page = PageArgs({ first: 15 });
/**
 * Shared by the sign-in case and the printing test below, which searches the printed text for this
 * verification code.
 */
const number = { phoneNumber: '98', deviceIdentifier: 'd', verificationCode: '123456' };

// The table is built while the file loads, so a row that throws there fails the whole file and not
// one case. `toStrictEqual` also tells a key that holds undefined from one that is absent, which
// matters because absent variables must not be posted. In the sign-in case `installedApps` stays
// null since it lies in a nested record; null fields are dropped at the top level of an input
// record only.
test.each([
  ['nothing', CurrentUser.variables({}), {}],
  ['a join by id', joinContest.variables({ cashBattleID: '42' }), { cashBattleID: '42' }],
  ['a first page', rmgWalletTransactions.variables({ page }), { page: { first: 15 } }],
  [
    'earnings',
    rmgWalletTransactions.variables({ page, walletTypes: ['earnings'] }),
    { page: { first: 15 }, walletTypes: ['earnings'] },
  ],
  [
    'today and the later days',
    getTimeSlottedContestGroup.variables({
      opts: GetTimeSlottedContestGroupOpts({ groupPeriods: ['today', 'later'] }),
      includeTomorrow: false,
      includeLater: true,
    }),
    {
      opts: { groupID: '', groupPeriods: ['today', 'post_tomorrow'] },
      includeToday: true,
      includeTomorrow: false,
      includeLater: true,
    },
  ],
  [
    'a sign-in without a referral code',
    signInUpUser.variables({ opts: SignInUpUserOpts(number) }),
    {
      opts: {
        ...number,
        provider: 'DOZID_AUTH',
        metadata: { attributionData: 'direct', installedApps: null },
      },
    },
  ],
  [
    'the templates on offer',
    getContestTemplates.variables({ options: GetContestConfigTemplateOpts({}) }),
    { options: { contestType: 'scheduled', states: ['live'] } },
  ],
  [
    'a variable that is never set',
    addBotsToTwistTournament.variables({ tournamentID: '1' }),
    { tournamentID: '1' },
  ],
  [
    'a constant',
    AwardCreditToUser.variables({ userID: '1', credits: 5 }),
    { userID: '1', credits: 5, reason: 'Instagram' },
  ],
  [
    'only the amounts given',
    updateUserProperties.variables({ userID: '1', rmgWinnings: NO_MONEY }),
    { userID: '1', rmgWinnings: 0 },
  ],
])('posts %s', (_, variables, expected) => expect(variables).toStrictEqual(expected));

// An ordinary input record loses its null fields in `writeVariable`. These flags must keep theirs,
// so the number of keys is checked as well as one null among them.
test('all first-use flags go out, the empty ones too', () => {
  const { opts } = updateFTUEState.variables({ opts: FTUEState({ hasTappedPlay: true }) });
  expect(Object.keys(opts as object)).toHaveLength(25);
  expect(opts).toMatchObject({ hasTappedPlay: true, dailyRewardsPopupLastSeen: null });
});

test('a missing variable fails before anything is posted, and zero is not missing', () => {
  // The cast gets the empty object past the type checker, so that the check at run time is
  // reached.
  expect(() => getCashBattle.variables({} as { id: string })).toThrow(
    'Tried to build class "GgetCashBattleReq" but nested builder for field "vars" threw: Tried to construct class "GgetCashBattleVars" with null for non-nullable field "id".',
  );
  // An amount of zero must go out as 0. A test for truthiness in place of the one for null would
  // take it for a missing variable.
  expect(getTDSForAmount.variables({ amount: NO_MONEY })).toEqual({ amount: 0 });
});

// The text is compared as a whole, so indentation, trailing commas and the order of the variables
// all count.
test('a request prints its variables, but no secret', () => {
  expect(
    requestText(getContestUserGameSessions, { cashbattleID: 'c1', userID: 'u7' }),
  ).toBe(`GgetContestUserGameSessionsReq {
  vars=GgetContestUserGameSessionsVars {
    cashbattleID=c1,
    userID=u7,
  },
  operation=getContestUserGameSessions,
  executeOnListen=true,
}`);
  expect(requestText(signInUpUser, { opts: SignInUpUserOpts(number) })).not.toContain('123456');
});
