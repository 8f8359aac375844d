/*
 * Declares the GraphQL operations around a user: signing in, renewing tokens, reading a profile
 * and changing or deleting it. A declaration joins an operation's name, its variables, the text of
 * the field it calls and the kind its answer is read with, and some add options. The key of a
 * variable must equal its $ name in the text, because the two are written separately. A field that
 * is added to a text also has to be known to the kind beside it before callers can rely on it.
 */
import { RefreshTokenOpts, RequestOTPForSignInUpOpts, SignInUpUserOpts } from '../../models/inputs.ts';
import { anything, constant, flag, inside, maybe, secret, whole } from '../../models/kit/kinds.ts';
import { FTUEState, SignedInUser, TarvelinUser } from '../../models/user.ts';
import { GameTitleFields } from './fragments.ts';
import { Bool, Float, ID, mutation, query, Str } from './row.ts';

export const refreshToken = mutation(
  'refreshToken',
  { opts: RefreshTokenOpts },
  'refreshToken(opts: $opts) { accessToken refreshToken expiresInSeconds expiresAt authenticatedAt }',
  anything,
  { repeatable: true, isOpen: true },
);

/** Answers how often the code may still be sent again. */
export const requestOTPForSignInUp = mutation(
  'requestOTPForSignInUp',
  { opts: RequestOTPForSignInUpOpts },
  'requestOTPForSignInUp(opts: $opts) { retriesLeft resendsLeft isUserExist }',
  inside('resendsLeft', whole),
  { isOpen: true },
);

/**
 * Unlike refreshToken, this one is not marked repeatable; keep that difference when options are
 * copied from one to the other.
 */
export const signInUpUser = mutation(
  'signInUpUser',
  { opts: SignInUpUserOpts },
  'signInUpUser(opts: $opts) { idToken accessToken refreshToken isNewUser expiresInSeconds expiresAt }',
  anything,
  { isOpen: true },
);

export const UserByReferralCode = query(
  'UserByReferralCode',
  { code: secret(Str) },
  'userByReferralCode(code: $code) { id username }',
  TarvelinUser,
  { isOpen: true },
);

/**
 * GraphQL refuses a document that spreads an undefined fragment, so GameTitleFields is named in
 * the text and in fragments alike.
 */
export const CurrentUser = query(
  'CurrentUser',
  {},
  'me { id username slug tag email phoneNumber rpmAvatarID gameTitle { ...GameTitleFields disabled } referralCode tags credits signUpRewardClaimed primeStatusInfo { status acquiredAt revokedAt contestsRequiredForPrimeStatus contestsFinished rmgRupeesDeposited rmgDepositRequiredForPrimeStatus } strikeTier { tier enforcedAt revokesAfter isJoiningContestAllowed isWithdrawalAllowed isShopAllowed } journeyBonusPercentage journeyBonusMaxUsage signUpBonusV2 contestsFinished firstContestFinished fingerprint ftueStateV2 createdAt bgmiTierData { tier tierRank updatedAt nextUpdateAt source } }',
  SignedInUser,
  { fragments: [GameTitleFields] },
);

export const UpdateDeviceToken = mutation(
  'UpdateDeviceToken',
  { token: secret(Str) },
  'updateDeviceToken(token: $token) { id }',
  anything,
  { repeatable: true },
);

/**
 * The variable forceCheckFingerprint is declared as a constant null, yet the text still has to
 * pass it on.
 */
export const updateFingerprint = mutation(
  'updateFingerprint',
  { fingerprint: secret(Str), forceCheckFingerprint: constant(Bool, null) },
  'updateFingerprint(fingerprint: $fingerprint, forceCheckFingerprint: $forceCheckFingerprint) { id fingerprint }',
  TarvelinUser,
  { repeatable: true },
);

/** All flags go out, the empty ones too. */
export const updateFTUEState = mutation(
  'updateFTUEState',
  { opts: { ...FTUEState, type: { name: 'Any' } } },
  'updateFTUEStateV2(opts: $opts)',
  flag,
  { repeatable: true },
);

/**
 * The answer holds just id and gameTitle, although it is read as a TarvelinUser; the absent fields
 * must not be taken for emptied ones.
 */
export const updateUserGameTitle = mutation(
  'updateUserGameTitle',
  { gameTitleID: ID },
  'updateUserGameTitle(gameTitleID: $gameTitleID) { id gameTitle { ...GameTitleFields } }',
  TarvelinUser,
  { repeatable: true, fragments: [GameTitleFields] },
);

/**
 * Nothing in the answer tells a call with validateOnly from one without it, so the caller has to
 * remember which it sent.
 */
export const UpdateUsername = mutation(
  'UpdateUsername',
  { username: Str, validateOnly: Bool },
  'updateUsername(username: $username, validateOnly: $validateOnly) { username }',
  anything,
);

export const getBasicUser = query(
  'getBasicUser',
  { id: ID },
  'user(id: $id) { id username slug tag email createdAt bgmiTierData { tier updatedAt nextUpdateAt } }',
  TarvelinUser,
);

/**
 * The three amounts are optional, userID is not. The field answers a plain value, hence no
 * selection in braces.
 */
export const updateUserProperties = mutation(
  'updateUserProperties',
  { userID: ID, rmgBonus: maybe(Float), rmgDeposit: maybe(Float), rmgWinnings: maybe(Float) },
  'updateUserProperties(userID: $userID, rmgBonus: $rmgBonus, rmgDeposit: $rmgDeposit, rmgWinnings: $rmgWinnings)',
  flag,
);

export const DeleteUser = mutation('DeleteUser', { userID: ID }, 'deleteUser(userID: $userID)', anything);
